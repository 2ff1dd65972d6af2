import { all, call, put, select, type SagaGenerator } from 'typed-redux-saga';
import { activeOrganizationSelector } from '@/data/accounts/auth/authSelectors';
import { logError } from '@/core/activity/appActivitySlice';
import { type Failure, failureOf } from '@/core/errors/failureOf';
import { followUp } from '@/core/http/followUp';
import { unchangedSince } from '@/data/content/records/unchangedSince';
import type { VeskRecord } from '@/data/content/records/veskRecords';
import { setHasVesks, setVesks, setVesksLoadingState } from './veskActions';
import { ALL_EXTENSIONS, fetchVesk, fetchVesks } from './veskApi';
import { vesksMapSelector } from './veskSelectors';

/** Completes vesks that a page listed. All are stored at once, so that the cards draw once. */
export function* fetchFullVesksSaga({
  payload: ids,
}: {
  payload: number[];
}): SagaGenerator<VeskRecord[]> {
  const before = yield* select(vesksMapSelector);
  const results = yield* all(ids.map(id => call(fetchOne, id)));
  yield* put(
    setVesksLoadingState(
      results.map(({ error }, index) => ({ veskId: ids[index], isLoading: false, error })),
    ),
  );
  const vesks = results.flatMap(({ vesk }) => vesk ?? []);
  yield* put(setVesks(unchangedSince(before, yield* select(vesksMapSelector), vesks)));
  return vesks;
}

interface Fetched {
  vesk?: VeskRecord;
  error: Failure | null;
}

function* fetchOne(veskId: number): SagaGenerator<Fetched> {
  try {
    const request = () => fetchVesk(veskId, { extend: ALL_EXTENSIONS });
    const { data } = yield* call(() => followUp(request));
    return { vesk: data, error: null };
  } catch (error) {
    const event = 'fetchFullVesksSaga: error';
    yield* put(logError({ event, error, data: { veskId } }));
    return { error: failureOf(error) };
  }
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
