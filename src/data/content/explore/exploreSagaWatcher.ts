import type { PayloadAction } from '@reduxjs/toolkit';
import { call, put, select, takeLatest } from 'typed-redux-saga';
import { untilSignOut } from '@/data/accounts/session/signInAttempt';
import { configSelector } from '@/core/activity/appActivitySelectors';
import { navigate } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { showFailure } from '@/data/content/saving/showFailure';
import { fetchPlaylist } from '@/data/content/playlists/playlistApi';
import { fetchVesk } from '@/data/content/vesks/veskApi';
import {
  fetchExploreVesksError,
  fetchExploreVesksRequest,
  fetchExploreVesksSuccess,
  previewExploreVeskById,
} from './exploreVesksSlice';

export function* exploreSagaWatcher() {
  yield* takeLatest(
    fetchExploreVesksRequest,
    untilSignOut('fetchExploreVesksSaga', fetchExploreVesksSaga),
  );
  yield* takeLatest(
    previewExploreVeskById,
    untilSignOut('previewExploreVeskByIdSaga', previewExploreVeskByIdSaga),
  );
}

function* fetchExploreVesksSaga() {
  try {
    const config = yield* select(configSelector);
    const { data } = yield* call(fetchPlaylist, Number(config?.exploreVesks?.playlistId));
    yield* put(fetchExploreVesksSuccess(data.vesk_shares));
  } catch {
    // The screen says so.
    yield* put(fetchExploreVesksError());
  }
}

function* previewExploreVeskByIdSaga({ payload: id }: PayloadAction<number>) {
  try {
    const { data: vesk } = yield* call(fetchVesk, id);
    const { StackName, PreviewExploreVesk } = Routes.PreviewStack;
    yield* call(navigate, StackName, { screen: PreviewExploreVesk, params: { vesk } });
  } catch (error) {
    yield* call(showFailure, 'previewExploreVeskByIdSaga', error);
  }
}
