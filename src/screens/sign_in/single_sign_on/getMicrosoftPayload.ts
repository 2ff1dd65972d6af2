import { jwtDecode } from 'jwt-decode';
import { APP_TYPE, MS_PERSONAL_TENANT_ID } from '@/data/accounts/api/appType';
import { ESocialBackend, type SocialSignInPayload } from '@/data/accounts/auth/authRecords';
import type { IdentityTokens } from '@/platform/identity/identityRecords';

/** The tenant that an account belongs to: named by itself, or as part of who issued the token. */
function getTenantId(idToken: string) {
  const { tid, iss } = jwtDecode<{ tid?: string; iss?: string }>(idToken);
  return tid ?? iss?.match(/\/([\da-f-]{36})(\/|$)/)?.[1];
}

/** Personal accounts have no access token that the server could check: it gets their id token. */
export function getMicrosoftPayload(
  { accessToken, idToken }: IdentityTokens,
  email?: string,
): SocialSignInPayload {
  const tenantId = idToken && getTenantId(idToken);
  if (!tenantId) throw new Error("Users of Microsoft's consumer mail service cannot sign in.");
  return {
    token: tenantId === MS_PERSONAL_TENANT_ID ? idToken : accessToken,
    app: APP_TYPE,
    backend: ESocialBackend.microsoft,
    creator: true,
    needToAddOrgByTenant: true,
    tenant_id: tenantId,
    email,
  };
}
