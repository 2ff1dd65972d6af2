/*
 * Changes or deletes the summary of a stored vesk. Indexing and the event follow as soon as the
 * server has answered, even if the local stores then don't take the result. The boolean answer
 * tells whether they did, and a failed request is thrown on to the caller.
 */
import { call, put, select, type SagaGenerator } from 'typed-redux-saga';
import { trackEvent } from '@/app/core/activity/appActivitySlice';
import { setVeskSummaryEdited } from '@/content/create_vesk/createVeskActions';
import { dropSection, storeSection } from '@/content/creation/storeSection';
import { ESectionType, type SummaryCard } from '@/content/records/veskRecords';
import { indexVesks } from '@/content/vesks/veskActions';
import * as veskApi from '@/content/vesks/veskApi';
import { formatSummarySection } from './formatSummaryCardsToServer';
import { veskSummaryCardsSelector } from './veskSummarySelectors';
import { clearState, setCreatedSummary, summarySaved } from './veskSummarySlice';

export function* editVeskSummarySaga(veskId: number, cards: SummaryCard[]): SagaGenerator<boolean> {
  const { data: section } = yield* call(
    veskApi.editVeskSummary,
    veskId,
    formatSummarySection(cards),
  );
  yield* put(indexVesks({ veskIds: [veskId] }));
  yield* put(trackEvent({ event: 'save_summary_section', props: { vesk_id: veskId } }));
  if (!(yield* call(storeSection, veskId, section))) return false;
  // The reducer pairs cards by position. If cards -1 and -2 were sent and come back as 7 and 8, a
  // card -2 edited since becomes 8.
  yield* put(summarySaved({ sent: cards, saved: section.summary_cards }));
  yield* put(setVeskSummaryEdited(true));
  return true;
}

export function* deleteVeskSummarySaga(veskId: number): SagaGenerator<boolean> {
  yield* call(veskApi.deleteVeskSummary, veskId);
  yield* put(indexVesks({ veskIds: [veskId] }));
  yield* put(trackEvent({ event: 'delete_summary_section', props: { vesk_id: veskId } }));
  if (!(yield* call(dropSection, veskId, ESectionType.SUMMARY))) return false;
  // Cards without a server's id are new ones, written since.
  const areStillShown = (yield* select(veskSummaryCardsSelector)).some(({ id = -1 }) => id > 0);
  // One card with a positive id, say 12, is enough to clear them all; cards -3 and -4 stay and
  // only lose the created mark.
  yield* put(areStillShown ? clearState() : setCreatedSummary(false));
  return true;
}
