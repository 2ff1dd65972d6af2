import isEqual from 'fast-deep-equal';
import type { UnsavedPart } from '@/core/unsaved_work/unsavedWork';
import { editVeskQuestion, editVeskSummary } from '@/data/content/open_vesk/createVeskActions';
import type { CreateVeskState } from '@/data/content/open_vesk/createVeskState';
import {
  sectionOf,
  ESectionType,
  type SummaryCard,
  type VeskPart,
  hasChoices,
} from '@/data/content/records/veskRecords';
import { isUnwritten } from '@/data/content/question/isUnwritten';
import type { VeskQuestionState } from '@/data/content/question/veskQuestionState';
import {
  filterIfCardIsEmpty,
  proposeSummaryCards,
} from '@/data/content/summary/generateSummaryCard';
import type { VeskSummaryState } from '@/data/content/summary/veskSummarySlice';
import { formatQuestionFromServer } from '@/data/content/vesks/formatVeskFromServer';
import type { WrittenSections } from '@/data/content/vesks/veskActions';
import type { VeskState } from '@/data/content/vesks/veskSlice';
import type { EditorSections } from './mergeHalfWritten';
import {
  type KeptSavesRoot,
  savesOf,
  thingOf,
  typedSelector,
} from '@/data/content/saving/keptSaves';

export interface VeskRoot extends KeptSavesRoot {
  vesk: VeskState;
  createVesk: CreateVeskState;
  veskQuestion: VeskQuestionState;
  veskSummary: VeskSummaryState;
}

const written = ({ type, text, answers, media, isMultiChoice }: VeskQuestionState) => [
  type,
  text,
  // Those of another type wait for its return.
  hasChoices(type) && answers,
  media?.id,
  isMultiChoice,
];

/** Parts of a vesk that the server hasn't got yet. */
export type TypedSections = WrittenSections &
  Partial<Pick<CreateVeskState, 'introEnhancementsChanges'>>;

const openThing = ({ vesk: { selectedVesk, selectedVeskNumber } }: VeskRoot) =>
  thingOf('vesk', selectedVesk?.id, selectedVeskNumber);

/** What an action of this type saves of the open vesk, until the server has it. */
export const openVeskSaveSelector = (type?: string) => (state: VeskRoot) =>
  savesOf(openThing(state))(state).find(({ again }) => again.type === type);

/** What was saved of the open vesk, though the server hasn't got it yet: leaving loses none of it. */
const keptSectionsSelector = (state: VeskRoot) =>
  typedSelector<TypedSections>(openThing(state))(state);

/** What is on its way isn't among them, nor what the server has only failed to delete. */
export const refusedSectionsSelector = (state: VeskRoot): UnsavedPart[] =>
  savesOf(openThing(state))(state).flatMap(({ failure, isDeletion, parts }) =>
    failure && !isDeletion ? parts : [],
  );

/** The creator has written a question that isn't saved. */
const isQuestionUnsavedSelector = (state: VeskRoot) => {
  const { vesk, createVesk, veskQuestion } = state;
  if (veskQuestion.skipped || isUnwritten(veskQuestion, createVesk.questionSuggestion)) {
    return false;
  }
  const saved = {
    ...formatQuestionFromServer(sectionOf(vesk.selectedVesk, ESectionType.QUESTION)),
    ...keptSectionsSelector(state).questionState,
  };
  return !isEqual(written(veskQuestion), written(saved));
};

const withoutIds = (cards: SummaryCard[] | undefined) => cards?.map(card => ({ ...card, id: 0 }));

/** The same of the summary. Cards that the AI has filled in are nobody's until one is touched. */
const isSummaryUnsavedSelector = (state: VeskRoot) => {
  const { vesk, createVesk } = state;
  const cards = state.veskSummary.cards.filter(filterIfCardIsEmpty);
  const saved =
    keptSectionsSelector(state).summaryCardsState ??
    sectionOf(vesk.selectedVesk, ESectionType.SUMMARY)?.summary_cards;
  const proposed = createVesk.summarySuggestionCards ?? undefined;
  return (
    cards.length > 0 &&
    !isEqual(cards, saved?.filter(filterIfCardIsEmpty)) &&
    !isEqual(withoutIds(cards), withoutIds(proposed && proposeSummaryCards(proposed)))
  );
};

interface WrittenPart {
  part: UnsavedPart;
  field: keyof WrittenSections;
  /** What its editor holds. */
  stateOf: (state: VeskRoot) => unknown;
  isUnsaved: (state: VeskRoot) => boolean;
  save: typeof editVeskSummary;
}

/** What is typed of these is kept, saved, asked about and offered again alike. */
export const writtenParts = {
  question: {
    part: 'question',
    field: 'questionState',
    stateOf: state => state.veskQuestion,
    isUnsaved: isQuestionUnsavedSelector,
    save: editVeskQuestion,
  },
  summary: {
    part: 'summary',
    field: 'summaryCardsState',
    stateOf: state => state.veskSummary.cards,
    isUnsaved: isSummaryUnsavedSelector,
    save: editVeskSummary,
  },
} satisfies Record<Exclude<VeskPart, 'intro'>, WrittenPart>;

export const unsavedWrittenParts = (state: VeskRoot) =>
  Object.values(writtenParts).filter(({ isUnsaved }) => isUnsaved(state));

/** What the editors of the open vesk hold that isn't saved. */
export const writtenSectionsSelector = (state: VeskRoot): Partial<EditorSections> =>
  Object.fromEntries(
    unsavedWrittenParts(state).map(({ field, stateOf }) => [field, stateOf(state)]),
  );

/** Subtitles or another sound were chosen and not saved. */
export const areChoicesUnsavedSelector = (state: VeskRoot) => {
  const { introEnhancementsChanges: changes } = state.createVesk;
  const isAny = Object.keys(changes).length > 0;
  return isAny && !isEqual(changes, keptSectionsSelector(state).introEnhancementsChanges);
};

/** What would be lost of the open vesk if it were left now. */
export const unsavedVeskPartsSelector = (state: VeskRoot): UnsavedPart[] => {
  const { selectedVesk, deletedVesks } = state.vesk;
  if (selectedVesk?.id && deletedVesks[selectedVesk.id]) return [];
  return [
    ...unsavedWrittenParts(state).map(({ part }) => part),
    ...(areChoicesUnsavedSelector(state) ? (['enhancements'] as const) : []),
  ];
};
