import { call, put, select, type SagaGenerator } from 'typed-redux-saga';
import { trackEvent } from '@/core/activity/appActivitySlice';
import type { UnsavedPart } from '@/core/unsaved_work/unsavedWork';
import { sectionOf } from '@/data/content/records/sectionOf';
import { ESectionType, type SummaryCard } from '@/data/content/records/veskRecords';
import { isChangedOnBoth, mergeItems } from '@/data/content/saving/mergeChanges';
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
import { formatSummarySection } from './formatSummaryCardsToServer';
import { veskSummaryCardsSelector } from './veskSummarySelectors';
import { clearState, type SavedCards, setCreatedSummary, summarySaved } from './veskSummarySlice';

export function* editVeskSummarySaga(
  veskId: number,
  cards: SummaryCard[],
  loaded?: SummaryCard[] | null,
): SagaGenerator<SavedCards> {
  const { merged: sent, overwritten } = yield* call(withOthersCards, veskId, cards, loaded);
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

function* withOthersCards(
  veskId: number,
  cards: SummaryCard[],
  loaded?: SummaryCard[] | null,
): SagaGenerator<{ merged: SummaryCard[]; overwritten: UnsavedPart[] }> {
  const now = loaded ? (yield* call(veskApi.fetchVesk, veskId)).data : null;
  const section = sectionOf(now, ESectionType.SUMMARY);
  if (!loaded || !section) return { merged: cards, overwritten: [] };
  const stored = section.summary_cards;
  const isOverwriting = cards.some(card => {
    const [before, now] = [loaded, stored].map(list => list.find(({ id }) => id === card.id));
    return before && now && isChangedOnBoth(before, now, card);
  });
  return {
    merged: mergeItems(loaded, stored, cards),
    overwritten: isOverwriting ? ['summary'] : [],
  };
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
