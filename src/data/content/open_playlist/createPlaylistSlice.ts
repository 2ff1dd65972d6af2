import { createAction, createReducer, original } from '@reduxjs/toolkit';
import { logout, switchActiveOrganization } from '@/data/accounts/auth/authSlice';
import type { OrganizationRecord } from '@/data/accounts/userRecords';
import type { PlaylistRecord } from '@/data/content/records/playlistRecords';
import type { EShareMode } from '@/data/content/records/shareMode';
import {
  copyOf,
  type CreatePlaylistState,
  introFirst,
  isSameContent,
  type PlaylistCopy,
  type PlaylistSettingsRecord,
  replaceCopy,
  resumeCopy,
  type SelectedVeskEntry,
} from './playlistCopies';

export type { CreatePlaylistState, SelectedVeskEntry } from './playlistCopies';

const initialSettings: PlaylistSettingsRecord = { is_public: false, is_linear: true };

const emptyCopy = {
  subject: '',
  description: '',
  selectedVesks: [],
  selectedVeskIdsToRemoveMap: {},
  is_quiz: false,
  playlistSettings: initialSettings,
  isPosting: false,
  editMode: false,
  linkedCoverUrl: null,
  editedPlaylist: null,
};

const firstNumber = Date.now();

const initialState: CreatePlaylistState = {
  ...emptyCopy,
  // Kept saves of an earlier run have numbers, too.
  playlistNumber: firstNumber,
  savesUnderWay: 0,
  organization: null,
  leftCopies: {},
  newestNumber: firstNumber,
};

export const setPlaylistSubject = createAction<string>('SET_PLAYLIST_NAME');
export const setPlaylistDescription = createAction<string>('SET_PLAYLIST_ABOUT');
/** Chooses a vesk, or gives it up when it is chosen already. */
export const selectVesk = createAction<SelectedVeskEntry>('SELECT_VESK');
export const updateSelectedVesks = createAction<SelectedVeskEntry[]>('UPDATE_SELECTED_VESKS');
export const removeSelectedVesk = createAction<number>('REMOVE_SELECTED_VESK');
export const toggleSelectedToRemoveVesk = createAction<number>('TOGGLE_SELECTED_TO_REMOVE_VESK');
export const cleanSelectedToRemoveVesks = createAction('CLEAN_TOGGLE_SELECTED_TO_REMOVE_VESKS');
export const removeSelectedVesks = createAction('REMOVE_SELECTED_VESKS');
export const updatePlaylistSettings =
  createAction<keyof PlaylistSettingsRecord>('UPDATE_PLAYLIST_SETTING');
// The playlist on screen, or the one with this number. Another try brings along what was typed, as the
// playlist may have been left since.
const withKept = (playlistNumber?: number, kept?: PlaylistCopy) => ({
  payload: playlistNumber,
  meta: kept,
});
export const postPlaylist = createAction('POST_PLAYLIST_REQUEST', withKept);
export const updatePlaylist = createAction('UPDATE_PLAYLIST_REQUEST', withKept);
/** What was changed of the playlist just opened, and isn't saved yet. */
export const typedPlaylistOpened = createAction<Partial<PlaylistCopy>>('TYPED_PLAYLIST_OPENED');
export const setPlaylistToEdit = createAction<{ playlist: PlaylistRecord; editMode?: boolean }>(
  'SET_PLAYLIST_TO_EDIT',
);
export const updateEditedPlaylist = createAction<Partial<PlaylistRecord>>('UPDATE_EDITED_PLAYLIST');
export const updateEditedPlaylistShareMode = createAction(
  'UPDATE_PLAYLIST_SHARE_MODE',
  (shareMode: EShareMode) => ({ payload: { shareMode } }),
);
export const resetCreatePlaylistState = createAction('RESET_CREATE_PLAYLIST_STATE');
export const resetPlaylistAsQuiz = createAction('RESET_PLAYLIST_AS_QUIZ');
export const setLinkedCoverURL = createAction<string | null>('SET_LINKED_COVER_URL');

// Of the workflows that save a playlist, which may be left meanwhile.
export const playlistSaveBegun = createAction<{
  playlistNumber: number;
  organization: Partial<OrganizationRecord>;
}>('PLAYLIST_SAVE_BEGUN');
export const playlistSaveEnded = createAction<number>('PLAYLIST_SAVE_ENDED');
export const playlistSaved = createAction<{ sent: PlaylistCopy; playlist: PlaylistRecord }>(
  'PLAYLIST_SAVED',
);
export const addVeskToQuiz = createAction<{ playlistNumber: number; entry: SelectedVeskEntry }>(
  'ADD_VESK_TO_QUIZ',
);

