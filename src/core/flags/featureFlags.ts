import type { FeatureFlagRule } from '@/core/activity/appActivityRecords';
import { featureFlagsSelector } from '@/core/activity/appActivitySelectors';
import { coreHost, getIdentity } from '@/core/host/host';
import { useSelector } from 'react-redux';

export const EFeatureFlag = {
  joinDeeplink: 'joinDeeplink',
  multiPartUpload: 'multiPartUpload',
  uploadBanubaFiles: 'uploadBanubaFiles',
  mobileStats: 'mobileStats',
  aiButton: 'aiButton',
} as const;
export type EFeatureFlag = (typeof EFeatureFlag)[keyof typeof EFeatureFlag];

interface Question {
  feature: string;
  featureFlags?: Record<string, boolean | FeatureFlagRule>;
  email?: string | null;
  userId?: number;
  orgId?: number;
}

const holds = (list: unknown, value: unknown) => Array.isArray(list) && list.includes(value);

export function getIsFeatureEnabled(question: Question): boolean {
  const { feature, featureFlags, email, userId, orgId } = question;
  const flag: unknown =
    featureFlags && Object.hasOwn(featureFlags, feature) ? featureFlags[feature] : false;
  if (typeof flag === 'boolean') return flag;
  if (typeof flag !== 'object' || flag === null) return false;
  const { orgIds, userIds, emailPatterns } = flag as FeatureFlagRule;
  if (holds(orgIds, orgId) || holds(userIds, userId)) return true;
  return Boolean(email) && Array.isArray(emailPatterns)
    ? emailPatterns.some(pattern => typeof pattern === 'string' && email!.includes(pattern))
    : false;
}

/** For workflows and other code outside screens; knows only an organization that was chosen. */
export function getIsFeatureEnabledForCurrentState(feature: string): boolean {
  const { user, activeOrganizationId } = getIdentity();
  return getIsFeatureEnabled({
    feature,
    featureFlags: featureFlagsSelector(coreHost().getState()),
    email: user?.email,
    userId: user?.id,
    orgId: activeOrganizationId,
  });
}

/** For screens: also knows the organization that the user starts in. */
export function useFeatureFlag(feature: string): boolean {
  const featureFlags = useSelector(featureFlagsSelector);
  const email = useSelector(() => getIdentity().user?.email);
  const userId = useSelector(() => getIdentity().user?.id);
  const orgId = useSelector(() => getIdentity().organization.id);
  return getIsFeatureEnabled({ feature, featureFlags, email, userId, orgId });
}
