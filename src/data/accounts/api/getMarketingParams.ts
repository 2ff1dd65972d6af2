import type { MarketingParams } from '@/data/accounts/userRecords';
import { getGaMarketingClientId } from '@/core/tracking/userIdentity';

/** Read at the moment of a sign-in or sign-up. */
export const getMarketingParams = (): MarketingParams => ({
  ga_marketing_client_id: getGaMarketingClientId() ?? null,
});
