import { call } from 'typed-redux-saga';
import { type Attempt, type RetryOptions, withRetry } from '@/core/http/withRetry';

/** Calls from a workflow what is tried again when it fails. */
export const retried = <Result>(
  step: (attempt: Attempt) => Promise<Result>,
  options?: RetryOptions,
) => call(() => withRetry(step, options));
