import { call, put, select } from 'typed-redux-saga';
import { editedPlaylistSelector } from '@/data/content/open_playlist/createPlaylistSelectors';
import { showFailure } from '@/data/content/saving/showFailure';
import { formatQuizSettings } from './formatQuizSettings';
import { setQuizSetting, type fetchQuizSettings as fetchAction } from './playlistActions';
import * as api from './playlistApi';
import { playlistSelector } from './playlistSelectors';

export function* fetchQuizSettings({ payload: id }: ReturnType<typeof fetchAction>) {
  try {
    const { data } = yield* call(api.fetchQuizSettings, id);
    yield* put(setQuizSetting(data));
  } catch (error) {
    yield* call(showFailure, 'fetchQuizSettings', error);
  }
}

/** Saves the settings of the quiz being edited. */
export function* postQuizSettings() {
  try {
    const { quizSettings, hasImageBackground } = yield* select(playlistSelector);
    const quiz = yield* select(editedPlaylistSelector);
    if (!quizSettings || !quiz?.id) throw new Error('There are no quiz settings to save');
    const settings = formatQuizSettings(quizSettings, hasImageBackground);
    yield* call(api.postQuizSettings, { id: quiz.id, quizSettings: settings });
  } catch (error) {
    yield* call(showFailure, 'postQuizSettings', error);
  }
}
