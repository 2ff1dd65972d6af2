/*
 * Makes a vesk the one being edited, either the stored vesk itself or a fresh copy of it. Both
 * ways note the selected vesk number before their requests and compare it afterwards, so that an
 * answer that comes too late ends in onError and leaves the newer vesk alone. Both then hand the
 * record to openVesk. The edit screen's saga runs the plain fetch as one of its steps and
 * afterwards resumes the processing of the intro where that is still under way.
 */
import { nanoid } from 'nanoid/non-secure';
import type { Task } from 'redux-saga';
import { call, cancel, fork, put, select, spawn, take, type SagaGenerator } from 'typed-redux-saga';
import { activeOrganizationSelector, userIdSelector } from '@/accounts/auth/authSelectors';
import { loadVeskHelperConfigs, log, logError } from '@/app/core/activity/appActivitySlice';
import { withRetry } from '@/app/core/http/withRetry';
import { setHomeActiveTab, Tabs } from '@/app/core/home_state/homeScreenSlice';
import { reported } from '@/app/core/workflows/reported';
import {
  clearCreateVeskState,
  resetEditedSections,
  startIntroMediaProcessing,
} from '@/content/create_vesk/createVeskActions';
import { taskIdSelector } from '@/content/create_vesk/createVeskSelectors';
import { EIntroMediaProcessingStatus } from '@/content/create_vesk/introMediaProcessingStatus';
import { showFailure } from '@/content/creation/showFailure';
import { removeFromDrafts } from '@/content/drafts/draftsSlice';
import { loadNextPage } from '@/content/feed/feedSlice';
import { whileInOrganization } from '@/content/item_tasks/whileInOrganization';
import { ESectionType, type VeskRecord } from '@/content/records/veskRecords';
import { setCreatedQuestion } from '@/content/vesk_question/veskQuestionSlice';
import { setCreatedSummary } from '@/content/vesk_summary/veskSummarySlice';
import { getVideoService } from '@/content/video_service/getVideoService';
import { formatVeskFromServer } from './formatVeskFromServer';
import { getVeskUploadingMediaStatus } from './uploadingMediaStatus';
import * as actions from './veskActions';
import { ALL_EXTENSIONS, copyVesk, fetchVesk } from './veskApi';
import { selectedVeskNumberSelector, selectedVeskSelector } from './veskSelectors';

/**
 * Fits an action as well as a bare object, which lets prepareVeskEditScreenSaga call the fetch
 * directly. The callback runs after the vesk is opened; onError runs on a failure and also when
 * the answer came too late.
 */
interface OpenRequest {
  payload: { veskId: number; callback?: () => void; onError?: () => void };
}

/** Loads a vesk for editing, unless another one was opened or begun in the meantime. */
export function* fetchVeskToEditSaga({
  payload: { veskId, callback, onError },
}: OpenRequest): SagaGenerator<void> {
  const veskNumber = yield* select(selectedVeskNumberSelector);
  try {
    const { data } = yield* call(fetchVesk, veskId, { extend: ALL_EXTENSIONS });
    // An outdated answer is no failure: the caller hears of it through onError, but showFailure is
    // not called.
    if ((yield* select(selectedVeskNumberSelector)) !== veskNumber) {
      onError?.();
      return;
    }
    yield* call(openVesk, data);
    // Must follow openVesk, since the lookup reads the selected vesk from the store. Spawned, it
    // neither delays the callback nor dies with this saga when a newer request cancels it, which
    // is why it checks the vesk number itself.
    yield* spawn(getSelectedVeskIntroVideoSaga);
    callback?.();
  } catch (error) {
    yield* call(showFailure, 'fetchVeskToEditSaga', error);
    onError?.();
  }
}

/**
 * The raw record is written after the spread, so it wins over a selectedVesk field among the
 * formatted ones.
 */
