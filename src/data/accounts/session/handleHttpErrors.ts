import type { AxiosError } from 'axios';
import { logError } from '@/core/activity/appActivitySlice';
import { coreHost } from '@/core/host/host';
import { tellFailure } from '@/ui/toasts/tellFailure';

const hasBadCaptcha = ({ response }: Partial<AxiosError>) =>
  response?.status === 400 && response.headers['x-captcha-validation'] === 'bad_token';

/** Logs a failed call of a form; tells the user when the server didn't judge what was sent. */
export function handleHttpErrors(error: unknown) {
  coreHost().dispatch(logError({ error }));
  const { response } = error as Partial<AxiosError>;
  if (!response || response.status >= 500 || hasBadCaptcha(error as AxiosError)) tellFailure(error);
}
