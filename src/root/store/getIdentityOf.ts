import {
  activeOrganizationIdSelector,
  activeOrganizationSelector,
  leadNameSelector,
  userSelector,
} from '@/data/accounts/auth/authSelectors';
import { organizationCreatedAtSelector } from '@/data/accounts/organizations/organizationSelectors';
import type { Identity } from '@/core/host/host';
import type { RootState } from './rootReducer';

export const getIdentityOf = (state: RootState): Identity => ({
  user: userSelector(state),
  organization: activeOrganizationSelector(state),
  activeOrganizationId: activeOrganizationIdSelector(state),
  leadName: leadNameSelector(state),
  organizationCreatedAt: organizationCreatedAtSelector(state),
});
