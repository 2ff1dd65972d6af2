import type { ComponentType } from 'react';
import type { DataSet } from '../../../../types/data_set';
import type { TextKey } from '@/core/texts/textKey';
import type { QuestionSuggestionState } from '@/data/content/open_vesk/createVeskState';
import { EQuestionType } from '@/data/content/records/veskRecords';
import { MultiChoiceIcon, OpenEndedIcon, SurveyIcon } from '../type_chooser/questionTypeIcons';

export interface QuestionFormSettings {
  name: TextKey;
  description: TextKey;
  Icon: ComponentType;
  /** Of the button that chooses it. */
  dataSet: DataSet;
  /** Design height that the empty card has at least. */
  height: number;
  placeholder: TextKey;
  /** Of the AI. Without it there is none for this type. */
  suggestion?: keyof QuestionSuggestionState;
  /** None for a question that learners answer in their own words. */
  mostAnswers: number;
  hasSettings?: boolean;
  /** Names in tracked events. */
  trackedAs: string;
  mediaFrom: string;
  pickerFrom: string;
}

export const LEAST_ANSWERS = 2;

/** What each type of question has of its own, in the order in which they are offered. */
export const questionForms: Record<EQuestionType, QuestionFormSettings> = {
  [EQuestionType.MULTI_CHOICE]: {
    name: 'addQuestion.multiChoice',
    description: 'addQuestion.multiChoiceDescription',
    Icon: MultiChoiceIcon,
    dataSet: { cy: 'QuestionButtons-multichoice-btn' },
    height: 158,
    placeholder: 'createVeskStack.typeYourQuestionScreen.multipleQplaceholder',
    suggestion: 'multiChoice',
    mostAnswers: 5,
    trackedAs: 'MultiChoice',
    mediaFrom: 'MultiChoiceQuestion',
    pickerFrom: 'AddMultiChoiceQuestion',
  },
  [EQuestionType.OPEN_ENDED]: {
    name: 'addQuestion.openEnded',
    description: 'addQuestion.openEndedDescription',
    Icon: OpenEndedIcon,
    dataSet: { cy: 'QuestionButtons-open-ended-btn' },
    height: 288,
    placeholder: 'createVeskStack.typeYourQuestionScreen.openQplaceholder',
    suggestion: 'open',
    mostAnswers: 0,
    trackedAs: 'OpenEnded',
    mediaFrom: 'OpenQuestion',
    pickerFrom: 'AddOpenEndedQuestion',
  },
  [EQuestionType.SURVEY]: {
    name: 'addQuestion.survey',
    description: 'addQuestion.surveyDescription',
    Icon: SurveyIcon,
    dataSet: { cy: 'QuestionButtons-survey-btn' },
    height: 160,
    placeholder: 'createVeskStack.typeYourQuestionScreen.surveyplaceholder',
    suggestion: 'survey',
    mostAnswers: 8,
    hasSettings: true,
    trackedAs: 'Survey',
    mediaFrom: 'survey',
    pickerFrom: 'AddSurveyQuestion',
  },
};

export const questionTypes = Object.keys(questionForms) as EQuestionType[];
