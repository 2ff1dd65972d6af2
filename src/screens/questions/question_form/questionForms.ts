import type { QuestionSuggestionState } from '@/data/content/open_vesk/createVeskState';
import { EQuestionType } from '@/data/content/records/veskRecords';
import { colors } from '@/ui/theme/theme';

export interface QuestionFormSettings {
  /** Of the card and the answers: it tells the types apart. */
  color: string;
  /** Design height that the empty card has at least. */
  height: number;
  placeholder: string;
  suggestion: keyof QuestionSuggestionState;
  /** In characters. */
  leastText: number;
  /** None for a question that learners answer in their own words. */
  mostAnswers: number;
  hasCorrectAnswer: boolean;
  /** Names in tracked events. */
  trackedAs: string;
  mediaFrom: string;
  pickerFrom: string;
}

export const LEAST_ANSWERS = 2;

/** What the three question types have of their own. */
export const questionForms: Record<EQuestionType, QuestionFormSettings> = {
  [EQuestionType.MULTI_CHOICE]: {
    color: colors.blueSticky,
    height: 158,
    placeholder: 'createVeskStack.typeYourQuestionScreen.multipleQplaceholder',
    suggestion: 'multiChoice',
    leastText: 5,
    mostAnswers: 5,
    hasCorrectAnswer: true,
    trackedAs: 'MultiChoice',
    mediaFrom: 'MultiChoiceQuestion',
    pickerFrom: 'AddMultiChoiceQuestion',
  },
  [EQuestionType.OPEN_ENDED]: {
    color: colors.orangeSticky,
    height: 288,
    placeholder: 'createVeskStack.typeYourQuestionScreen.openQplaceholder',
    suggestion: 'open',
    leastText: 5,
    mostAnswers: 0,
    hasCorrectAnswer: false,
    trackedAs: 'OpenEnded',
    mediaFrom: 'OpenQuestion',
    pickerFrom: 'AddOpenEndedQuestion',
  },
  [EQuestionType.SURVEY]: {
    color: colors.turqSticky,
    height: 160,
    placeholder: 'createVeskStack.typeYourQuestionScreen.surveyplaceholder',
    suggestion: 'survey',
    leastText: 8,
    mostAnswers: 8,
    hasCorrectAnswer: false,
    trackedAs: 'Survey',
    mediaFrom: 'survey',
    pickerFrom: 'AddSurveyQuestion',
  },
};
