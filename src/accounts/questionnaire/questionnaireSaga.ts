/*
 * Fills the store with the onboarding questionnaire and the user's own ones. The two listeners are
 * registered before the load actions are put, since a put reaches only listeners that already wait
 * for it. Each worker looks in the store first and asks the server only when nothing is there.
 */
import { call, put, select, takeLatest, takeLeading } from 'typed-redux-saga';
import {
  loadUserQuestionnaires,
  setUserQuestionnaires,
} from '@/accounts/profile/questionnaireActions';
import { untilSignOut } from '@/accounts/session/signInAttempt';
import { reported } from '@/app/core/workflows/reported';
import { getOnboardingQuestionnaire, getUserQuestionnaires } from './questionnaireApi';
import { ONBOARDING_QUESTIONNAIRE_ID } from './questionnaireRecords';
import {
  loadOnboardingQuestionnaire,
  questionnaireSelector,
  setQuestionnaire,
  userQuestionnairesSelector,
} from './questionnaireSlice';

export function* questionnaireSaga() {
  yield* takeLeading(
    loadOnboardingQuestionnaire,
    reported('loadOnboardingQuestionnaireSaga', loadOnboardingQuestionnaireSaga),
  );
  // A newer request cancels the run under way, while takeLeading above ignores requests until its
  // worker is done.
  yield* takeLatest(
    loadUserQuestionnaires,
    untilSignOut(reported('loadUserQuestionnairesSaga', loadUserQuestionnairesSaga)),
  );
  // The sign-in asked before this workflow was there. With both at hand the explore tabs don't jump.
  yield* put(loadUserQuestionnaires());
  yield* put(loadOnboardingQuestionnaire());
}

function* loadOnboardingQuestionnaireSaga() {
  if (yield* select(questionnaireSelector(ONBOARDING_QUESTIONNAIRE_ID))) return;
  yield* put(setQuestionnaire(yield* call(getOnboardingQuestionnaire)));
}

function* loadUserQuestionnairesSaga() {
  // Only null leads to a request: an empty list is truthy and counts as loaded.
  if (yield* select(userQuestionnairesSelector)) return;
  yield* put(setUserQuestionnaires(yield* call(getUserQuestionnaires)));
}
