import { all, call, put, select } from 'typed-redux-saga';
import {
  getContentLocales,
  getVeskCreatedHelpersConfig,
  getVeskIntroHelpersConfig,
} from '@/core/services/appServices';
import { contentLocalesSelector, veskIntroHelpersConfigSelector } from './appActivitySelectors';
import {
  setContentLocales,
  setVeskCreatedHelpersConfig,
  setVeskIntroHelpersConfig,
} from './appActivitySlice';

export function* loadVeskHelperConfigsSaga() {
  if (yield* select(veskIntroHelpersConfigSelector)) return;
  const [intro, created] = yield* all([
    call(getVeskIntroHelpersConfig),
    call(getVeskCreatedHelpersConfig),
  ]);
  yield* put(setVeskIntroHelpersConfig(intro));
  yield* put(setVeskCreatedHelpersConfig(created));
}

export function* loadContentLocalesSaga() {
  if ((yield* select(contentLocalesSelector))?.length) return;
  yield* put(setContentLocales(null));
  try {
    const { locales } = yield* call(getContentLocales);
    yield* put(setContentLocales(locales));
  } catch (error) {
    yield* put(setContentLocales([]));
    throw error;
  }
}
