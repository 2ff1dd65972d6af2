/** A file of questions; `id` names it. */
export interface QuestionnaireRecord {
  id: string;
  questions: Array<{
    id: string;
    options?: Array<{ id: string }>;
  }>;
}

export interface QuestionnaireAnswer {
  /** "string", "array" or "boolean". */
  type: string;
  value: string | string[] | boolean;
}

/** What a user answered, by the question's id. */
export interface UserQuestionnaireRecord {
  id?: number | string;
  questionnaireId: string;
  answers: Record<string, QuestionnaireAnswer>;
}

export const ONBOARDING_QUESTIONNAIRE_ID = 'onboarding';
