import { isWeb } from '@/platform/os';
import type { MarketingParams } from '@/data/accounts/userRecords';
import { getGaMarketingClientId } from '@/core/tracking/userIdentity';

export const EAppAuthType = { MOBILE: 'mobile', DESKTOP: 'desktop' } as const;
export type EAppAuthType = (typeof EAppAuthType)[keyof typeof EAppAuthType];

/** The "app" of every sign-in and sign-up. */
export const APP_TYPE = isWeb ? EAppAuthType.DESKTOP : EAppAuthType.MOBILE;

/** The tenant that Microsoft gives to personal accounts. */
export const MS_PERSONAL_TENANT_ID = '9188040d-6c67-4c5b-b112-36a304b66dad';

/** Read at the moment of a sign-in or sign-up. */
export const getMarketingParams = (): MarketingParams => ({
  ga_marketing_client_id: getGaMarketingClientId() ?? null,
});
