import type {
  AnswerValue,
  EQuestionAnswerType,
  QuestionnaireAnswer,
  QuestionnaireQuestion,
} from '@/data/accounts/questionnaire/questionnaireRecords';

/** What each kind of question gets from the stepper. */
export interface QuestionProps {
  question: QuestionnaireQuestion;
  /** As stored. */
  answer?: QuestionnaireAnswer;
  isFinalQuestion: boolean;
  onQuestionAnswer: (value: AnswerValue, type: EQuestionAnswerType) => void;
}
