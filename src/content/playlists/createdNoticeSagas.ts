/*
 * Sends the notice that follows the creation of a playlist or quiz. Both sagas only pick the
 * request and a workflow name; `notify` sends it through `withRetry` and turns a final failure
 * into a log entry instead of passing it on.
 */
import { call, put, type SagaGenerator } from 'typed-redux-saga';
import { logError } from '@/app/core/activity/appActivitySlice';
import { withRetry } from '@/app/core/http/withRetry';
import type * as actions from './playlistActions';
import { transactionalPlaylistCreated, transactionalQuizCreated } from './playlistApi';

export function* triggerCreatedPlaylistTransactionalCommunicationSaga({
  payload,
}: ReturnType<typeof actions.triggerCreatedPlaylistTransactionalCommunication>) {
  yield* call(notify, 'triggerCreatedPlaylistTransactionalCommunicationSaga', () =>
    transactionalPlaylistCreated(payload),
  );
}

export function* triggerCreatedQuizTransactionalCommunicationSaga({
  payload,
}: ReturnType<typeof actions.triggerCreatedQuizTransactionalCommunication>) {
  yield* call(notify, 'triggerCreatedQuizTransactionalCommunicationSaga', () =>
    transactionalQuizCreated(payload),
  );
}

/** The creator did not ask for the notice, so nobody is told when it fails. */
function* notify(workflow: string, send: () => Promise<unknown>): SagaGenerator<void> {
  try {
    // `send` is handed over uncalled, so that a new try can make a new request. The workflow name
    // travels along as error context.
    yield* call(() => withRetry(send, { errorContext: { data: { action: workflow } } }));
  } catch (error) {
    yield* put(logError({ event: `${workflow}: error`, error }));
  }
}
