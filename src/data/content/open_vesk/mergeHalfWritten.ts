import type { SummaryCard } from '@/data/content/records/veskRecords';
import { mergeQuestions } from '@/data/content/question/mergeQuestions';
import type { VeskQuestionState } from '@/data/content/question/veskQuestionState';
import type { KeptSave } from '@/data/content/saving/keptSaves';
import { tellOverwritten } from '@/data/content/saving/tellOverwritten';
import { mergeCards } from '@/data/content/summary/mergeCards';
import { formatVeskFromServer } from '@/data/content/vesks/formatVeskFromServer';
import type { SelectedVesk } from '@/data/content/vesks/veskSlice';

/** What the editors hold of a vesk. */
export interface EditorSections {
  questionState: VeskQuestionState;
  summaryCardsState: SummaryCard[];
}

type HalfWritten = Pick<KeptSave<EditorSections>, 'name' | 'base' | 'typed'>;

/**
 * What is half written, as changes of what the server has by now: its editor goes on from there, and the next save
 * knows no older version.
 */
export function mergeHalfWritten<Save extends HalfWritten>(save: Save, vesk: SelectedVesk): Save {
  const { name, base, typed } = save;
  if (!base) return save;
  const now = formatVeskFromServer(vesk);
  const question =
    base.questionState &&
    typed.questionState &&
    mergeQuestions(base.questionState, now.questionState, typed.questionState);
  const cards =
    typed.summaryCardsState &&
    mergeCards(base.summaryCardsState, now.summaryCardsState, typed.summaryCardsState);
  tellOverwritten(name, [...(question?.overwritten ?? []), ...(cards?.overwritten ?? [])]);
  return {
    ...save,
    base: now,
    typed: {
      ...typed,
      ...(question && { questionState: question.merged }),
      ...(cards && { summaryCardsState: cards.merged }),
    },
  };
}
