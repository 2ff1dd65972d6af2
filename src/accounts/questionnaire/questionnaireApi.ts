import { VESKS_UI_BUCKET } from '@/app/core/services/appServices';
import { plainApi } from '@/app/core/http/plainApi';
import { VesksApi } from '@/app/core/http/vesksApi';
import type { QuestionnaireRecord, UserQuestionnaireRecord } from './questionnaireRecords';

export async function getOnboardingQuestionnaire() {
  const { data } = await plainApi.get<QuestionnaireRecord>(
    `${VESKS_UI_BUCKET}/questionnaires/onboarding.json`,
  );
  return data;
}

export async function getUserQuestionnaires() {
  const { data } = await VesksApi.get<{
    results: Array<{ userQuestionnaire: UserQuestionnaireRecord }>;
  }>('/user_questionnaire/');
  return data.results.map(({ userQuestionnaire }) => userQuestionnaire);
}
