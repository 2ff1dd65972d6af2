import type { PayloadAction } from '@reduxjs/toolkit';
import { call, fork, put, select, take } from 'typed-redux-saga';
import { modalStackSelector, removeFromStack } from '@/core/app_modals/appModalsSlice';
import { i18n } from '@/core/texts/i18n';
import { gtmSetUserProps } from '@/core/tracking/userIdentity';
import { activeOrganizationIdSelector, userSelector } from '@/data/accounts/auth/authSelectors';
import {
  refreshUser,
  refreshUserSuccess,
  switchActiveOrganization,
} from '@/data/accounts/auth/authSlice';
import { organizationCodeSelector } from '@/data/accounts/organizations/organizationSelectors';
import { fetchOrg, fetchOrgCode } from '@/data/accounts/organizations/organizationSlice';
import type { OrganizationRecord } from '@/data/accounts/userRecords';
import { loadNextPage } from '@/data/content/feed/feedSlice';
import { fetchHasVesks } from '@/data/content/vesks/veskActions';
import { toast } from '@/ui/toasts/toast';
import { updateUserDefaultOrganization } from './organizationsApi';

type Switch = PayloadAction<{ organization: OrganizationRecord; isSetDefault?: boolean }>;

export function* switchOrganizationSaga({ payload }: Switch) {
  const { organization, isSetDefault = true } = payload;
  const user = yield* select(userSelector);
  if (!user || !organization) return;
  gtmSetUserProps(user.id, {
    last_org_id: String(organization.id),
    last_org_name: organization.name,
  });
  yield* put(fetchOrg(organization.id));
  yield* put(switchActiveOrganization(organization.id));
  yield* put(loadNextPage({ withBaseFiltersAndSorting: true }));
  yield* put(fetchHasVesks());
  if (isSetDefault) {
    yield* call(updateUserDefaultOrganization, organization.user_organization_id);
  }
}

/** After the server has joined the user to the organization: it becomes active at once. */
export function* getInOrganizationSaga({
  payload: { organizationId },
}: PayloadAction<{ organizationId: number }>) {
  yield* put(fetchOrg(organizationId));
  yield* put(switchActiveOrganization(organizationId));
  yield* put(refreshUser());
  yield* put(loadNextPage({ withBaseFiltersAndSorting: true }));
  yield* put(fetchHasVesks());
  const membership = yield* waitForMembership(organizationId);
  // The user may have switched on.
  if ((yield* select(activeOrganizationIdSelector)) !== organizationId) return;
  // A link may have led here from another organization. Who has made this one knows it.
  if (!membership.is_owner) yield* fork(welcomeSaga, membership.name);
  // The details may have come while the user record did not know the organization yet.
  if (membership.is_creator && !(yield* select(organizationCodeSelector))) {
    yield* put(fetchOrgCode(organizationId));
  }
  yield* call(updateUserDefaultOrganization, membership.user_organization_id);
}

/** Over the questions after a sign-up it would cover the way past them. */
function* welcomeSaga(name: string) {
  while ((yield* select(modalStackSelector)).length > 0) yield* take(removeFromStack);
  toast(i18n.t('joinOrganizationScreen.joined', { name }));
}

function* waitForMembership(organizationId: number) {
  while (true) {
    const { payload } = yield* take(refreshUserSuccess);
    const membership = payload.user.organizations.find(({ id }) => id === organizationId);
    if (membership) return membership;
  }
}
