import {
  call,
  join,
  put,
  race,
  select,
  spawn,
  take,
  type FixedTask,
  type SagaGenerator,
} from 'typed-redux-saga';
import { activeOrganizationSelector } from '@/data/accounts/auth/authSelectors';
import { logout } from '@/data/accounts/auth/authSlice';
import { log, logError, setCurrentFlow } from '@/core/activity/appActivitySlice';
import { withRetry } from '@/core/http/withRetry';
import { addToDrafts } from '@/data/content/drafts/draftsSlice';
import { loadNextPage } from '@/data/content/feed/feedSlice';
import type { VeskRecord } from '@/data/content/records/veskRecords';
import { newVeskCreated, setHasVesks, setVesks } from '@/data/content/vesks/veskActions';
import { createVesk } from '@/data/content/vesks/veskApi';
import { selectedVeskNumberSelector, veskSelector } from '@/data/content/vesks/veskSelectors';

type Creation = { vesk: VeskRecord } | { error: unknown };

/** By `selectedVeskNumber`. */
const underWay = new Map<number, FixedTask<Creation | undefined>>();

/**
 * The vesk being worked on, which the server gets when the first part of it is saved. Whoever needs
 * it meanwhile waits for that one creation and gets the same vesk, also when the creator has gone on
 * to another one by then.
 */
export function* createVeskSaga({
  processId,
  veskNumber: askedFor,
}: { processId?: string; veskNumber?: number } = {}): SagaGenerator<
  Partial<VeskRecord> & Pick<VeskRecord, 'id'>
> {
  const { selectedVesk, selectedVeskNumber, createdVesks } = yield* select(veskSelector);
  const veskNumber = askedFor ?? selectedVeskNumber;
  if (selectedVesk?.id && veskNumber === selectedVeskNumber) {
    return { ...selectedVesk, id: selectedVesk.id };
  }
  if (createdVesks[veskNumber]) return { id: createdVesks[veskNumber] };
  let creation = underWay.get(veskNumber);
  if (!creation?.isRunning()) {
    creation = yield* spawn(createUntilSignOut, veskNumber, processId);
    underWay.set(veskNumber, creation);
  }
  const result = yield* join(creation);
  if (!result) throw new Error('The user has signed out');
  if ('error' in result) throw result.error;
  return result.vesk;
}

function* createUntilSignOut(veskNumber: number, processId?: string) {
  const { creation } = yield* race({
    creation: call(createOnServer, veskNumber, processId),
    signedOut: take(logout),
  });
  underWay.delete(veskNumber);
  return creation;
}

function* createOnServer(veskNumber: number, processId?: string): SagaGenerator<Creation> {
  const { id: organization } = yield* select(activeOrganizationSelector);
  try {
    if (!organization) throw new Error('The user has no organization to create a vesk in');
    const newVesk = { organization };
    yield* put(log({ event: 'createVeskSaga', processId, data: { newVesk } }));
    const errorContext = { data: { action: 'createVeskSaga', newVesk } };
    const { data: vesk } = yield* call(() =>
      withRetry(() => createVesk(newVesk), { errorContext }),
    );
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
