import { call, put, takeLatest } from 'typed-redux-saga';
import { reported } from '@/core/workflows/reported';
import {
  fetchIconsRequest,
  fetchIconsSuccess,
  searchIconsRequest,
  searchIconsSuccess,
} from './iconsSlice';
import { VesksApi } from '@/core/http/vesksApi';
import type { VeskIcon } from '@/data/content/records/veskRecords';

export function* iconsSagaWatcher() {
  yield* takeLatest(fetchIconsRequest, reported('fetchIconsSaga', fetchIconsSaga));
  yield* takeLatest(searchIconsRequest, reported('searchIconsSaga', searchIconsSaga));
}

function* fetchIconsSaga() {
  const { data } = yield* call(getIcons);
  yield* put(fetchIconsSuccess(data));
}

function* searchIconsSaga({ payload }: ReturnType<typeof searchIconsRequest>) {
  const { data } = yield* call(getIcons, payload);
  yield* put(searchIconsSuccess(data));
}

const getIcons = (search?: string) =>
  VesksApi.get<VeskIcon[]>('/vesk_icons/', { params: { search: search || undefined } });
