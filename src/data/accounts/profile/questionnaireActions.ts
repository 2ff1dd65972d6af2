import { createAction } from '@reduxjs/toolkit';

/** Null: those of the signed-in user are not loaded yet. */
export const setUserQuestionnaires = createAction<object[] | null>(
  'questionnaire/setUserQuestionnaires',
);
export const loadUserQuestionnaires = createAction('questionnaire/loadUserQuestionnaires');
export const launchOnboardingQuestionnaire = createAction(
  'questionnaire/launchOnboardingQuestionnaire',
);
