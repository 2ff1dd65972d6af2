import { expect, jest, test } from '@jest/globals';
import { initAuthRequest, logout, refreshUserSuccess } from '@/data/accounts/auth/authSlice';
import { launchOnboardingQuestionnaire } from '@/data/accounts/questionnaire/questionnaireSlice';
import { authSagaWatcher } from '@/data/accounts/session/authSagaWatcher';
import { tokenStorage } from '@/platform/secure_token/tokenStorage';
import { until, withTestApp } from '@/test/startTestApp';
import { signInAs } from '../../../../backend/accounts/sessions';
import { questionnaireSaga } from './questionnaireSaga';
import {
  saveUserQuestionnaire,
  setUserQuestionnaire,
  userQuestionnaireByQuestionnaireIdSelector,
} from './questionnaireSlice';

jest.mock('@/ui/toasts/showToast', () => ({ showToast: jest.fn() }));

const PATH = '/api/user_questionnaire/';
const ANA = 101;
const BEN = 102;
const on = withTestApp(authSagaWatcher, questionnaireSaga);

async function signIn(user: number) {
  await tokenStorage.write(signInAs(user, on.backend.store));
  on.dispatch(initAuthRequest());
  await until(() => on.state().auth.isAuthenticated);
}
const record = () => userQuestionnaireByQuestionnaireIdSelector('onboarding')(on.state());
const stored = (user: number) =>
  on.backend.store.questionnaires.all().filter(each => each.user === user);

function answer(question: string, value: string) {
  const answers = { ...record()?.answers, [question]: { type: 'string', value } as const };
  on.dispatch(setUserQuestionnaire({ questionnaireId: 'onboarding', ...record(), answers }));
  on.dispatch(saveUserQuestionnaire('onboarding'));
}

test('an answer given while the record is being made changes that record', async () => {
  await signIn(BEN);
  await until(() => on.state().questionnaire.areUserQuestionnairesLoaded);
  on.backend.rules.add({ method: 'POST', path: PATH, delayMs: 300 });
  answer('industry', 'retail');
  answer('size', 'small');
  await until(() => on.sent('POST', /user_questionnaire/).length);
  answer('industry', 'education');
  on.dispatch(refreshUserSuccess({ user: on.state().auth.user!, isSignup: false }));
  await until(() => typeof on.sent('PATCH', /user_questionnaire/)[0]?.ms === 'number');
  expect(on.sent('POST', /user_questionnaire/)).toHaveLength(1);
  expect(stored(BEN)).toMatchObject([
    { answers: { industry: { value: 'education' }, size: { value: 'small' } } },
  ]);
  expect(record()?.answers.industry?.value).toBe('education');
});

test('answers given before the stored ones arrive are added to them', async () => {
  on.backend.rules.add({ path: PATH, method: 'GET', delayMs: 200 });
  await signIn(ANA);
  answer('industry', 'education');
  await until(() => typeof on.sent('PATCH', /user_questionnaire/)[0]?.ms === 'number');
  expect(stored(ANA)).toMatchObject([
    { answers: { industry: { value: 'education' }, use_cases: { type: 'array' } } },
  ]);
});

test('unanswered questions do not wait for the next user', async () => {
  await signIn(BEN);
  on.dispatch(launchOnboardingQuestionnaire());
  expect(on.state().appModals.modalStack).toHaveLength(1);
  on.dispatch(logout());
  expect(on.state().appModals.modalStack).toEqual([]);
});
