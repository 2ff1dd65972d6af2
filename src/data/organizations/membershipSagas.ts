import type { PayloadAction } from '@reduxjs/toolkit';
import type { AxiosError } from 'axios';
import { call, put, select } from 'typed-redux-saga';
import { logError } from '@/core/activity/appActivitySlice';
import { failureOf, failureText } from '@/core/errors/failureOf';
import { closeDrawerModal } from '@/core/home_state/menuStateSlice';
import { i18n } from '@/core/texts/i18n';
import { leaveForHome } from '@/core/unsaved_work/leaveForHome';
import { getUser } from '@/data/accounts/api/accountsApi';
import { activeOrganizationSelector, userSelector } from '@/data/accounts/auth/authSelectors';
import { refreshUserSuccess, switchActiveOrganization } from '@/data/accounts/auth/authSlice';
import { getDefaultOrganization } from '@/data/accounts/auth/defaultOrganization';
import {
  fetchOrgSuccess,
  hideLeaveUserOrganization,
  hideUpdateUserOrganizationNameForm,
  leaveUserOrganizationFailure,
  leaveUserOrganizationStart,
  leaveUserOrganizationSuccess,
  switchOrganization,
  updateUserOrganizationNameFailure,
  updateUserOrganizationNameStart,
  updateUserOrganizationNameSuccess,
} from '@/data/accounts/organizations/organizationSlice';
import { loadNextPage } from '@/data/content/feed/feedSlice';
import { leaveOrganizationRequest, updateOrganizationNameRequest } from './organizationsApi';

/** For the dialog, which is the one place that tells it: what the server says, else what failed. */
const getRefusalText = (error: unknown) =>
  (error as Partial<AxiosError<{ message?: string }>>).response?.data?.message ||
  i18n.t(failureText(failureOf(error)));

export function* updateOrganizationName({
  payload: { id, name },
}: PayloadAction<{ id: number; name: string }>) {
  const user = yield* select(userSelector);
  if (!user) return;
  yield* put(updateUserOrganizationNameStart());
  if (!user.organizations.some(organization => organization.id === id)) {
    yield* put(updateUserOrganizationNameFailure('Organization not found'));
    return;
  }
  try {
    yield* call(updateOrganizationNameRequest, id, name);
    // The record may have been loaded anew meanwhile.
    const current = (yield* select(userSelector)) ?? user;
    const organizations = current.organizations.map(organization =>
      organization.id === id ? { ...organization, name } : organization,
    );
    yield* put(refreshUserSuccess({ user: { ...current, organizations }, isSignup: false }));
    yield* put(updateUserOrganizationNameSuccess());
    yield* put(closeDrawerModal());
    yield* put(hideUpdateUserOrganizationNameForm());
  } catch (error) {
    yield* put(logError({ event: 'updateOrganizationName: error', error }));
    yield* put(updateUserOrganizationNameFailure(getRefusalText(error)));
  }
}

/** `id` is the `user_organization_id` of the membership. */
export function* leaveOrganization({ payload: { id } }: PayloadAction<{ id: number }>) {
  if (!(yield* select(userSelector))) return;
  const active = yield* select(activeOrganizationSelector);
  yield* put(leaveUserOrganizationStart());
  try {
    yield* call(leaveOrganizationRequest, id);
    const user = yield* call(getUser);
    yield* put(refreshUserSuccess({ user, isSignup: false }));
    if (active.user_organization_id === id) {
      leaveForHome();
      const organization = getDefaultOrganization(user.organizations);
      if (organization) {
        yield* put(switchOrganization({ organization }));
      } else {
        yield* put(switchActiveOrganization(0));
        yield* put(fetchOrgSuccess({}));
        yield* put(loadNextPage({ withBaseFiltersAndSorting: true }));
      }
    }
    yield* put(leaveUserOrganizationSuccess());
    yield* put(hideLeaveUserOrganization());
  } catch (error) {
    yield* put(logError({ event: 'leaveOrganization: error', error }));
    yield* put(leaveUserOrganizationFailure(getRefusalText(error)));
  }
}
