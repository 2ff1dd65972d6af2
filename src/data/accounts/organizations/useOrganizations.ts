import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import { userSelector } from '@/data/accounts/auth/authSelectors';
import { getOrganizations, type OrganizationFilter } from './getOrganizations';

export function useOrganizations({
  isActive,
  isCreator,
  includeId1,
}: Omit<OrganizationFilter, 'contentAdmin'> = {}) {
  const user = useSelector(userSelector);
  return useMemo(
    () => getOrganizations(user, { isActive, isCreator, includeId1 }),
    [user, isActive, isCreator, includeId1],
  );
}
