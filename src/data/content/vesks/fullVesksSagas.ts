import { call, put, select, type SagaGenerator } from 'typed-redux-saga';
import { activeOrganizationSelector } from '@/data/accounts/auth/authSelectors';
import { logError } from '@/core/activity/appActivitySlice';
import { fetchListed } from '@/data/content/records/fetchListed';
import type { VeskRecord } from '@/data/content/records/veskRecords';
import { setHasVesks, setVesks, setVesksLoadingState } from './veskActions';
import { ALL_EXTENSIONS, fetchVesk, fetchVesks } from './veskApi';
import { vesksMapSelector } from './veskSelectors';

/** Completes vesks that a page listed. */
export function* fetchFullVesksSaga({
  payload: ids,
}: {
  payload: number[];
}): SagaGenerator<VeskRecord[]> {
  const fetch = (id: number) => fetchVesk(id, { extend: ALL_EXTENSIONS });
  const answer = yield* fetchListed('fetchFullVesksSaga', ids, fetch, vesksMapSelector);
  const { items, toStore, failures } = answer;
  yield* put(
    setVesksLoadingState(
      ids.map(veskId => ({ veskId, isLoading: false, error: failures[veskId] ?? null })),
    ),
  );
  yield* put(setVesks(toStore));
  return items;
}

/** Asks whether the active organization has a vesk with content; a failure leaves what was known. */
export function* fetchHasVesksSaga() {
  const { id } = yield* select(activeOrganizationSelector);
  if (!id) {
    yield* put(setHasVesks(false));
    return;
  }
  try {
    const one = { isWithoutEmptyVesks: true, page: 1, pageSize: 1 };
    const { data } = yield* call(fetchVesks, id, one);
    if ((yield* select(activeOrganizationSelector)).id !== id) return;
    yield* put(setHasVesks(data.results.length > 0));
  } catch (error) {
    yield* put(logError({ event: 'fetchHasVesksSaga: error', error }));
  }
}
