import { call } from 'typed-redux-saga';
import { withRetry } from '@/core/http/withRetry';
import { untilSignOut } from '@/data/accounts/session/signInAttempt';

/** Has the server tell the creator that something is ready. Nobody asked for it: a failure is only logged. */
export const createdNotice = <Payload>(
  workflow: string,
  send: (payload: Payload) => Promise<unknown>,
) =>
  untilSignOut(workflow, function* sendNotice({ payload }: { payload: Payload }) {
    const errorContext = { data: { action: workflow } };
    yield* call(() => withRetry(() => send(payload), { errorContext }));
  });
