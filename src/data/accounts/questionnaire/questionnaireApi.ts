import { VESKS_UI_BUCKET } from '@/core/services/appServices';
import { plainApi } from '@/core/http/plainApi';
import { VesksApi } from '@/core/http/vesksApi';
import type { QuestionnaireRecord, UserQuestionnaireRecord } from './questionnaireRecords';

const RECORDS = '/user_questionnaire/';

interface Wrapped {
  userQuestionnaire: UserQuestionnaireRecord;
}

export async function getOnboardingQuestionnaire() {
  const { data } = await plainApi.get<QuestionnaireRecord>(
    `${VESKS_UI_BUCKET}/questionnaires/onboarding.json`,
  );
  return data;
}

export async function getUserQuestionnaires() {
  const { data } = await VesksApi.get<{ results: Wrapped[] }>(RECORDS);
  return data.results.map(({ userQuestionnaire }) => userQuestionnaire);
}

export async function createUserQuestionnaire(userQuestionnaire: UserQuestionnaireRecord) {
  const { data } = await VesksApi.post<Wrapped>(RECORDS, { userQuestionnaire });
  return data.userQuestionnaire;
}

/** The record's id travels in the body. */
export async function updateUserQuestionnaire(userQuestionnaire: UserQuestionnaireRecord) {
  const { data } = await VesksApi.patch<Wrapped>(RECORDS, { userQuestionnaire });
  return data.userQuestionnaire;
}
