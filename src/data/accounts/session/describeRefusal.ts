import type { AxiosError } from 'axios';
import type { SignInRefusal } from '@/data/accounts/signInRecords';

interface Refusal {
  status: number;
  body: SignInRefusal;
}

const UNJUDGED = [405, 429];

/**
 * What the server said no to; nothing when it didn't judge the request at all: no connection, a
 * server error, too many attempts, a refused captcha.
 */
export function describeRefusal(error: unknown): Refusal | undefined {
  const { response } = error as Partial<AxiosError<SignInRefusal | null>>;
  if (!response || response.status >= 500 || UNJUDGED.includes(response.status)) return undefined;
  if (response.headers['x-captcha-validation'] === 'bad_token') return undefined;
  return { status: response.status, body: response.data ?? {} };
}
