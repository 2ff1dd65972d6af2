import { call, put, type SagaGenerator } from 'typed-redux-saga';
import { logError } from '@/core/activity/appActivitySlice';
import { withRetry } from '@/core/http/withRetry';

/**
 * Has the server tell the creator that something is ready. Nobody asked for the notice, so nobody is
 * told when it fails.
 */
export const createdNotice = <Payload>(
  workflow: string,
  send: (payload: Payload) => Promise<unknown>,
) =>
  function* sendNotice({ payload }: { payload: Payload }): SagaGenerator<void> {
    const errorContext = { data: { action: workflow } };
    try {
      yield* call(() => withRetry(() => send(payload), { errorContext }));
    } catch (error) {
      yield* put(logError({ event: `${workflow}: error`, error }));
    }
  };
