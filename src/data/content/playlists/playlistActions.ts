import type { Failure } from '@/core/errors/failureOf';
import type { PickedPicture } from '@/data/uploads/media_files/uploadCover';
import { createAction } from '@reduxjs/toolkit';
import type { OrganizationRecord } from '@/data/accounts/userRecords';
import type { PlaylistRecord, QuizSettingsRecord } from '@/data/content/records/playlistRecords';
import type { Changes, RecordChange } from '@/data/content/saving/recordChanges';

type PartialPlaylist = Partial<PlaylistRecord> & { id: number };
export type QuizBooleanSetting = 'correct_answer_indication' | 'show_report';
type QuizColorSetting = 'background_color' | 'question_color';

/** A picture that is online already. */
interface PlaylistCover {
  playlistId: number;
  uri: string;
}

/** A picture that was just chosen. */
type PlaylistCoverImage = {
  playlistId: number;
  /** Its address until it is online. */
  preview: string;
} & PickedPicture;

export const setPlaylists = createAction<PartialPlaylist[]>('SET_PLAYLISTS');
export const deletePlaylist = createAction('DELETE_PLAYLIST', (id: number, name?: string) => ({
  payload: id,
  meta: name,
}));
export const deletePlaylistSuccess = createAction<number>('DELETE_PLAYLIST_SUCCESS');
/** The server has kept it. */
export const deletePlaylistFailure = createAction<number>('DELETE_PLAYLIST_FAILURE');
export const fetchFullPlaylists = createAction<number[]>('FETCH_FULL_PLAYLISTS');
/** These could not be had. */
export const fetchFullPlaylistsFailure = createAction<Record<number, Failure>>(
  'FETCH_FULL_PLAYLISTS_FAILURE',
);
export const patchPlaylist = createAction(
  'PATCH_PLAYLIST',
  (
    id: number,
    changes?: Changes<PlaylistRecord>,
    base?: Partial<PlaylistRecord>,
  ): { payload: RecordChange<PlaylistRecord> } => ({ payload: { id, changes, base } }),
);
export const updatePlaylistCover = createAction<PlaylistCover>('UPDATE_PLAYLIST_COVER');
export const uploadPlaylistCoverImage = createAction<PlaylistCoverImage>(
  'UPLOAD_PLAYLIST_COVER_IMAGE',
);
export const clonePlaylist = createAction<{
  playlist: PlaylistRecord;
  /** Without one the copy stays in the active organization. */
  org?: Pick<OrganizationRecord, 'id' | 'name'>;
}>('CLONE_PLAYLIST');
/** Nobody sends or takes it yet. */
export const fetchPlaylistsRequest = createAction<number>('FETCH_PLAYLISTS_REQUEST');

export const fetchQuizSettings = createAction<number>('FETCH_QUIZ_SETTINGS');
export const fetchQuizSettingsFailure = createAction('FETCH_QUIZ_SETTINGS_FAILURE');
/** The server answers a list with one record, or with none. */
export const setQuizSetting = createAction<QuizSettingsRecord[]>('SET_QUIZ_SETTINGS');
export const resetQuizSettings = createAction('RESET_QUIZ_SETTINGS');
export const updateQuizBooleanSettings = createAction<QuizBooleanSetting>(
  'UPDATE_QUIZ_BOOLEAN_SETTING',
);
export const updateQuizColorSettings = createAction(
  'UPDATE_QUIZ_COLOR_SETTING',
  (settingKey: QuizColorSetting, color: string) => ({ payload: { settingKey, color } }),
);
export const setQuizImageBackground = createAction<{ id: number; image: string }>(
  'SET_QUIZ_IMAGE_BACKGROUND',
);
export const setHasQuizImageBackground = createAction<boolean>('SET_HAS_QUIZ_IMAGE_BACKGROUND');
export const postQuizSettings =
  createAction<RecordChange<Partial<QuizSettingsRecord>>>('POST_QUIZ_SETTINGS');

export const triggerCreatedPlaylistTransactionalCommunication = createAction<{
  playlistId: number;
}>('TRIGGER_CREATED_PLAYLIST_TRANSACTIONAL_COMMUNICATION');
export const triggerCreatedQuizTransactionalCommunication = createAction<{ quizId: number }>(
  'TRIGGER_CREATED_QUIZ_TRANSACTIONAL_COMMUNICATION',
);
