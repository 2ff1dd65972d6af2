import {
  EQuestionAnswerType,
  EQuestionType,
} from '@/data/accounts/questionnaire/questionnaireRecords';
import type { QuestionProps } from './questionProps';
import { SelectQuestion } from './SelectQuestion';

const NO = '0';
const YES = '1';
const options = [
  { id: NO, label: 'common.no' },
  { id: YES, label: 'common.yes' },
];

/** Yes or no, as a choice of two. */
export function BooleanQuestion({ question, answer, onQuestionAnswer, ...props }: QuestionProps) {
  const isAnswered = typeof answer?.value === 'boolean';
  return (
    <SelectQuestion
      {...props}
      question={{ ...question, type: EQuestionType.SINGLE_SELECT, options }}
      answer={
        isAnswered
          ? { type: EQuestionAnswerType.string, value: answer.value ? YES : NO }
          : undefined
      }
      onQuestionAnswer={value =>
        onQuestionAnswer(String(value).startsWith(YES), EQuestionAnswerType.boolean)
      }
    />
  );
}
