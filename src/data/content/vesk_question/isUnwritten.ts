import type { QuestionSuggestionState } from '@/data/content/open_vesk/createVeskState';
import type { VeskQuestionState } from './veskQuestionState';

/** Nothing in the question is the creator's own: it is empty, or still as the AI proposed it. */
export function isUnwritten(
  { text, answers }: Pick<VeskQuestionState, 'text' | 'answers'>,
  suggestions: QuestionSuggestionState | null,
): boolean {
  const proposed = Object.values(suggestions ?? {}).filter(Boolean);
  const proposedAnswers = proposed.flatMap(suggestion => suggestion.answers ?? []);
  return (
    (!text || proposed.some(({ question }) => question === text)) &&
    answers.every(answer => !answer.text || proposedAnswers.some(each => each.text === answer.text))
  );
}
