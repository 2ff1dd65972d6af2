import type { VeskSection } from '@/data/content/records/veskRecords';
import { takeOverIds } from './frontendIds';
import type { VeskQuestionState } from './veskQuestionState';

/** A question as it was sent, and the section that the server made of it. */
export interface SavedQuestion {
  sent: VeskQuestionState;
  section: VeskSection;
}

/** A later version of a saved question: with these ids it changes that one and adds none. */
export function withStoredIds(
  question: VeskQuestionState,
  { sent, section }: SavedQuestion,
): VeskQuestionState {
  const [stored] = section.questions;
  return {
    ...question,
    id: stored?.id,
    correct_choice_id: stored?.correct_choice_id,
    answers: takeOverIds(question.answers, sent.answers, stored?.choices ?? []),
    isCreated: true,
    isEdit: true,
  };
}
