import { call, put, type SagaGenerator } from 'typed-redux-saga';
import { log } from '@/core/activity/appActivitySlice';
import { describeError } from '@/core/errors/describeError';
import { withRetry } from '@/core/http/withRetry';

/** One request with its retries and records; `data` says which. */
export function* ask<Answer>(
  workflow: string,
  data: object | undefined,
  request: () => Promise<{ data: Answer }>,
  /** In the records of failed tries. */
  action = workflow,
): SagaGenerator<Answer> {
  yield* put(log({ event: `${workflow}: start`, data }));
  try {
    const errorContext = { action: `attributes.saga ${action}` };
    const answer = yield* call(() => withRetry(request, { errorContext }));
    yield* put(log({ event: `${workflow}: success`, data }));
    return answer.data;
  } catch (error) {
    const failed = { ...data, error: describeError(error) };
    yield* put(log({ event: `${workflow}: error`, data: failed }));
    throw error;
  }
}
