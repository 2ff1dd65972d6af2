import type { OrganizationRecord, UserRecord } from '@/data/accounts/userRecords';
import { VESKS_ORGANIZATION_ID } from '@/core/environment/environment';
import { settings } from '@/core/environment/settings';

export interface OrganizationFilter {
  /** Without those that the user has left; true unless given. */
  isActive?: boolean;
  isCreator?: boolean;
  /** The product's own organization: when not given, only its own people see it. */
  includeId1?: boolean;
  contentAdmin?: boolean;
}

const NONE: OrganizationRecord[] = [];

const isStaff = ({ email }: UserRecord) =>
  Boolean(settings.staffEmailDomain && email?.endsWith(`@${settings.staffEmailDomain}`));

/** The one rule by which the user's organizations are listed. */
export function getOrganizations(
  user: UserRecord | null,
  { isActive = true, isCreator, includeId1, contentAdmin }: OrganizationFilter = {},
): OrganizationRecord[] {
  if (!user) return NONE;
  const withId1 = includeId1 ?? isStaff(user);
  return user.organizations.filter(
    organization =>
      !(isActive && organization.is_opted_out) &&
      (!isCreator || organization.is_creator) &&
      (withId1 || organization.id !== VESKS_ORGANIZATION_ID) &&
      (!contentAdmin || organization.content_admin),
  );
}
