import { activeOrganizationSelector } from '@/data/accounts/auth/authSelectors';
import type { AuthState } from '@/data/accounts/auth/authSlice';
import type { OrganizationState } from './organizationSlice';

type State = { org: OrganizationState };
type StateWithUser = State & { auth: AuthState };

// Access codes belong to one organization: another one's is none.
const isCodeOfActive = (state: StateWithUser) =>
  state.org.codeOrganizationId === activeOrganizationSelector(state).id;

export const organizationCodeSelector = (state: StateWithUser) =>
  isCodeOfActive(state) ? state.org.code : null;
export const joinDeeplinkSelector = (state: StateWithUser) =>
  isCodeOfActive(state) ? state.org.joinDeeplink : null;
export const organizationCreatedAtSelector = (state: StateWithUser) =>
  organizationCodeSelector(state)?.[0]?.created_at;

export const organizationCodeErrorSelector = (state: State) => state.org.codeError;
export const isOrgCodeLoadingSelector = (state: State) => state.org.isOrgCodeLoading;
export const isOrganizationLoadingSelector = (state: State) => state.org.isLoading;
export const organizationFormStatusSelector = (state: State) => state.org.isShowOrganizationForm;
export const organizationRenameStatusSelector = (state: State) => state.org.rename;
export const organizationLeaveShowStatusSelector = (state: State) =>
  state.org.isShowOrganizationLeave;
export const organizationLeaveRequestStatusSelector = (state: State) => state.org.leave;
export const creatorsSelector = (state: State) => state.org.creators;
export const organizationAttributesSelector = (state: State) => state.org.attributes.data;
export const organizationAttributesErrorSelector = (state: State) => state.org.attributes.error;
export const organizationFeaturesSelector = (state: State) => state.org.features;
/** False while they are still loading, and when that failed. */
export const hasActiveFeaturesSelector = (state: StateWithUser) =>
  state.org.featuresOrganizationId === activeOrganizationSelector(state).id;

// No screen asks for it yet.
export const organizationAttributesIsLoadingSelector = (state: State) =>
  state.org.attributes.isLoading;