function* openVesk(vesk: VeskRecord) {
  yield* put(actions.setVeskToEdit({ ...formatVeskFromServer(vesk), selectedVesk: vesk }));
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
  // A failure is kept as a value here, like a success, so that both pass the number check below
  // before they touch the store.
  let found: Parameters<typeof actions.setSelectedVeskIntroVideo>[0];
  try {
    const answer = yield* call(() =>
      withRetry(() => getVideoService({ usedIn }), { errorContext }),
    );
    found = { video: answer?.data.video ?? null, isLoading: false, error: null };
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
  // The fetch catches its own errors, so the loading mark is taken off after a failure too.
  yield* call(fetchVeskToEditSaga, { payload: { veskId } });
  yield* put(actions.setVeskLoading(false));

  const vesk = yield* select(selectedVeskSelector);
  const intro = vesk?.vesk_sections?.find(({ type }) => type === ESectionType.INTRO);
  const { PROCESSING, PARTIAL_SUCCESS } = EIntroMediaProcessingStatus;
  const status = getVeskUploadingMediaStatus(vesk);
  // A failed or outdated fetch leaves whatever was selected before. If 7 was asked for and 5 is
  // still selected, the ids differ and nothing is started for the wrong vesk.
  if (vesk?.id !== veskId || (status !== PROCESSING && status !== PARTIAL_SUCCESS)) return;
  // A task that the creation state already holds is not started a second time.
  if (intro?.task_id && intro.task_id !== (yield* select(taskIdSelector))) {
    yield* put(startIntroMediaProcessing({ taskId: intro.task_id }));
  }
}

/** The newest choice counts; a second tap on the same vesk makes no second copy. */
export function* takeClones() {
  // The source has a meaning only while a copy is running; the 0 is never compared, because no
  // task exists yet.
  let running: Task | undefined;
  let source = 0;
  while (true) {
    const action = yield* take<ReturnType<typeof actions.cloneAndFetchVesk>>(
      actions.cloneAndFetchVesk.type,
    );
    if (running?.isRunning()) {
      // Taps on 4 and 4 make one copy, and the second tap's callbacks are never called. Taps on 4
      // and 9 cancel the first run and copy 9. Once a run has ended, the same vesk can be copied
      // again.
      if (action.payload.veskId === source) continue;
      yield* cancel(running);
    }
    source = action.payload.veskId;
    running = yield* fork(
      whileInOrganization(reported('cloneAndFetchSaga', cloneAndFetchSaga)),
      action,
    );
  }
}

/** Makes a copy of a vesk, such as a template, the vesk being created. */
function* cloneAndFetchSaga({ payload: { veskId, callback, onError } }: OpenRequest) {
  const veskNumber = yield* select(selectedVeskNumberSelector);
  try {
    yield* put(loadVeskHelperConfigs());
    const { id: organization } = yield* select(activeOrganizationSelector);
    const owner = yield* select(userIdSelector);
    const copy = yield* call(copyVesk, { vesk: veskId, organization, owner });
    const { data } = yield* call(fetchVesk, copy.data.clone_id, { extend: ALL_EXTENSIONS });
    // Comes before the number check: the copy exists on the server by now and belongs in the feed
    // even if the user has moved on to another vesk.
    yield* put(loadNextPage({ withBaseFiltersAndSorting: true }));
    if ((yield* select(selectedVeskNumberSelector)) !== veskNumber) {
      onError?.();
      return;
    }
    // The old state is cleared after the check, or a vesk begun meanwhile would be lost, and
    // before openVesk, or the copy would be wiped as soon as it was opened.
    yield* put(clearCreateVeskState());
    yield* put(actions.cleanEditAndCreateVeskState());
    yield* call(openVesk, data);
    yield* put(setHomeActiveTab(Tabs.FEED));
    const hasSection = (type: ESectionType) =>
      data.vesk_sections.some(section => section.type === type);
    // Both marks are set either way, so that a false replaces what an earlier vesk left. A copy
    // with a summary and no question gives true, then false.
    yield* put(setCreatedSummary(hasSection(ESectionType.SUMMARY)));
    yield* put(setCreatedQuestion(hasSection(ESectionType.QUESTION)));
    callback?.();
  } catch (error) {
    yield* call(showFailure, 'cloneAndFetchSaga', error);
    onError?.();
  }
}
