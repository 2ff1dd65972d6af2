import { call, put, select, take } from 'typed-redux-saga';
import { isInvitedSelector } from '@/core/activity/appActivitySelectors';
import { withRetry } from '@/core/http/withRetry';
import { i18n } from '@/core/texts/i18n';
import { userSelector } from '@/data/accounts/auth/authSelectors';
import { isAuthDataMissingSelector } from '@/data/accounts/auth_form/authFormSelectors';
import { setIsAuthDataMissing } from '@/data/accounts/auth_form/authFormSlice';
import { getInOrganization } from '@/data/accounts/organizations/organizationSlice';
import { createOrganizationRequest } from './organizationsApi';

/**
 * After a sign-up: who brought no access code gets an organization of their own, so that the first
 * vesk can be made at once.
 */
export function* ownOrganizationSaga() {
  if (yield* select(isInvitedSelector)) return;
  // Its form still asks for the name.
  while (yield* select(isAuthDataMissingSelector)) yield* take(setIsAuthDataMissing);
  const user = yield* select(userSelector);
  if (!user || user.organizations.length > 0) return;
  const name = user.first_name
    ? i18n.t('appSettingsStack.workspaceModal.ownName', { name: user.first_name })
    : i18n.t('appSettingsStack.workspaceModal.ownNameless');
  const { id } = yield* call(() =>
    withRetry(() => createOrganizationRequest(name), { maxAttempts: 3 }),
  );
  yield* put(getInOrganization({ organizationId: id }));
}
