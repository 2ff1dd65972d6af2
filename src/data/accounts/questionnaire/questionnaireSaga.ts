import { call, fork, put, select, take, takeLatest, takeLeading } from 'typed-redux-saga';
import { logout } from '@/data/accounts/auth/authSlice';
import {
  launchOnboardingQuestionnaire,
  loadUserQuestionnaires,
} from '@/data/accounts/profile/questionnaireActions';
import { untilSignOut } from '@/data/accounts/session/signInAttempt';
import {
  displayAppModal,
  EAppModalStackItemType,
  removeFromStack,
} from '@/core/app_modals/appModalsSlice';
import { reported } from '@/core/workflows/reported';
import { loadUserQuestionnairesSaga } from './loadUserQuestionnairesSaga';
import { getOnboardingQuestionnaire } from './questionnaireApi';
import { ONBOARDING_QUESTIONNAIRE_ID } from './questionnaireRecords';
import {
  isOnboardingDueSelector,
  loadOnboardingQuestionnaire,
  onboardingQuestionnaireMissing,
  onboardingQuestionnaireQueued,
  questionnaireSelector,
  setQuestionnaire,
} from './questionnaireSlice';
import { saveAnswersSaga } from './saveAnswersSaga';

export function* questionnaireSaga() {
  yield* takeLeading(
    loadOnboardingQuestionnaire,
    reported('loadOnboardingQuestionnaireSaga', loadOnboardingQuestionnaireSaga),
  );
  yield* takeLatest(
    loadUserQuestionnaires,
    untilSignOut(reported('loadUserQuestionnairesSaga', loadUserQuestionnairesSaga)),
  );
  yield* takeLatest(
    launchOnboardingQuestionnaire,
    reported('launchOnboardingQuestionnaireSaga', launchOnboardingQuestionnaireSaga),
  );
  yield* fork(saveAnswersSaga);
  // The sign-in asked before this workflow was there. With both at hand the explore tabs don't jump.
  yield* put(loadUserQuestionnaires());
  yield* put(loadOnboardingQuestionnaire());
  if (yield* select(isOnboardingDueSelector)) yield* put(launchOnboardingQuestionnaire());
}

function* loadOnboardingQuestionnaireSaga() {
  if (yield* select(questionnaireSelector(ONBOARDING_QUESTIONNAIRE_ID))) return;
  try {
    const questionnaire = yield* call(getOnboardingQuestionnaire);
    yield* put(setQuestionnaire(questionnaire));
    if (questionnaire.id !== ONBOARDING_QUESTIONNAIRE_ID) {
      throw new Error('The file of the onboarding questions holds another questionnaire.');
    }
  } catch (error) {
    yield* put(onboardingQuestionnaireMissing());
    throw error;
  }
}

function* launchOnboardingQuestionnaireSaga() {
  yield* put(onboardingQuestionnaireQueued());
  yield* put(loadOnboardingQuestionnaire());
  const { payload } = yield* put(
    displayAppModal({ type: EAppModalStackItemType.ONBOARDING_QUESTIONNAIRE }),
  );
  // An unanswered one must not wait for whoever signs in next.
  yield* take(logout);
  yield* put(removeFromStack(payload.modalId));
}
