import { createAction, createReducer } from '@reduxjs/toolkit';
import { logout, switchActiveOrganization } from '@/accounts/auth/authSlice';
import type { EPlaylistSection, PlaylistRecord } from '@/content/records/playlistRecords';
import type { EShareMode } from '@/content/records/shareMode';
import type { Branding } from '@/content/records/veskRecords';

/** A chosen vesk. All but the id depends on where it was chosen. */
export interface SelectedVeskEntry {
  id: number;
  /** The vesk's share id. */
  vesk_preview?: number;
  subject?: string;
  cover_url?: string | null;
  linked_cover_url?: string | null;
  /** Missing on vesks picked from the list. */
  playlist_section?: EPlaylistSection;
  watched?: number;
  participants?: number;
  comments?: number;
  branding?: Branding;
}

export type PlaylistSettingsRecord = Pick<PlaylistRecord, 'is_public' | 'is_linear'>;

export interface CreatePlaylistState {
  subject: string;
  description: string;
  /** In the order of the playlist. */
  selectedVesks: SelectedVeskEntry[];
  /** Marked in the remove mode. */
  selectedVeskIdsToRemoveMap: Record<number, true>;
  is_quiz: boolean;
  playlistSettings: PlaylistSettingsRecord;
  /** A new playlist is being posted. */
  isPosting: boolean;
  postOrUpdateSuccess: boolean;
  editMode: boolean;
  linkedCoverUrl: string | null;
  /** As the server has it, once it exists there. */
  editedPlaylist: (Partial<PlaylistRecord> & { id?: number }) | null;
  /** Another number for every playlist begun or opened: a late answer tells by it that its own was left. */
  playlistNumber: number;
}

const initialSettings: PlaylistSettingsRecord = { is_public: false, is_linear: true };

const initialState: CreatePlaylistState = {
  subject: '',
  description: '',
  selectedVesks: [],
  selectedVeskIdsToRemoveMap: {},
  is_quiz: false,
  playlistSettings: initialSettings,
  isPosting: false,
  postOrUpdateSuccess: false,
  editMode: false,
  linkedCoverUrl: null,
  editedPlaylist: null,
  playlistNumber: 1,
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
export const postPlaylist = createAction('POST_PLAYLIST_REQUEST');
export const updatePlaylist = createAction('UPDATE_PLAYLIST_REQUEST');
export const postAndUpdatePlaylistSuccess = createAction('POST_AND_UPDATE_PLAYLIST_SUCCESS');
export const postAndUpdatePlaylistError = createAction('POST_AND_UPDATE_PLAYLIST_ERROR');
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

/** Answers that are still to come find another number, and change nothing here. */
const left = (state: CreatePlaylistState): CreatePlaylistState => ({
  ...state,
  playlistNumber: state.playlistNumber + 1,
  isPosting: false,
});

const toSelectedVesks = ({ vesk_shares }: PlaylistRecord): SelectedVeskEntry[] =>
  vesk_shares.map(({ vesk, cover_url, linked_cover_url, subject, playlist_section }) => ({
    id: vesk,
    cover_url,
    linked_cover_url,
    subject,
    playlist_section,
  }));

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
    .addCase(postPlaylist, state => {
      state.isPosting = true;
    })
    .addCase(postAndUpdatePlaylistSuccess, state => {
      state.isPosting = false;
      state.postOrUpdateSuccess = true;
    })
    .addCase(postAndUpdatePlaylistError, state => {
      state.isPosting = false;
      state.postOrUpdateSuccess = false;
    })
    .addCase(setPlaylistToEdit, (state, { payload: { playlist, editMode = true } }) => ({
      ...(playlist.id === state.editedPlaylist?.id ? state : left(state)),
      editMode,
      editedPlaylist: playlist,
      subject: playlist.subject,
      description: playlist.description ?? '',
      linkedCoverUrl: playlist.linked_cover_url,
      selectedVesks: toSelectedVesks(playlist),
      playlistSettings: { is_public: playlist.is_public, is_linear: playlist.is_linear },
      is_quiz: playlist.is_quiz,
      postOrUpdateSuccess: false,
    }))
    .addCase(updateEditedPlaylist, (state, { payload }) => {
      state.editedPlaylist = { ...state.editedPlaylist, ...payload };
    })
    .addCase(updateEditedPlaylistShareMode, (state, { payload }) => {
      if (state.editedPlaylist) state.editedPlaylist.sharing_mode = payload.shareMode;
    })
    .addCase(resetCreatePlaylistState, state => ({
      ...initialState,
      playlistNumber: state.playlistNumber + 1,
    }))
    .addCase(resetPlaylistAsQuiz, state => {
      state.is_quiz = true;
      state.playlistSettings = initialSettings;
    })
    .addCase(setLinkedCoverURL, (state, { payload }) => {
      state.linkedCoverUrl = payload;
    })
    // What was typed survives both.
    .addCase(switchActiveOrganization, left)
    .addCase(logout, left),
);
