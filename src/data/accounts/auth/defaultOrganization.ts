import type { OrganizationRecord } from '@/data/accounts/userRecords';

/** Where the user works after a sign-in: never an organization that the user has left. */
export function getDefaultOrganization(
  organizations: OrganizationRecord[] = [],
): OrganizationRecord | undefined {
  const joined = organizations.filter(({ is_opted_out }) => !is_opted_out);
  return (
    joined.find(({ is_creator, is_default }) => is_creator && is_default) ??
    joined.find(({ is_creator }) => is_creator) ??
    joined[0]
  );
}

export const formatActiveOrgIdFromServer = (organizations?: OrganizationRecord[]) =>
  getDefaultOrganization(organizations)?.id;
