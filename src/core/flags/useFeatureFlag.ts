import { useSelector } from 'react-redux';
import { featureFlagsSelector } from '@/core/activity/appActivitySelectors';
import { getIdentity } from '@/core/host/host';
import { getIsFeatureEnabled } from './featureFlags';

/** For screens: also knows the organization that the user starts in. */
export function useFeatureFlag(feature: string): boolean {
  const featureFlags = useSelector(featureFlagsSelector);
  const email = useSelector(() => getIdentity().user?.email);
  const userId = useSelector(() => getIdentity().user?.id);
  const orgId = useSelector(() => getIdentity().organization.id);
  return getIsFeatureEnabled({ feature, featureFlags, email, userId, orgId });
}
