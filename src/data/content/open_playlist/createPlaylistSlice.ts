import { createAction, createReducer, current } from '@reduxjs/toolkit';
import { fieldSetter } from '@/core/state/fieldSetter';
import { logout, switchActiveOrganization } from '@/data/accounts/auth/authSlice';
import { editVeskIntroVideo } from '@/data/content/open_vesk/createVeskActions';
import { patchPlaylist } from '@/data/content/playlists/playlistActions';
import { withoutVesk } from '@/data/content/playlists/playlistSlice';
import type { PlaylistRecord } from '@/data/content/records/playlistRecords';
import type { EShareMode } from '@/data/content/records/shareMode';
import { mergeFields, mergeItems } from '@/data/content/saving/mergeChanges';
import { deleteVeskSuccess } from '@/data/content/vesks/veskActions';
import {
  copyOf,
  type CreatePlaylistState,
  type PlaylistSettingsRecord,
  type SelectedVeskEntry,
} from './playlistCopy';
import type { InQuiz } from './inQuiz';
import type { NewPlaylist } from './playlistPosts';

export type { CreatePlaylistState, SelectedVeskEntry } from './playlistCopy';

const initialState: CreatePlaylistState = {
  ...copyOf({}),
  selectedVeskIdsToRemoveMap: {},
  isPosting: false,
  editMode: false,
  editedPlaylist: null,
  // Kept saves of an earlier run have numbers, too.
  playlistNumber: Date.now(),
};

export const setPlaylistSubject = createAction<string>('SET_PLAYLIST_NAME');
/** Chooses a vesk, or gives it up when it is chosen already. */
export const selectVesk = createAction<SelectedVeskEntry>('SELECT_VESK');
export const updateSelectedVesks = createAction<SelectedVeskEntry[]>('UPDATE_SELECTED_VESKS');
export const toggleSelectedToRemoveVesk = createAction<number>('TOGGLE_SELECTED_TO_REMOVE_VESK');
export const cleanSelectedToRemoveVesks = createAction('CLEAN_TOGGLE_SELECTED_TO_REMOVE_VESKS');
export const removeSelectedVesks = createAction('REMOVE_SELECTED_VESKS');
export const updatePlaylistSettings =
  createAction<keyof PlaylistSettingsRecord>('UPDATE_PLAYLIST_SETTING');
/** Posts the new playlist in work, or the one of an earlier try. */
export const postPlaylist = createAction<NewPlaylist | undefined>('POST_PLAYLIST_REQUEST');
export const updatePlaylist = createAction('UPDATE_PLAYLIST_REQUEST');
export const setPlaylistToEdit = createAction<{ playlist: PlaylistRecord; editMode?: boolean }>(
  'SET_PLAYLIST_TO_EDIT',
);
export const updateEditedPlaylistShareMode = createAction(
  'UPDATE_PLAYLIST_SHARE_MODE',
  (shareMode: EShareMode) => ({ payload: { shareMode } }),
);
export const resetCreatePlaylistState = createAction('RESET_CREATE_PLAYLIST_STATE');
export const resetPlaylistAsQuiz = createAction('RESET_PLAYLIST_AS_QUIZ');

// No screen sends these yet.
export const setPlaylistDescription = createAction<string>('SET_PLAYLIST_ABOUT');
export const removeSelectedVesk = createAction<number>('REMOVE_SELECTED_VESK');
export const updateEditedPlaylist = createAction<Partial<PlaylistRecord>>('UPDATE_EDITED_PLAYLIST');
export const setLinkedCoverURL = createAction<string | null>('SET_LINKED_COVER_URL');

/** The post has ended, with a playlist unless it has failed. */
export const playlistPosted = createAction<{
  playlistNumber: number;
  playlist?: PlaylistRecord;
}>('PLAYLIST_POSTED');

/** A vesk that was made for a quiz goes there, or has changed its name or cover. */
export const addToQuiz = createAction<{ veskId: number; inQuiz: InQuiz }>('ADD_TO_QUIZ');

const setField = fieldSetter<CreatePlaylistState>();

const begin = ({ playlistNumber }: CreatePlaylistState): CreatePlaylistState => ({
  ...initialState,
  playlistNumber: playlistNumber + 1,
});

/** With its first vesk the quiz goes to the server, even if that waits for a film of its own. */
const awaitPost = (state: CreatePlaylistState, { payload }: { payload: { inQuiz?: InQuiz } }) => {
  const isInWork = payload.inQuiz?.quiz.playlistNumber === state.playlistNumber;
  if (isInWork && !state.editedPlaylist?.id) state.isPosting = true;
};

