import type { AxiosError } from 'axios';
import type { TextKey } from '@/core/texts/textKey';

/** What a person can make of a failure. */
export type Failure = 'connection' | 'server' | 'refused' | 'gone' | 'unknown';

const BY_STATUS: Record<number, Failure> = {
  // Of somebody who is signed in: when the session has ended, the call waits for the next sign-in.
  401: 'refused',
  403: 'refused',
  404: 'gone',
  410: 'gone',
};

/** An id that is none, from a link or a message: nobody has to be asked for its record. */
export class NoSuchRecord extends Error {
  name = 'NoSuchRecord';
  message = 'An id has to be a whole number';
}

export function failureOf(error: unknown): Failure {
  if (error instanceof NoSuchRecord) return 'gone';
  const {
    name,
    message = '',
    isAxiosError,
    response,
    status,
  } = (error ?? {}) as Partial<AxiosError>;
  // With a good status it is an answer that broke off on its way.
  if (response && response.status >= 300) {
    return BY_STATUS[response.status] ?? (response.status < 500 ? 'unknown' : 'server');
  }
  // `fetch` has no class for it, and each browser words it in its own way.
  const isUnreached = name === 'TypeError' && /fetch|network|load failed/i.test(message);
  if (isAxiosError || status === 0 || isUnreached) return 'connection';
  // The storage refuses addresses that have expired: nothing that the user did.
  return status ? 'server' : 'unknown';
}

const TEXTS: Record<Failure, TextKey> = {
  connection: 'networkErrorToast.description',
  server: 'networkErrorToast.server',
  refused: 'networkErrorToast.refused',
  gone: 'networkErrorToast.gone',
  unknown: 'networkErrorToast.unknown',
};

/** The key of the sentence that says what it was and what to do. */
export const failureText = (failure: Failure) => TEXTS[failure];
