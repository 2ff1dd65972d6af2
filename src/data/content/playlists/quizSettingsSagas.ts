import { logError } from '@/core/activity/appActivitySlice';
import { call, put, select } from 'typed-redux-saga';
import { editedPlaylistSelector } from '@/data/content/open_playlist/createPlaylistSelectors';
import type { QuizSettingsRecord } from '@/data/content/records/playlistRecords';
import { showFailure } from '@/data/content/saving/showFailure';
import {
  setQuizSetting,
  type fetchQuizSettings as fetchAction,
  fetchQuizSettingsFailure,
  type postQuizSettings as postAction,
} from './playlistActions';
import * as api from './playlistApi';
import { playlistSelector } from './playlistSelectors';

/** A quiz shows its picture or its colours: the picture is sent only when it is the choice. */
function formatQuizSettings(settings: Partial<QuizSettingsRecord>, hasImageBackground: boolean) {
  const { correct_answer_indication, show_report, background_color, background_url } = settings;
  return {
    correct_answer_indication,
    show_report,
    background_color,
    background_url,
    question_color: settings.question_color,
    background: (hasImageBackground && Number(settings.background)) || null,
  };
}

export function* fetchQuizSettings({ payload: id }: ReturnType<typeof fetchAction>) {
  try {
    const { data } = yield* call(api.fetchQuizSettings, id);
    yield* put(setQuizSetting(data));
  } catch (error) {
    // The screen of the settings tells it.
    yield* put(logError({ event: 'fetchQuizSettings: error', error }));
    yield* put(fetchQuizSettingsFailure());
  }
}

/** Saves the settings of the quiz being edited. */
export function* postQuizSettings({ payload: ends }: ReturnType<typeof postAction>) {
  try {
    const { quizSettings, hasImageBackground } = yield* select(playlistSelector);
    const quiz = yield* select(editedPlaylistSelector);
    if (!quizSettings || !quiz?.id) throw new Error('There are no quiz settings to save');
    const settings = formatQuizSettings(quizSettings, hasImageBackground);
    yield* call(api.postQuizSettings, { id: quiz.id, quizSettings: settings });
    ends?.callback();
  } catch (error) {
    ends?.onError();
    yield* call(showFailure, 'postQuizSettings', error);
  }
}
