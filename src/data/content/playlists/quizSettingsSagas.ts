import { call, put, select } from 'typed-redux-saga';
import { logError } from '@/core/activity/appActivitySlice';
import type { QuizSettingsRecord } from '@/data/content/records/playlistRecords';
import { thingOf, typedSelector } from '@/data/content/saving/keptSaves';
import { recordChanges } from '@/data/content/saving/recordChanges';
import {
  type fetchQuizSettings as fetchAction,
  fetchQuizSettingsFailure,
  setQuizSetting,
} from './playlistActions';
import * as api from './playlistApi';

export function* fetchQuizSettings({ payload: id }: ReturnType<typeof fetchAction>) {
  try {
    const { data } = yield* call(api.fetchQuizSettings, id);
    const typed = yield* select(typedSelector<QuizSettingsRecord>(thingOf('playlist', id)));
    yield* put(setQuizSetting(data.map(settings => ({ ...settings, ...typed }))));
  } catch (error) {
    // The screen of the settings tells it.
    yield* put(logError({ event: 'fetchQuizSettings: error', error }));
    yield* put(fetchQuizSettingsFailure());
  }
}

/** The server takes them only together. */
export const postQuizSettings = recordChanges<Partial<QuizSettingsRecord>, object>({
  kind: 'playlist',
  what: 'settings',
  workflow: 'postQuizSettings',
  fetch: async id => ({ data: (await api.fetchQuizSettings(id)).data[0] ?? {} }),
  send: (id, changes, stored) =>
    api.postQuizSettings({ id, quizSettings: { ...stored, ...changes } }),
});
