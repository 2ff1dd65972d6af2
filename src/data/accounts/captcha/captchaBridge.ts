import type { AppConfig } from '@/core/activity/appActivityRecords';
import {
  log,
  logError,
  setIsCaptchaInitialized,
  setConfig,
} from '@/core/activity/appActivitySlice';
import { EEnvironment, ENV } from '@/core/environment/environment';
import { describeError } from '@/core/errors/describeError';
import { coreHost } from '@/core/host/host';
import { captchaService } from '@/platform/captcha/captchaService';
import { PLATFORM } from '@/platform/os';
import type { ECAptchaAction } from './ECAptchaAction';
import { call, select, take } from 'typed-redux-saga';
import { configSelector } from '@/core/activity/appActivitySelectors';

let initialization: Promise<unknown> | undefined;

const getSiteKey = ({ recaptchaSiteKeys, recaptchaSiteKeysStaging }: AppConfig) => {
  const keys = ENV === EEnvironment.QA ? recaptchaSiteKeysStaging : recaptchaSiteKeys;
  return keys?.[PLATFORM] || keys?.ios || '';
};

/** Starts the captcha service of the phone; a failure shows at the first challenge. */
export async function initCaptcha(config: AppConfig) {
  const { dispatch } = coreHost();
  const siteKey = getSiteKey(config);
  const data = { siteKey, PLATFORM, ENV };
  dispatch(log({ event: 'initCaptcha', data }));
  try {
    initialization = captchaService.initCaptcha(siteKey);
    await initialization;
    dispatch(log({ event: 'initCaptcha: done' }));
    dispatch(setIsCaptchaInitialized(true));
  } catch (error) {
    dispatch(logError({ event: 'initCaptcha: error', data, error }));
  }
}

/** Waits for a start that is under way; fails when that has failed. */
export async function getCaptchaToken(action: ECAptchaAction): Promise<string> {
  const { dispatch } = coreHost();
  dispatch(log({ event: 'getCaptchaToken', data: { action } }));
  try {
    await initialization;
    const { token } = await captchaService.getCaptchaToken(action);
    dispatch(log({ event: 'getCaptchaToken: done', data: { action } }));
    return token;
  } catch (error) {
    dispatch(
      log({ event: 'getCaptchaToken: error', data: { action, error: describeError(error) } }),
    );
    throw error;
  }
}

/** The site key stands in the remote configuration. */
export function* initCaptchaSaga() {
  if (!(yield* select(configSelector))) yield* take(setConfig);
  const config = yield* select(configSelector);
  if (config) yield* call(initCaptcha, config);
}
