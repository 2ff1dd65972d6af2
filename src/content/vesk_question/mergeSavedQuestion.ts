import type { VeskSection } from '@/content/records/veskRecords';
import { formatQuestionFromServer } from '@/content/vesks/formatVeskFromServer';
import type { VeskQuestionState } from './veskQuestionState';

/**
 * The question as the server now has it. What was changed since it was sent stays; it only takes over
 * the server's ids, so that the next save changes the stored question and adds none.
 */
export function mergeSavedQuestion(
  shown: VeskQuestionState,
  sent: VeskQuestionState,
  section: VeskSection,
): VeskQuestionState {
  const saved = { ...formatQuestionFromServer(section), isQuiz: shown.isQuiz };
  if (shown === sent) return saved;
  const storedIds = new Map(sent.answers.map(({ id }, index) => [id, saved.answers[index]?.id]));
  return {
    ...shown,
    id: saved.id,
    correct_choice_id: saved.correct_choice_id,
    answers: shown.answers.map(answer => ({
      ...answer,
      id: storedIds.get(answer.id) ?? answer.id,
    })),
    isCreated: true,
    isEdit: true,
  };
}
