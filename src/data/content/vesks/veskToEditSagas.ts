import type { Action } from '@reduxjs/toolkit';
import { nanoid } from 'nanoid/non-secure';
import { call, put, race, select, spawn, take, type SagaGenerator } from 'typed-redux-saga';
import { untilSignOut } from '@/data/accounts/session/signInAttempt';
import { log, logError } from '@/core/activity/appActivitySlice';
import { type Failure, failureOf } from '@/core/errors/failureOf';
import { withRetry } from '@/core/http/withRetry';
import {
  clearCreateVeskState,
  resetEditedSections,
  startIntroMediaProcessing,
} from '@/data/content/open_vesk/createVeskActions';
import { taskIdSelector } from '@/data/content/open_vesk/createVeskSelectors';
import { EIntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';
import { mergeHalfWritten } from '@/data/content/open_vesk/mergeHalfWritten';
import {
  saveBegun,
  saveEnded,
  savesOf,
  thingOf,
  typedSelector,
} from '@/data/content/saving/keptSaves';
import {
  type TypedSections,
  writtenSectionsSelector,
} from '@/data/content/open_vesk/unsavedVeskParts';
import { showFailure } from '@/data/content/saving/showFailure';
import { removeFromDrafts } from '@/data/content/drafts/draftsSlice';
import { sectionOf, ESectionType, type VeskRecord } from '@/data/content/records/veskRecords';
import { getVideoService } from '@/data/video_editor/videoServices';
import { formatVeskFromServer } from './formatVeskFromServer';
import { getVeskUploadingMediaStatus } from './uploadingMediaStatus';
import * as actions from './veskActions';
import { ALL_EXTENSIONS, fetchVesk } from './veskApi';
import {
  isSelectedVeskSelector,
  selectedVeskNumberSelector,
  selectedVeskSelector,
} from './veskSelectors';

export interface OpenRequest {
  payload: {
    veskId: number;
    callback?: () => void;
    onError?: (failure?: Failure) => void;
    /** Begins with what the server has, also when the same vesk was open. */
    isAnew?: boolean;
  };
}

/** Loads a vesk for editing, unless another one was opened or begun in the meantime. */
export function* fetchVeskToEditSaga({
  payload: { veskId, callback, onError, isAnew = callback !== undefined },
}: OpenRequest): SagaGenerator<void> {
  // Without a callback the edit screen is open already: it must not show, and save, the vesk before.
  const isOther = !(yield* select(isSelectedVeskSelector(veskId)));
  if (isOther && !callback) yield* put(actions.cleanEditAndCreateVeskState());
  const veskNumber = yield* select(selectedVeskNumberSelector);
  let isOpen = false;
  let failure: Failure | undefined;
  try {
    const vesk = yield* call(fetchWithNewSections, veskId);
    if ((yield* select(selectedVeskNumberSelector)) !== veskNumber) return;
    // The hub asks again after a new intro, and other parts may be half written.
    const written = isAnew || isOther ? {} : yield* call(halfWrittenIn, vesk);
    yield* call(openVesk, vesk, written);
    yield* spawn(untilSignOut('getSelectedVeskIntroVideoSaga', getSelectedVeskIntroVideoSaga));
    isOpen = true;
  } catch (error) {
    failure = failureOf(error);
    yield* call(showFailure, 'fetchVeskToEditSaga', error);
  } finally {
    // Also when a newer request has ended this one.
    if (isOpen) callback?.();
    else onError?.(failure);
  }
}

function* halfWrittenIn(vesk: VeskRecord) {
  const base = formatVeskFromServer((yield* select(selectedVeskSelector)) ?? {});
  const typed = yield* select(writtenSectionsSelector);
  return mergeHalfWritten({ name: vesk.subject, base, typed }, vesk).typed;
}

/** A section that is saved while the answer is on its way may be missing there: it is asked again. */
function* fetchWithNewSections(veskId: number): SagaGenerator<VeskRecord> {
  const isSectionSaved = (action: Action) =>
    actions.updateVeskSection.match(action) && action.payload.veskId === veskId;
  while (true) {
    const { answer } = yield* race({
      answer: call(fetchVesk, veskId, { extend: ALL_EXTENSIONS }),
      saved: take(isSectionSaved),
    });
    if (answer) return answer.data;
  }
}

export function* openVesk(vesk: VeskRecord, written: TypedSections = {}) {
  const loaded = formatVeskFromServer(vesk);
  const thing = thingOf('vesk', vesk.id);
  for (const save of yield* select(savesOf(thing))) {
    if (save.isUnfinished) yield* put(saveBegun(mergeHalfWritten(save, vesk)));
  }
  const typed = yield* select(typedSelector<TypedSections>(thing));
  const { introEnhancementsChanges = {}, ...sections } = { ...loaded, ...typed, ...written };
  const createVeskState = { ...loaded.createVeskState, introEnhancementsChanges };
  yield* put(actions.setVeskToEdit({ ...sections, createVeskState, selectedVesk: vesk }));
}

/** Looks for the timeline video that the intro was made of. */
function* getSelectedVeskIntroVideoSaga() {
  const processId = nanoid(10);
  const event = 'getSelectedVeskIntroVideoSaga';
  const veskNumber = yield* select(selectedVeskNumberSelector);
  const vesk = yield* select(selectedVeskSelector);
  if (!vesk?.id) return;
  const usedIn = { type: 'VESK_INTRO', id: vesk.id } as const;
  yield* put(log({ event, processId }));
  yield* put(actions.setSelectedVeskIntroVideo({ video: null, isLoading: true, error: null }));
  const errorContext = { processId, data: { action: 'getVeskVideoService' } };
  let found: Parameters<typeof actions.setSelectedVeskIntroVideo>[0];
  try {
    const { data } = yield* call(() =>
      withRetry(() => getVideoService({ usedIn }), { errorContext }),
    );
    found = { video: data.video, isLoading: false, error: null };
  } catch (error) {
    yield* put(logError({ event: `${event}: error`, processId, error }));
    found = { video: null, isLoading: false, error };
  }
  if ((yield* select(selectedVeskNumberSelector)) !== veskNumber) return;
  yield* put(log({ event: `${event}: done`, processId, data: { videoId: found.video?.id } }));
  yield* put(actions.setSelectedVeskIntroVideo(found));
}

export function* prepareVeskEditScreenSaga({
  payload: { veskId },
}: ReturnType<typeof actions.prepareVeskEditScreen>) {
  yield* put(removeFromDrafts(veskId));
  yield* put(actions.setVeskLoading(true));
  yield* put(resetEditedSections());
  yield* put(clearCreateVeskState());
  yield* call(fetchVeskToEditSaga, { payload: { veskId, isAnew: true } });
  yield* put(actions.setVeskLoading(false));

  const vesk = yield* select(selectedVeskSelector);
  if (vesk?.id === veskId) {
    // What was half written lies in its editors now.
    for (const save of yield* select(savesOf(thingOf('vesk', veskId)))) {
      if (save.isUnfinished) yield* put(saveEnded(save));
    }
  }
  const intro = sectionOf(vesk, ESectionType.INTRO);
  const { PROCESSING, PARTIAL_SUCCESS } = EIntroMediaProcessingStatus;
  const status = getVeskUploadingMediaStatus(vesk);
  if (vesk?.id !== veskId || (status !== PROCESSING && status !== PARTIAL_SUCCESS)) return;
  if (intro?.task_id && intro.task_id !== (yield* select(taskIdSelector))) {
    yield* put(startIntroMediaProcessing({ taskId: intro.task_id }));
  }
}
