import { expect, jest, test } from '@jest/globals';
import { setExternalAction } from '@/core/activity/appActivitySlice';
import {
  displayAppModal,
  EAppModalStackItemType,
  removeFromStack,
} from '@/core/app_modals/appModalsSlice';
import { i18n } from '@/core/texts/i18n';
import { activeOrganizationSelector } from '@/data/accounts/auth/authSelectors';
import { initAuthRequest, logout } from '@/data/accounts/auth/authSlice';
import { joinOrganization } from '@/data/accounts/organizations/joinOrganization';
import {
  joinDeeplinkSelector,
  organizationCodeSelector,
} from '@/data/accounts/organizations/organizationSelectors';
import {
  getCreators,
  leaveUserOrganization,
  switchOrganization,
  updateUserOrganizationName,
} from '@/data/accounts/organizations/organizationSlice';
import { launchOnboardingQuestionnaire } from '@/data/accounts/questionnaire/questionnaireSlice';
import { authSagaWatcher } from '@/data/accounts/session/authSagaWatcher';
import { tokenStorage } from '@/platform/secure_token/tokenStorage';
import { deviceStorage } from '@/platform/storage/deviceStorage';
import { until, withTestApp } from '@/test/startTestApp';
import { toasts } from '@/ui/toasts/toastList';
import { signInAs } from '../../../backend/accounts/sessions';
import { canMakeOwnOrganization } from './makeOwnOrganization';
import { organizationSaga } from './organizationSaga';

jest.mock('@/ui/toasts/showToast', () => ({ showToast: jest.fn() }));

const ANA = 101;
const BEN = 102;
const RUFUS = 109;

const on = withTestApp(authSagaWatcher, organizationSaga);

async function signIn(user: number) {
  await tokenStorage.write(signInAs(user, on.backend.store));
  on.app.dispatch(initAuthRequest());
  await until(() => on.app.getState().auth.isAuthenticated && !on.app.getState().org.isLoading);
}
const org = () => on.app.getState().org;
const active = () => activeOrganizationSelector(on.app.getState());
const membershipIn = (user: number, organization: number) =>
  on.backend.store.users.get(user)?.memberships.find(each => each.organization === organization);
const organizationOfAna = (id: number) =>
  on.app.getState().auth.user!.organizations.find(each => each.id === id)!;

test("a switch takes the old organization's code and link away at once", async () => {
  await signIn(ANA);
  await until(() => joinDeeplinkSelector(on.app.getState())?.includes('code=QUILL7'));
  on.app.dispatch(switchOrganization({ organization: organizationOfAna(14) }));
  expect(active().id).toBe(14);
  expect([organizationCodeSelector(on.app.getState()), org().joinDeeplink]).toEqual([null, null]);
  await until(() => membershipIn(ANA, 14)?.is_default);
  await until(() => joinDeeplinkSelector(on.app.getState())?.includes('code=KESHET4'));
});

test('a code that arrives after a switch is not taken for the new organization', async () => {
  on.backend.rules.add({ path: '/api/organization_code/', times: 1, delayMs: 60 });
  await signIn(ANA);
  await until(() => org().isOrgCodeLoading);
  on.backend.store.codes.remove('KESHET4');
  on.app.dispatch(switchOrganization({ organization: organizationOfAna(14) }));
  await until(() => on.requests('/api/organization_code/').length === 2);
  await on.quiet();
  expect(org()).toMatchObject({ code: [], joinDeeplink: null, isOrgCodeLoading: false });
});

test('who joins by code works there, with its code, and stays there', async () => {
  await signIn(RUFUS);
  expect(active()).toEqual({});
  await joinOrganization('QUILL7');
  await until(() => active().id === 12);
  await until(() => membershipIn(RUFUS, 12)?.is_default);
  await until(() => organizationCodeSelector(on.app.getState())?.[0]);
  await expect(joinOrganization('WRONG')).rejects.toThrow();
  expect(active().id).toBe(12);
});

