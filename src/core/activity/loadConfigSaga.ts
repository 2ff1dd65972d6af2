import type { Action } from '@reduxjs/toolkit';
import { all, call, delay, put, race, take } from 'typed-redux-saga';
import { getConfig, loadTranslations } from '@/core/services/appServices';
import { failureOf } from '@/core/errors/failureOf';
import { keepStartFiles, readStartFiles, type StartFiles } from '@/core/services/keptStartFiles';
import { applyTranslations } from '@/core/texts/i18n';
import {
  logError,
  setConfig,
  setConfigFailure,
  setIsConnected,
  setTranslationsAreInitialized,
} from './appActivitySlice';

/** Waits between tries, ms; the last one repeats. */
const WAITS = [1000, 2000, 4000, 8000, 15000];

/**
 * Nothing shows without these two files: asked for until they are in. A phone shows those of its last start
 * meanwhile, and new texts from the next one on.
 */
export function* loadConfigSaga() {
  const kept = yield* call(readStartFiles);
  if (kept) yield* call(show, kept);
  for (let attempt = 0; ; attempt += 1) {
    try {
      const files = yield* all({
        config: call(getConfig),
        translations: call(loadTranslations),
      });
      yield* call(keepStartFiles, files);
      if (kept) yield* put(setConfig(files.config));
      else yield* call(show, files);
      return;
    } catch (error) {
      yield* put(setConfigFailure(failureOf(error)));
      yield* put(logError({ event: 'loadConfigSaga: error', error }));
    }
    yield* race([
      delay(WAITS[Math.min(attempt, WAITS.length - 1)]),
      take((action: Action) => setIsConnected.match(action) && action.payload === true),
    ]);
  }
}

function* show({ config, translations }: StartFiles) {
  yield* put(setConfig(config));
  yield* call(applyTranslations, translations);
  yield* put(setTranslationsAreInitialized());
}
