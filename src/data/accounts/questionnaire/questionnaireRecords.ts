import type { TextKey } from '@/core/texts/textKey';

export const ONBOARDING_QUESTIONNAIRE_ID = 'onboarding';

export const EQuestionType = {
  TEXT_INPUT: 'TEXT_INPUT',
  BOOLEAN: 'BOOLEAN',
  SINGLE_SELECT: 'SINGLE_SELECT',
  MULTI_SELECT: 'MULTI_SELECT',
} as const;
export type EQuestionType = (typeof EQuestionType)[keyof typeof EQuestionType];

export const EQuestionAnswerType = {
  string: 'string',
  number: 'number',
  array: 'array',
  boolean: 'boolean',
} as const;
export type EQuestionAnswerType = (typeof EQuestionAnswerType)[keyof typeof EQuestionAnswerType];

/** Whose property in the customer records an answer fills. */
const EHubspotSyncObject = { user: 'user', company: 'company' } as const;
type EHubspotSyncObject = (typeof EHubspotSyncObject)[keyof typeof EHubspotSyncObject];

interface HubspotSync {
  hubspotSyncField?: string;
  hubspotSyncObject?: EHubspotSyncObject;
}

export interface QuestionnaireOption {
  id: string;
  /** Key of a text. */
  label: TextKey;
  /** Address of an SVG file: phones draw nothing else. */
  icon?: string;
  icon_selected?: string;
}

export interface QuestionnaireQuestion extends HubspotSync {
  id: string;
  type: EQuestionType;
  /** Keys of texts; the description is the smaller line above the title. */
  title: TextKey;
  description?: TextKey;
  options?: QuestionnaireOption[];
  canGoBack?: boolean;
  isSkippable?: boolean;
  /** A typed text may take the place of the options. */
  allowCustomValue?: boolean;
}

/** A file of questions; `id` names it. */
export interface QuestionnaireRecord {
  id: string;
  questions: QuestionnaireQuestion[];
}

export type AnswerValue = string | string[] | boolean;

export interface QuestionnaireAnswer extends HubspotSync {
  type: EQuestionAnswerType;
  value: AnswerValue;
}

/** By the question's id. */
export type QuestionnaireAnswers = Record<string, QuestionnaireAnswer>;

export interface UserQuestionnaireRecord {
  /** Missing until the first save has returned. */
  id?: number | string;
  questionnaireId: string;
  answers: QuestionnaireAnswers;
}
