import type { AxiosError } from 'axios';
import { logError } from '@/core/activity/appActivitySlice';
import { coreHost } from '@/core/host/host';

/** Logs a failed call; tells the user when the server failed or refused the captcha. */
export function handleHttpErrors(error: unknown) {
  coreHost().dispatch(logError({ error }));
  const { response } = error as Partial<AxiosError>;
  if (!response) return;
  const badCaptcha =
    response.status === 400 && response.headers['x-captcha-validation'] === 'bad_token';
  if (badCaptcha || response.status >= 500) coreHost().showNetworkError();
}
