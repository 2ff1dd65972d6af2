import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { activeOrganizationSelector } from '@/data/accounts/auth/authSelectors';
import {
  isOrganizationLoadingSelector,
  isOrgCodeLoadingSelector,
  joinDeeplinkSelector,
  organizationCodeErrorSelector,
  organizationCodeSelector,
} from '@/data/accounts/organizations/organizationSelectors';
import { fetchOrgCode } from '@/data/accounts/organizations/organizationSlice';
import { EFeatureFlag } from '@/core/flags/featureFlags';
import { useFeatureFlag } from '@/core/flags/useFeatureFlag';

/** The access code and link of the active organization, loaded if they are missing. */
export function useInvitation(isVisible: boolean) {
  const dispatch = useDispatch();
  const { id, is_creator } = useSelector(activeOrganizationSelector);
  const codes = useSelector(organizationCodeSelector);
  const link = useSelector(joinDeeplinkSelector);
  const error = useSelector(organizationCodeErrorSelector);
  const isLoading = useSelector(isOrgCodeLoadingSelector);
  // Once it has come, the codes are asked for.
  const isOrganizationLoading = useSelector(isOrganizationLoadingSelector);
  const isLinkAllowed = useFeatureFlag(EFeatureFlag.joinDeeplink);
  const isMissing = codes === null && !error && !isLoading && !isOrganizationLoading;

  const load = () => {
    if (id !== undefined) dispatch(fetchOrgCode(id));
  };
  useEffect(() => {
    if (isVisible && is_creator && isMissing && id !== undefined) dispatch(fetchOrgCode(id));
  }, [dispatch, isVisible, is_creator, isMissing, id]);

  return {
    isLoading: isLoading || isOrganizationLoading || isMissing,
    hasFailed: error !== null,
    reload: load,
    code: codes?.[0]?.code,
    link: isLinkAllowed ? link : null,
  };
}
