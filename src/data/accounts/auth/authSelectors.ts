import { createSelector } from '@reduxjs/toolkit';
import { VESKS_ORGANIZATION_ID } from '@/core/environment/environment';
import type { OrganizationRecord } from '@/data/accounts/userRecords';
import type { AuthState } from './authSlice';
import { getDefaultOrganization } from './defaultOrganization';

type State = { auth: AuthState };

const NO_ORGANIZATION: Partial<OrganizationRecord> = {};
const NO_ORGANIZATIONS: OrganizationRecord[] = [];

export const authSelector = (state: State) => state.auth;
export const userSelector = (state: State) => state.auth.user;
export const userIdSelector = (state: State) => state.auth.user?.id;
export const leadNameSelector = (state: State) => state.auth.leadName;
export const isAuthenticatedSelector = (state: State) => state.auth.isAuthenticated;
export const isSessionExpiredSelector = (state: State) => state.auth.isSessionExpired;
export const isFinishedInitAuthSelector = (state: State) => state.auth.isFinishedInitAuth;
export const isRestoreDelayedSelector = (state: State) => state.auth.isRestoreDelayed;
export const isSsoInProgressSelector = (state: State) => state.auth.ssoInProgress;

/** As stored: 0 until an organization has been chosen. */
export const activeOrganizationIdSelector = (state: State) => state.auth.activeOrganizationId;

const organizationsSelector = (state: State) => state.auth.user?.organizations ?? NO_ORGANIZATIONS;

/** The chosen organization, else the default one; an empty record for a user who has none. */
export const activeOrganizationSelector = createSelector(
  [organizationsSelector, activeOrganizationIdSelector],
  (organizations, id): Partial<OrganizationRecord> =>
    organizations.find(organization => organization.id === id) ??
    getDefaultOrganization(organizations) ??
    NO_ORGANIZATION,
);

export const organizationsListSelector = createSelector([organizationsSelector], organizations =>
  organizations.filter(({ id, is_opted_out }) => id !== VESKS_ORGANIZATION_ID && !is_opted_out),
);

export const isContentAdminSelector = (state: State) =>
  activeOrganizationSelector(state).content_admin;
export const isContentCreatorSelector = (state: State) =>
  activeOrganizationSelector(state).is_creator;

export const authInProgressSelector = (state: State) => state.auth.authSuite.auth.isLoading;
export const isPhoneMissingSelector = (state: State) => state.auth.isPhoneMissing;
export const errorCodesSelector = (state: State) => state.auth.errorCodes;
export const isAuthErrorSelector = (state: State) => state.auth.authError;
export const authFailureSelector = (state: State) => state.auth.failure;
export const isWrongVerificationSelector = (state: State) => state.auth.isWrongVerification;
export const isForgotEmailInProgressSelector = (state: State) =>
  state.auth.authSuite.passwordRecovery.isLoading;
export const isResetPasswordInProgressSelector = (state: State) =>
  state.auth.authSuite.newRecoverPassword.isLoading;
export const resetPasswordErrorSelector = (state: State) =>
  state.auth.authSuite.newRecoverPassword.error;
/** A form before the sign-in waits for its answer. */
export const isFormBusySelector = ({ auth: { authSuite } }: State) =>
  [authSuite.auth, authSuite.passwordRecovery, authSuite.newRecoverPassword].some(
    ({ isLoading }) => isLoading,
  );
export const isProfileLoadingSelector = (state: State) =>
  state.auth.authSuite.userProfile.isLoading;
export const profileErrorsSelector = (state: State) => state.auth.authSuite.userProfile.errors;
export const profileImageUrlToUploadSelector = (state: State) => state.auth.profileImageUrlToUpload;
export const isDisplayLogoutFramesSelector = (state: State) => state.auth.isDisplayLogoutFrames;

// No screen asks for it yet.
export const isSsoErrorSelector = (state: State) => state.auth.ssoError;