test('who joins during the questions after a sign-up is welcomed after them', async () => {
  await signIn(RUFUS);
  toasts.set([]);
  const { payload } = on.app.dispatch(
    displayAppModal({ type: EAppModalStackItemType.ONBOARDING_QUESTIONNAIRE }),
  );
  await joinOrganization('QUILL7');
  await until(() => membershipIn(RUFUS, 12)?.is_default);
  expect(toasts.get()).toEqual([]);
  on.app.dispatch(removeFromStack(payload.modalId));
  expect(toasts.get()).toHaveLength(1);
});

test('a newcomer without an access code starts in an organization of their own', async () => {
  await signIn(RUFUS);
  on.app.dispatch(setExternalAction({ action: 'joinOrganization', code: 'QUILL7' }));
  on.app.dispatch(launchOnboardingQuestionnaire());
  expect(on.backend.store.users.get(RUFUS)?.memberships).toEqual([]);

  jest.spyOn(i18n, 't').mockReturnValue("Rufus's organization");
  on.app.dispatch(setExternalAction(null));
  on.backend.rules.add({ path: '/api/organizations/', times: 1, status: 500 });
  on.app.dispatch(launchOnboardingQuestionnaire());
  await until(() => active().is_creator && organizationCodeSelector(on.app.getState())?.[0]);
  expect(active()).toMatchObject({ is_owner: true, is_default: true });
  expect(on.backend.store.users.get(RUFUS)?.memberships).toHaveLength(1);
});

test('where the service makes no organizations a newcomer is told whom to ask, once', async () => {
  on.backend.rules.add({ path: '/api/organizations/', status: 404 });
  jest.spyOn(i18n, 't').mockReturnValue("Rufus's organization");
  await signIn(RUFUS);
  expect(await canMakeOwnOrganization()).toBe(true);
  on.app.dispatch(launchOnboardingQuestionnaire());
  await until(() => on.sent('POST', /organizations/)[0]?.status);
  await on.quiet();
  expect(await canMakeOwnOrganization()).toBe(false);
  on.restart();
  await signIn(RUFUS);
  await on.quiet();
  expect(on.sent('POST', /organizations/)).toHaveLength(1);
  await deviceStorage.removeItem('own-organizations-missing');
});

test('a reload during the sign-up leaves no newcomer without an organization', async () => {
  await deviceStorage.setItem('own-organization', String(RUFUS));
  await signIn(RUFUS);
  await until(() => active().is_owner);
  expect(on.backend.store.users.get(RUFUS)?.memberships).toHaveLength(1);
});

test('leaving the active organization leads to another one, never back', async () => {
  await signIn(ANA);
  on.app.dispatch(leaveUserOrganization({ id: active().user_organization_id! }));
  await until(() => active().id === 14);
  await until(() => membershipIn(ANA, 14)?.is_default);
  on.app.dispatch(leaveUserOrganization({ id: active().user_organization_id! }));
  await until(() => org().leave.isSuccess || active().id === undefined);
  expect(active()).toEqual({});
});

test('a new name shows at once; a refusal is told and changes nothing', async () => {
  await signIn(ANA);
  on.app.dispatch(updateUserOrganizationName({ id: 12, name: 'Quillfern' }));
  await until(() => active().name === 'Quillfern');
  on.app.dispatch(updateUserOrganizationName({ id: 14, name: 'Mine' }));
  await until(() => org().rename.error);
  expect(org().rename.error).toBe('Only its owner can rename an organization.');
  on.app.dispatch(updateUserOrganizationName({ id: 99, name: 'Mine' }));
  expect(org().rename.error).toBe('Organization not found');
});

test('creators are listed, and gone for the next user', async () => {
  await signIn(BEN);
  on.app.dispatch(getCreators());
  await until(() => org().creators.length);
  expect(org().creators.map(({ first_name }) => first_name)).toContain('Ana');
  expect(organizationCodeSelector(on.app.getState())).toBeNull();
  on.app.dispatch(logout());
  expect(org().creators).toEqual([]);
});
