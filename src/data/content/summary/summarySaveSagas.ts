import { call, put, select, type SagaGenerator } from 'typed-redux-saga';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { sectionOf, ESectionType, type SummaryCard } from '@/data/content/records/veskRecords';
import { tellOverwritten } from '@/data/content/saving/tellOverwritten';
import {
  indexVesks,
  updateVeskSection,
  veskSectionDeleted,
} from '@/data/content/vesks/veskActions';
import * as veskApi from '@/data/content/vesks/veskApi';
import {
  isSelectedVeskSelector,
  selectedVeskSelector,
  storedVeskSelector,
} from '@/data/content/vesks/veskSelectors';
import { mergeCards } from './mergeCards';
import { veskSummaryCardsSelector } from './veskSummarySelectors';
import { clearState, type SavedCards, setCreatedSummary, summarySaved } from './veskSummarySlice';
import { removeFrontendIds } from '@/data/content/question/frontendIds';

export function* editVeskSummarySaga(
  veskId: number,
  cards: SummaryCard[],
  loaded?: SummaryCard[] | null,
): SagaGenerator<SavedCards> {
  const now = loaded ? (yield* call(veskApi.fetchVesk, veskId)).data : null;
  const stored = sectionOf(now, ESectionType.SUMMARY)?.summary_cards;
  const { merged: sent, overwritten } = mergeCards(loaded, stored, cards);
  const body = formatSummarySection(sent);
  const { data: section } = yield* call(veskApi.editVeskSummary, veskId, body);
  yield* call(tellOverwritten, (yield* select(storedVeskSelector(veskId)))?.subject, overwritten);
  yield* put(indexVesks({ veskIds: [veskId] }));
  yield* put(trackEvent({ event: 'save_summary_section', props: { vesk_id: veskId } }));
  const saved = { sent, stored: section.summary_cards };
  const shownBefore = sectionOf(yield* select(selectedVeskSelector), ESectionType.SUMMARY);
  yield* put(updateVeskSection({ veskId, section }));
  if (yield* select(isSelectedVeskSelector(veskId))) {
    yield* put(summarySaved({ ...saved, shown: cards, loaded: shownBefore?.summary_cards }));
  }
  return saved;
}

export function* deleteVeskSummarySaga(veskId: number): SagaGenerator<void> {
  yield* call(veskApi.deleteVeskSummary, veskId);
  yield* put(indexVesks({ veskIds: [veskId] }));
  yield* put(trackEvent({ event: 'delete_summary_section', props: { vesk_id: veskId } }));
  yield* put(veskSectionDeleted({ veskId, type: ESectionType.SUMMARY }));
  if (!(yield* select(isSelectedVeskSelector(veskId)))) return;
  // Cards without a server's id are new ones, written since.
  const areStillShown = (yield* select(veskSummaryCardsSelector)).some(({ id = -1 }) => id > 0);
  yield* put(areStillShown ? clearState() : setCreatedSummary(false));
}

const formatSummaryCardsToServer = (cards: SummaryCard[]) => removeFrontendIds(cards);

const formatSummarySection = (cards: SummaryCard[]) => ({
  type: ESectionType.SUMMARY,
  summary_cards: formatSummaryCardsToServer(cards),
  media: null,
});
