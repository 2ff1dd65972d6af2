import { call, put, select, takeEvery, type SagaGenerator } from 'typed-redux-saga';
import { logError, trackEvent } from '@/core/activity/appActivitySlice';
import { reported } from '@/core/workflows/reported';
import { deviceStorage } from '@/platform/storage/deviceStorage';
import {
  addToDrafts,
  draftsSelector,
  loadValues,
  removeFromDrafts,
  setDrafts,
  setValue,
  trackDraftEvents,
  type DraftEntry,
} from './draftsSlice';

const REPORT_AGAIN_MS = 72 * 60 * 60 * 1000;

/** Every change counts, so none replaces another that still waits for the device. */
export function* draftsSagaWatcher() {
  yield* takeEvery(loadValues, reported('loadValuesSaga', loadValuesSaga));
  yield* takeEvery(setValue, reported('setValueSaga', setValueSaga));
  yield* takeEvery(addToDrafts, reported('addToDraftsSaga', addToDraftsSaga));
  yield* takeEvery(removeFromDrafts, reported('removeFromDraftsSaga', removeFromDraftsSaga));
  yield* takeEvery(trackDraftEvents, reported('trackDraftEventsSaga', trackDraftEventsSaga));
}

/** The list as it is on the device, read when it is first needed. */
function* loadValuesSaga(): SagaGenerator<DraftEntry[]> {
  const before = yield* select(draftsSelector);
  if (before.drafts) return before.drafts;
  let stored: DraftEntry[] = [];
  try {
    stored = yield* call(readDrafts);
  } catch (error) {
    yield* put(logError({ event: 'drafts.saga loadValuesSaga: error', error }));
  }
  // Others may have read it, and changed it, in the meantime.
  const { drafts } = yield* select(draftsSelector);
  if (drafts) return drafts;
  yield* put(setDrafts(stored));
  return stored;
}

function* setValueSaga({ payload }: ReturnType<typeof setValue>) {
  yield* put(setDrafts(payload));
  yield* call(writeDrafts, payload);
}

function* addToDraftsSaga({ payload: veskId }: ReturnType<typeof addToDrafts>) {
  const drafts = yield* call(loadValuesSaga);
  yield* put(setValue([...drafts.filter(([id]) => id !== veskId), [veskId, 0, 0]]));
}

function* removeFromDraftsSaga({ payload: veskId }: ReturnType<typeof removeFromDrafts>) {
  const drafts = yield* call(loadValuesSaga);
  yield* put(setValue(drafts.filter(([id]) => id !== veskId)));
}

/** Drafts that the feed shows: each is reported once as new, and in the list every 72 hours. */
function* trackDraftEventsSaga({ payload }: ReturnType<typeof trackDraftEvents>) {
  const drafts = yield* call(loadValuesSaga);
  const now = Date.now();
  const shown = [...new Set(payload.veskIds)]
    .map(id => drafts.find(([veskId]) => veskId === id))
    .filter(entry => entry !== undefined);
  const isNew = ([, , newDraftTracked]: DraftEntry) => !newDraftTracked;
  const isDue = ([, lastTrackedTs]: DraftEntry) => now - lastTrackedTs >= REPORT_AGAIN_MS;

  for (const [vesk_id] of shown.filter(isNew)) {
    yield* put(trackEvent({ event: 'view_home_feed_with_new_draft_vesk', props: { vesk_id } }));
  }
  const due = shown.filter(isDue);
  if (due.length) {
    const props = { vesk_ids: `,${due.map(([id]) => id).join(',')},` };
    yield* put(trackEvent({ event: 'view_home_feed_with_draft_vesks', props }));
  }
  const updated = new Map(
    shown
      .filter(entry => isNew(entry) || isDue(entry))
      .map(entry => [entry[0], [entry[0], isDue(entry) ? now : entry[1], 1] as DraftEntry]),
  );
  if (updated.size) yield* put(setValue(drafts.map(entry => updated.get(entry[0]) ?? entry)));
}

const KEY = 'draft-vesk-ids';

const isEntry = (value: unknown): value is DraftEntry =>
  Array.isArray(value) && value.length === 3 && value.every(part => typeof part === 'number');

/** Whatever is no list of entries was not stored by this app. */
async function readDrafts(): Promise<DraftEntry[]> {
  const stored: unknown = JSON.parse((await deviceStorage.getItem(KEY)) ?? '[]');
  return Array.isArray(stored) ? stored.filter(isEntry) : [];
}

/** Nobody waits for the device: the store has the list already. */
const writeDrafts = (drafts: DraftEntry[]) => {
  deviceStorage.setItem(KEY, JSON.stringify(drafts)).catch(() => undefined);
};
