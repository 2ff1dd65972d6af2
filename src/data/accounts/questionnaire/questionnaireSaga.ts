import type { Action } from '@reduxjs/toolkit';
import { call, fork, put, race, select, take, takeLatest, takeLeading } from 'typed-redux-saga';
import { logout } from '@/data/accounts/auth/authSlice';
import {
  launchOnboardingQuestionnaire,
  loadUserQuestionnaires,
} from '@/data/accounts/questionnaire/questionnaireSlice';
import { untilSignOut } from '@/data/accounts/session/signInAttempt';
import { unfinishedStep } from '@/data/accounts/session/unfinishedStep';
import {
  displayAppModal,
  EAppModalStackItemType,
  removeFromStack,
} from '@/core/app_modals/appModalsSlice';
import { reported } from '@/core/workflows/reported';
import { loadUserQuestionnairesSaga, saveAnswersSaga } from './saveAnswersSaga';
import { getOnboardingQuestionnaire } from './questionnaireApi';
import { ONBOARDING_QUESTIONNAIRE_ID } from './questionnaireRecords';
import {
  isOnboardingDueSelector,
  loadOnboardingQuestionnaire,
  onboardingQuestionnaireMissing,
  onboardingQuestionnaireQueued,
  onboardingResumed,
  questionnaireSelector,
  setQuestionnaire,
} from './questionnaireSlice';

const questions = unfinishedStep('onboarding-questions');

export function* questionnaireSaga() {
  yield* takeLeading(
    loadOnboardingQuestionnaire,
    reported('loadOnboardingQuestionnaireSaga', loadOnboardingQuestionnaireSaga),
  );
  yield* takeLatest(
    loadUserQuestionnaires,
    untilSignOut('loadUserQuestionnairesSaga', loadUserQuestionnairesSaga),
  );
  yield* takeLeading(
    [launchOnboardingQuestionnaire, onboardingResumed],
    reported('launchOnboardingQuestionnaireSaga', launchOnboardingQuestionnaireSaga),
  );
  yield* fork(saveAnswersSaga);
  // The sign-in asked before this workflow was there. With both at hand the explore tabs don't jump.
  yield* put(loadUserQuestionnaires());
  yield* put(loadOnboardingQuestionnaire());
  if (yield* select(isOnboardingDueSelector)) yield* put(launchOnboardingQuestionnaire());
  yield* questions.watch(onboardingResumed());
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
  yield* fork(reported('keepOnboardingSaga', questions.begin));
  const isClosed = (action: Action) =>
    removeFromStack.match(action) && action.payload === payload.modalId;
  const { signedOut } = yield* race({ closed: take(isClosed), signedOut: take(logout) });
  // An unanswered one must not wait for whoever signs in next.
  if (signedOut) yield* put(removeFromStack(payload.modalId));
  else yield* call(questions.end);
}
