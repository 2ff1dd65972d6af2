import { createAction, type Action } from '@reduxjs/toolkit';
import { call, put, select, take, takeEvery, type SagaGenerator } from 'typed-redux-saga';
import { activeOrganizationSelector } from '@/accounts/auth/authSelectors';
import { untilSignOut } from '@/accounts/session/signInAttempt';
import { log, logError, setCurrentFlow } from '@/app/core/activity/appActivitySlice';
import { currentSession } from '@/app/core/http/authorization';
import { withRetry } from '@/app/core/http/withRetry';
import { addToDrafts } from '@/content/drafts/draftsSlice';
import { loadNextPage } from '@/content/feed/feedSlice';
import type { VeskRecord } from '@/content/records/veskRecords';
import { newVeskCreated, setHasVesks, setVesks } from '@/content/vesks/veskActions';
import { createVesk } from '@/content/vesks/veskApi';
import { selectedVeskNumberSelector, veskSelector } from '@/content/vesks/veskSelectors';

interface Order {
  veskNumber: number;
  processId?: string;
}
type Result = { vesk: VeskRecord } | { error: unknown };

const newVeskOrdered = createAction<Order>('NEW_VESK_ORDERED');
const newVeskEnded = createAction<{ veskNumber: number; result: Result }>('NEW_VESK_ENDED');

/**
 * The vesk being worked on, which the server gets when the first part of it is saved. Whoever needs
 * it meanwhile waits for that one creation and gets the same vesk, also when the creator has gone on
 * to another one by then.
 */
export function* createVeskSaga({ processId }: { processId?: string } = {}): SagaGenerator<
  Partial<VeskRecord> & Pick<VeskRecord, 'id'>
> {
  const { selectedVesk, selectedVeskNumber: veskNumber } = yield* select(veskSelector);
  if (selectedVesk?.id) return { ...selectedVesk, id: selectedVesk.id };
  yield* put(newVeskOrdered({ veskNumber, processId }));
  const { payload } = yield* take<ReturnType<typeof newVeskEnded>>(
    (action: Action) => newVeskEnded.match(action) && action.payload.veskNumber === veskNumber,
  );
  if ('error' in payload.result) throw payload.result.error;
  return payload.result.vesk;
}

/** Runs one creation for each new vesk, however often it is ordered. */
export function* newVeskSagaWatcher() {
  const underWay = new Set<number>();
  yield* takeEvery(
    newVeskOrdered,
    untilSignOut(function* ({ payload: order }: ReturnType<typeof newVeskOrdered>) {
      const { veskNumber } = order;
      if (underWay.has(veskNumber)) return;
      underWay.add(veskNumber);
      const result = yield* call(createOnServer, order);
      underWay.delete(veskNumber);
      yield* put(newVeskEnded({ veskNumber, result }));
    }),
  );
}

function* createOnServer({ veskNumber, processId }: Order): SagaGenerator<Result> {
  const { id: organization } = yield* select(activeOrganizationSelector);
  try {
    if (!organization) throw new Error('The user has no organization to create a vesk in');
    const newVesk = { organization };
    yield* put(log({ event: 'createVeskSaga', processId, data: { newVesk } }));
    const vesk = yield* call(createWithRetry, newVesk);
    yield* put(log({ event: 'createVeskSaga: createVesk done', processId, data: { vesk } }));

    const isStillOpen = (yield* select(selectedVeskNumberSelector)) === veskNumber;
    yield* put(newVeskCreated({ veskNumber, vesk }));
    yield* put(addToDrafts(vesk.id));
    if (isStillOpen) yield* put(setCurrentFlow({ veskId: vesk.id }));
    if ((yield* select(activeOrganizationSelector)).id === organization) {
      yield* put(setVesks([vesk]));
      yield* put(setHasVesks(true));
      yield* put(loadNextPage({ withBaseFiltersAndSorting: true }));
    }
    return { vesk };
  } catch (error) {
    yield* put(logError({ event: 'createVeskSaga: error', processId, error }));
    return { error };
  }
}

async function createWithRetry(newVesk: Parameters<typeof createVesk>[0]): Promise<VeskRecord> {
  const session = currentSession();
  const answer = await withRetry(
    // The retries outlive a sign-out: the next user must not get this vesk.
    async () => (session === currentSession() ? createVesk(newVesk) : undefined),
    { errorContext: { data: { action: 'createVeskSaga', newVesk } } },
  );
  if (!answer) throw new Error('The user has signed out');
  return answer.data;
}
