import type { MarketingParams } from '@/accounts/records/userRecords';
import { getGaMarketingClientId } from '@/app/core/tracking/userIdentity';

/** Read at the moment of a sign-in or sign-up. */
export const getMarketingParams = (): MarketingParams => ({
  ga_marketing_client_id: getGaMarketingClientId() ?? null,
});
