import { call, put, takeLatest } from 'typed-redux-saga';
import { reported } from '@/core/workflows/reported';
import { getIcons } from './iconsApi';
import {
  fetchIconsRequest,
  fetchIconsSuccess,
  searchIconsRequest,
  searchIconsSuccess,
} from './iconsSlice';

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