const toSelectedVesks = ({ vesk_shares }: PlaylistRecord): SelectedVeskEntry[] =>
  vesk_shares.map(({ vesk, cover_url, linked_cover_url, subject, playlist_section }) => ({
    id: vesk,
    cover_url,
    linked_cover_url,
    subject,
    playlist_section,
  }));

const fieldsOf = (playlist: PlaylistRecord) => ({
  editedPlaylist: playlist,
  subject: playlist.subject,
  description: playlist.description ?? '',
  linkedCoverUrl: playlist.linked_cover_url,
  selectedVesks: toSelectedVesks(playlist),
  playlistSettings: { is_public: playlist.is_public, is_linear: playlist.is_linear },
  is_quiz: playlist.is_quiz,
});

function takeUp(state: CreatePlaylistState, kept?: PlaylistCopy) {
  if (!kept || copyOf(state, kept.playlistNumber)) return;
  state.leftCopies[kept.playlistNumber] = { ...kept };
}

export const createPlaylistReducer = createReducer(initialState, builder =>
  builder
    .addCase(setPlaylistSubject, (state, { payload }) => {
      state.subject = payload;
    })
    .addCase(setPlaylistDescription, (state, { payload }) => {
      state.description = payload;
    })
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
    .addCase(postPlaylist, (state, { payload: playlistNumber = state.playlistNumber, meta }) => {
      takeUp(state, meta);
      const copy = copyOf(state, playlistNumber);
      if (copy) copy.isPosting = true;
    })
    .addCase(updatePlaylist, (state, { meta }) => takeUp(state, meta))
    .addCase(setPlaylistToEdit, (state, { payload: { playlist, editMode = true } }) => {
      const copy = resumeCopy(state, playlist.id) ?? replaceCopy(state, fieldsOf(playlist));
      return { ...copy, editMode };
    })
    .addCase(typedPlaylistOpened, (state, { payload }) =>
      // Else it is being saved, and its copy is there.
      payload.playlistNumber === state.playlistNumber
        ? state
        : { ...state, ...payload, editMode: state.editMode },
    )
    .addCase(updateEditedPlaylist, (state, { payload }) => {
      state.editedPlaylist = { ...state.editedPlaylist, ...payload };
      // The next save sends it.
      if (payload.linked_cover_url !== undefined) state.linkedCoverUrl = payload.linked_cover_url;
    })
    .addCase(updateEditedPlaylistShareMode, (state, { payload }) => {
      if (state.editedPlaylist) state.editedPlaylist.sharing_mode = payload.shareMode;
    })
    .addCase(resetCreatePlaylistState, state => replaceCopy(state, emptyCopy))
    .addCase(resetPlaylistAsQuiz, state => {
      state.is_quiz = true;
      state.playlistSettings = initialSettings;
    })
    .addCase(setLinkedCoverURL, (state, { payload }) => {
      state.linkedCoverUrl = payload;
    })
    .addCase(playlistSaveBegun, (state, { payload: { playlistNumber, organization } }) => {
      const copy = copyOf(state, playlistNumber);
      if (!copy) return;
      copy.savesUnderWay += 1;
      copy.organization ??= organization;
    })
    .addCase(playlistSaveEnded, (state, { payload: playlistNumber }) => {
      const copy = copyOf(state, playlistNumber);
      if (!copy) return;
      copy.savesUnderWay -= 1;
      if (copy.savesUnderWay > 0) return;
      copy.isPosting = false;
      delete state.leftCopies[playlistNumber];
    })
    .addCase(playlistSaved, (state, { payload: { sent, playlist } }) => {
      const copy = copyOf(state, sent.playlistNumber);
      if (!copy) return;
      // What was changed since the request stays, and goes out with the next one.
      if (isSameContent(original(copy)!, sent)) Object.assign(copy, fieldsOf(playlist));
      copy.editedPlaylist = playlist;
      copy.isPosting = false;
    })
    .addCase(addVeskToQuiz, (state, { payload: { playlistNumber, entry } }) => {
      const copy = copyOf(state, playlistNumber);
      if (!copy) return;
      const place = copy.selectedVesks.findIndex(({ id }) => id === entry.id);
      if (place < 0) copy.selectedVesks = introFirst([...copy.selectedVesks, entry]);
      else copy.selectedVesks[place] = { ...copy.selectedVesks[place], ...entry };
    })
    // What was typed survives both.
    .addCase(switchActiveOrganization, state => replaceCopy(state, {}))
    .addCase(logout, state => ({ ...replaceCopy(state, {}), leftCopies: {} })),
);
