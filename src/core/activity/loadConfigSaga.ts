import type { Action } from '@reduxjs/toolkit';
import { all, call, delay, put, race, take } from 'typed-redux-saga';
import { getConfig, loadTranslations } from '@/core/services/appServices';
import { failureOf } from '@/core/errors/failureOf';
import { applyTranslations } from '@/core/texts/i18n';
import {
  logError,
  setConfig,
  setConfigFailure,
  setIsConnected,
  setTranslationsAreInitialized,
} from './appActivitySlice';
import type { Resource } from 'i18next';
import type { AppConfig } from '@/core/activity/appActivityRecords';
import { APP_VERSION } from '@/core/environment/environment';
import { inBrowser } from '@/platform/os';
import { deviceStorage } from '@/platform/storage/deviceStorage';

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

/** Without them the app has nothing to say. */
interface StartFiles {
  config: AppConfig;
  translations: Resource;
}

const KEY = 'startFiles';

/** Those of the last start, on phones: its texts are good enough to begin with. */
async function readStartFiles(): Promise<StartFiles | null> {
  if (inBrowser) return null;
  try {
    const { version, ...files } = JSON.parse((await deviceStorage.getItem(KEY)) ?? '{}');
    // A new version has texts that the older file lacks.
    return version === APP_VERSION ? files : null;
  } catch {
    return null;
  }
}

async function keepStartFiles(files: StartFiles): Promise<void> {
  if (inBrowser) return;
  const record = JSON.stringify({ version: APP_VERSION, ...files });
  // Without storage each start waits for them.
  await deviceStorage.setItem(KEY, record).catch(() => undefined);
}
