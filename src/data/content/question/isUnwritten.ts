import type { QuestionSuggestionState } from '@/data/content/open_vesk/createVeskState';
import type { QuestionSuggestion } from '@/data/content/records/veskRecords';
import type { VeskQuestionState } from './veskQuestionState';

/** All that the AI has proposed, questions and answers. */
export const getProposedTexts = (suggestions: QuestionSuggestionState | null): string[] =>
  Object.values<QuestionSuggestion | undefined>({ ...suggestions })
    .filter(suggestion => suggestion !== undefined)
    .flatMap(({ question, answers = [] }) => [question, ...answers.map(({ text }) => text)]);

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