const renumber = (state: CreatePlaylistState) => {
  state.playlistNumber += 1;
  state.isPosting = false;
};

/** What is saved of the playlist in work shows in it, wherever that was done. */
function follow(state: CreatePlaylistState, changes: Partial<PlaylistRecord>) {
  const { selectedVesks, playlistSettings, editedPlaylist, ...here } = current(state);
  const playlist = { ...editedPlaylist, ...changes };
  const [before, after] = [editedPlaylist ?? {}, playlist].map(copyOf);
  Object.assign(state, mergeFields<object>(before, after, here), {
    editedPlaylist: playlist,
    selectedVesks: mergeItems(before.selectedVesks, after.selectedVesks, selectedVesks),
    playlistSettings: mergeFields(
      before.playlistSettings,
      after.playlistSettings,
      playlistSettings,
    ),
  });
}

export const createPlaylistReducer = createReducer(initialState, builder =>
  builder
    .addCase(setPlaylistSubject, setField('subject'))
    .addCase(setPlaylistDescription, setField('description'))
    .addCase(selectVesk, (state, { payload }) => {
      const others = state.selectedVesks.filter(({ id }) => id !== payload.id);
      const wasChosen = others.length < state.selectedVesks.length;
      state.selectedVesks = wasChosen ? others : [...others, payload];
    })
    .addCase(updateSelectedVesks, (state, { payload }) => {
      state.selectedVesks = [...payload];
    })
    .addCase(removeSelectedVesk, (state, { payload }) => {
      state.selectedVesks = state.selectedVesks.filter(({ id }) => id !== payload);
    })
    .addCase(toggleSelectedToRemoveVesk, ({ selectedVeskIdsToRemoveMap }, { payload }) => {
      if (selectedVeskIdsToRemoveMap[payload]) delete selectedVeskIdsToRemoveMap[payload];
      else selectedVeskIdsToRemoveMap[payload] = true;
    })
    .addCase(cleanSelectedToRemoveVesks, state => {
      state.selectedVeskIdsToRemoveMap = {};
    })
    .addCase(removeSelectedVesks, state => {
      state.selectedVesks = state.selectedVesks.filter(
        ({ id }) => !state.selectedVeskIdsToRemoveMap[id],
      );
      state.selectedVeskIdsToRemoveMap = {};
    })
    .addCase(updatePlaylistSettings, ({ playlistSettings }, { payload }) => {
      playlistSettings[payload] = !playlistSettings[payload];
    })
    .addCase(postPlaylist, (state, { payload }) => {
      const number = payload?.playlistNumber ?? state.playlistNumber;
      if (number === state.playlistNumber) state.isPosting = true;
    })
    .addCase(editVeskIntroVideo, awaitPost)
    .addCase(addToQuiz, awaitPost)
    .addCase(playlistPosted, (state, { payload: { playlistNumber, playlist } }) => {
      if (playlistNumber !== state.playlistNumber) return;
      state.isPosting = false;
      if (playlist) follow(state, playlist);
    })
    .addCase(setPlaylistToEdit, (state, { payload: { playlist, editMode = true } }) => ({
      ...begin(state),
      ...copyOf(playlist),
      editedPlaylist: playlist,
      editMode,
    }))
    .addCase(patchPlaylist, (state, { payload: { id, changes } }) => {
      if (id === state.editedPlaylist?.id && changes) follow(state, changes);
    })
    .addCase(deleteVeskSuccess, (state, { payload }) => {
      state.selectedVesks = state.selectedVesks.filter(({ id }) => id !== payload);
      if (state.editedPlaylist) withoutVesk(state.editedPlaylist, payload);
    })
    .addCase(updateEditedPlaylist, (state, { payload }) => {
      state.editedPlaylist = { ...state.editedPlaylist, ...payload };
      // The next save sends it.
      if (payload.linked_cover_url !== undefined) state.linkedCoverUrl = payload.linked_cover_url;
    })
    .addCase(updateEditedPlaylistShareMode, (state, { payload }) => {
      if (state.editedPlaylist) state.editedPlaylist.sharing_mode = payload.shareMode;
    })
    .addCase(resetCreatePlaylistState, begin)
    .addCase(resetPlaylistAsQuiz, state => {
      state.is_quiz = true;
      state.playlistSettings = initialState.playlistSettings;
    })
    .addCase(setLinkedCoverURL, setField('linkedCoverUrl'))
    // What was typed survives both.
    .addCase(switchActiveOrganization, renumber)
    .addCase(logout, renumber),
);
