import { copyItem } from '@/data/content/item_tasks/copyItem';
import type { clonePlaylist as clonePlaylistAction } from './playlistActions';
import { clonePlaylist, cloneQuiz } from './playlistApi';
import { startPlaylistRun } from './playlistCoverSagas';

/** Quizzes, too. */
export function* clonePlaylistRequestSaga({
  payload: { playlist, org },
}: ReturnType<typeof clonePlaylistAction>) {
  const { id, is_quiz } = playlist;
  yield* copyItem({
    workflow: 'clonePlaylistRequestSaga',
    item: playlist,
    org,
    startRun: startPlaylistRun,
    send: target =>
      is_quiz ? cloneQuiz({ ...target, quiz: id }) : clonePlaylist({ ...target, playlist: id }),
    idName: 'playlist_id',
  });
}
