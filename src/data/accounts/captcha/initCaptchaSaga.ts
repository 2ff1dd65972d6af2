import { call, select, take } from 'typed-redux-saga';
import { configSelector } from '@/core/activity/appActivitySelectors';
import { setConfig } from '@/core/activity/appActivitySlice';
import { initCaptcha } from './captchaBridge';

/** The site key stands in the remote configuration. */
export function* initCaptchaSaga() {
  if (!(yield* select(configSelector))) yield* take(setConfig);
  const config = yield* select(configSelector);
  if (config) yield* call(initCaptcha, config);
}
