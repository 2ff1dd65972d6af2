import { VesksApi } from '@/core/http/vesksApi';
import { changesInOrder } from '@/core/http/changesInOrder';
import type {
  EPlaylistSection,
  PlaylistRecord,
  QuizSettingsRecord,
} from '@/data/content/records/playlistRecords';
import { pathId } from '@/data/content/vesks/veskApi';

/** A place in the list; with its `id` it keeps its share link. */
interface SentShare {
  vesk: number;
  /** From 1. */
  order: number;
  playlist_section?: EPlaylistSection;
  id?: number;
}

export type PlaylistBody = Partial<Omit<PlaylistRecord, 'vesk_shares'>> & {
  vesk_shares?: SentShare[];
};

const playlistPath = (id: number) => `/playlists/${pathId(id)}/`;

export const fetchPlaylist = (id: number) => VesksApi.get<PlaylistRecord>(playlistPath(id));
export const postOrUpdatePlaylist = (playlist: PlaylistBody) =>
  VesksApi.post<PlaylistRecord>('/playlists/', playlist);
const inOrder = changesInOrder();
export const updatePlaylist = (id: number, changes: PlaylistBody) =>
  inOrder(id, () => VesksApi.patch<PlaylistRecord>(playlistPath(id), changes));
export const deletePlaylist = (id: number) => VesksApi.delete(playlistPath(id));

export const fetchQuizSettings = (id: number) =>
  VesksApi.get<QuizSettingsRecord[]>(`${playlistPath(id)}settings/`);
export const postQuizSettings = ({
  id,
  quizSettings,
}: {
  id: number;
  quizSettings: Partial<QuizSettingsRecord>;
}) =>
  inOrder(id, () =>
    VesksApi.post<QuizSettingsRecord>(`${playlistPath(id)}settings/`, quizSettings),
  );

interface CopyTarget {
  organization: number;
  /** The signed-in user. */
  owner: number;
}

export const clonePlaylist = (body: CopyTarget & { playlist: number }) =>
  VesksApi.post<{ clone_id: number }>('/clone_playlist/', body);
export const cloneQuiz = (body: CopyTarget & { quiz: number }) =>
  VesksApi.post<{ clone_id: number }>('/clone_quiz/', body);

export const transactionalPlaylistCreated = (body: { playlistId: number }) =>
  VesksApi.post('/common_services/transactional/playlist/created', body);
export const transactionalQuizCreated = (body: { quizId: number }) =>
  VesksApi.post('/common_services/transactional/quiz/created', body);
