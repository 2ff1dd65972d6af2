import type { Failure } from '@/core/errors/failureOf';
import { createReducer, current } from '@reduxjs/toolkit';
import { logout, switchActiveOrganization } from '@/data/accounts/auth/authSlice';
import { mergeRecords } from '@/data/content/records/mergeRecords';
import type { PlaylistRecord, QuizSettingsRecord } from '@/data/content/records/playlistRecords';
import { deleteVeskSuccess } from '@/data/content/vesks/veskActions';
import {
  deletePlaylist,
  deletePlaylistFailure,
  fetchFullPlaylists,
  fetchFullPlaylistsFailure,
  fetchQuizSettings,
  fetchQuizSettingsFailure,
  resetQuizSettings,
  setHasQuizImageBackground,
  setPlaylists,
  setQuizImageBackground,
  setQuizSetting,
  updateQuizBooleanSettings,
  updateQuizColorSettings,
} from './playlistActions';

const initialState = {
  /** Every playlist and quiz met; cards bear that some came in part only. */
  playlistsMap: {} as Record<number, PlaylistRecord>,
  /** Asked for in vain. */
  playlistFailures: {} as Record<number, Failure>,
  /** Late answers must not bring these back. */
  deletedPlaylists: {} as Record<number, true>,
  /** Of the quiz being edited. */
  quizSettings: null as Partial<QuizSettingsRecord> | null,
  haveQuizSettingsFailed: false,
  /** The quiz being edited shows its picture, not its colours. */
  hasImageBackground: false,
};

export type PlaylistState = typeof initialState;

/** As the server does it when a vesk is deleted. */
export function withoutVesk(playlist: Partial<PlaylistRecord>, veskId: number) {
  playlist.vesk_shares = playlist.vesk_shares?.filter(({ vesk }) => vesk !== veskId);
}

export const playlistReducer = createReducer(initialState, builder =>
  builder
    .addCase(setPlaylists, (state, { payload }) => {
      const playlists = payload.filter(({ id }) => !state.deletedPlaylists[id]);
      state.playlistsMap = mergeRecords(current(state.playlistsMap), playlists);
    })
    .addCase(fetchFullPlaylists, (state, { payload }) => {
      for (const id of payload) delete state.playlistFailures[id];
    })
    .addCase(fetchFullPlaylistsFailure, (state, { payload }) => {
      Object.assign(state.playlistFailures, payload);
    })
    .addCase(deletePlaylist, (state, { payload }) => {
      delete state.playlistsMap[payload];
      state.deletedPlaylists[payload] = true;
    })
    .addCase(deletePlaylistFailure, (state, { payload }) => {
      delete state.deletedPlaylists[payload];
    })
    .addCase(deleteVeskSuccess, (state, { payload }) => {
      for (const playlist of Object.values(state.playlistsMap)) withoutVesk(playlist, payload);
    })
    .addCase(setQuizSetting, (state, { payload }) => {
      state.quizSettings = payload[0] ?? null;
    })
    .addCase(resetQuizSettings, state => {
      state.quizSettings = null;
    })
    .addCase(fetchQuizSettings, state => {
      state.haveQuizSettingsFailed = false;
    })
    .addCase(fetchQuizSettingsFailure, state => {
      state.haveQuizSettingsFailed = true;
    })
    .addCase(updateQuizBooleanSettings, (state, { payload }) => {
      state.quizSettings = { ...state.quizSettings, [payload]: !state.quizSettings?.[payload] };
    })
    .addCase(updateQuizColorSettings, (state, { payload }) => {
      state.quizSettings = { ...state.quizSettings, [payload.settingKey]: payload.color };
    })
    .addCase(setQuizImageBackground, (state, { payload }) => {
      state.quizSettings = { ...state.quizSettings, background: String(payload.id) };
    })
    .addCase(setHasQuizImageBackground, (state, { payload }) => {
      state.hasImageBackground = payload;
    })
    // A deletion may still be under way when the user comes back.
    .addCase(switchActiveOrganization, ({ deletedPlaylists }) => ({
      ...initialState,
      deletedPlaylists,
    }))
    .addCase(logout, () => initialState),
);
