import type { Action } from '@reduxjs/toolkit';
import { call, fork, put, race, select, take, type SagaGenerator } from 'typed-redux-saga';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { withRetry } from '@/core/http/withRetry';
import { Routes } from '@/core/routes/Routes';
import {
  setCoverKeywordSuggestion,
  setIsNameSuggestionApplied,
  setVeskName,
} from '@/data/content/open_vesk/createVeskActions';
import {
  isNameSuggestionSelector,
  veskNameSelector,
} from '@/data/content/open_vesk/createVeskSelectors';
import { EIntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';
import type { VeskRecord } from '@/data/content/records/veskRecords';
import type { IntroTrackingRun } from '@/data/content/subtitles/introTracking';
import { fetchFullVesksSaga } from '@/data/content/vesks/fullVesksSagas';
import {
  indexVesks,
  updateFeedVesk,
  updateVeskData as changeVesk,
} from '@/data/content/vesks/veskActions';
import { updateVeskData } from '@/data/content/vesks/veskApi';
import { searchPexels } from '@/data/uploads/media_files/searchPexels';
import { endStage, failStage, isLeft, isOnScreen } from './suggestionStage';

const { INACTIVE, SUCCESS, NOT_APPLICABLE } = EIntroMediaProcessingStatus;

/** On the final screen name and cover are in the creator's hands. */
function* isTooLate(run: IntroTrackingRun) {
  return isOnScreen(Routes.CreateVeskStack.FinalScreen) || (yield* isLeft(run));
}

export function* setNameAndCoverSuggestionsSaga(run: IntroTrackingRun): SagaGenerator<void> {
  const veskId = run.trackingMeta.veskId ?? 0;
  const start = Date.now();
  const [vesk] = yield* call(fetchFullVesksSaga, { payload: [veskId] });
  if (!vesk?.suggestions || (yield* isTooLate(run))) {
    const outcome = vesk ? 'skipping suggestions' : 'vesk not found';
    const event = `setNameAndCoverSuggestionsSaga: ${outcome}`;
    const record = { event, metrics: { veskRequestTs: Date.now() - start } };
    yield* endStage(run, 'veskNameSuggestion', INACTIVE, record);
    yield* endStage(run, 'coverSuggestion', INACTIVE, record);
    return;
  }
  yield* fork(setCoverKeywordSuggestionSaga, run, vesk.suggestions.cover_keyword);
  yield* fork(setNameSuggestionSaga, run, vesk);
}

/** The keyword is what the cover picker looks for first; it has to find something. */
function* setCoverKeywordSuggestionSaga(run: IntroTrackingRun, keyword = ''): SagaGenerator<void> {
  const event = 'setCoverKeywordSuggestionSaga';
  const end = (status: EIntroMediaProcessingStatus, outcome: string) =>
    endStage(run, 'coverSuggestion', status, { event: `${event}: ${outcome}`, data: { keyword } });
  try {
    const { photos } = keyword
      ? yield* call(searchPexels, keyword, { resultsPerPage: 1 })
      : { photos: [] };
    if (yield* isTooLate(run)) {
      yield* end(INACTIVE, 'skipping cover suggestion');
    } else if (photos.length === 0) {
      yield* end(NOT_APPLICABLE, 'no cover suggestion');
    } else {
      const props = { vesk_id: run.trackingMeta.veskId };
      yield* put(trackEvent({ event: 'apply_cover_suggestion', props }));
      yield* put(setCoverKeywordSuggestion(keyword));
      yield* end(SUCCESS, 'apply cover suggestion');
    }
  } catch (error) {
    yield* failStage(run, 'coverSuggestion', event, error);
  }
}

function* setNameSuggestionSaga(run: IntroTrackingRun, vesk: VeskRecord): SagaGenerator<void> {
  const event = 'setNameSuggestionSaga';
  const name = vesk.suggestions?.name;
  const isNamed =
    Boolean((yield* select(veskNameSelector)) || vesk.subject) &&
    !(yield* select(isNameSuggestionSelector));
  if (!name || isNamed) {
    const outcome = name ? 'skipping name suggestion' : 'no name suggestion';
    const record = { event: `${event}: ${outcome}` };
    yield* endStage(run, 'veskNameSuggestion', name ? INACTIVE : NOT_APPLICABLE, record);
    return;
  }
  yield* put(trackEvent({ event: 'apply_auto_naming', props: { vesk_id: vesk.id } }));
  yield* call(showName, vesk.id, name, true);
  const record = { event: `${event}: apply name suggestion`, data: { name } };
  yield* endStage(run, 'veskNameSuggestion', SUCCESS, record);
  yield* call(saveName, run, vesk, name);
}

const isRenaming = (action: Action) =>
  setVeskName.match(action) ||
  (changeVesk.match(action) && action.payload.changes?.subject !== undefined);

/** Tried again until the creator gives the vesk a name of their own. */
function* saveName(run: IntroTrackingRun, { id, subject }: VeskRecord, name: string) {
  const event = 'setNameSuggestionSaga';
  const errorContext = { processId: run.processId, data: { action: event } };
  const save = () => withRetry(() => updateVeskData(id, { subject: name }), { errorContext });
  try {
    const { saved } = yield* race({ saved: call(save), renamed: take(isRenaming) });
    if (saved) yield* put(indexVesks({ veskIds: [id] }));
  } catch (error) {
    yield* failStage(run, 'veskNameSuggestion', event, error);
    if (!(yield* isLeft(run))) yield* call(showName, id, subject, false);
  }
}

function* showName(veskId: number, name: string, isSuggestion: boolean) {
  yield* put(setVeskName(name));
  // The name takes the mark away.
  yield* put(setIsNameSuggestionApplied(isSuggestion));
  yield* put(updateFeedVesk({ veskId, vesk: { subject: name } }));
}
