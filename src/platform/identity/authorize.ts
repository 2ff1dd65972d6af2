import { AuthRequest, exchangeCodeAsync } from 'expo-auth-session';
import { SHEET_RETURN } from '@/platform/links/sheetReturn';
import type { IdentityProvider, IdentityTokens } from './identityRecords';

/** Lets the user sign in on the provider's page. Fails when they turn back there. */
export async function authorize(provider: IdentityProvider): Promise<IdentityTokens> {
  const { clientId, scope, authorizeUrl, tokenUrl } = provider;
  const request = new AuthRequest({
    clientId,
    redirectUri: SHEET_RETURN,
    scopes: scope.split(' '),
  });
  const answer = await request.promptAsync({ authorizationEndpoint: authorizeUrl });
  if (answer.type !== 'success') throw new Error(`The sign-in page ended with "${answer.type}".`);
  const { accessToken, idToken } = await exchangeCodeAsync(
    {
      clientId,
      redirectUri: SHEET_RETURN,
      code: answer.params.code,
      extraParams: { code_verifier: request.codeVerifier ?? '' },
    },
    { tokenEndpoint: tokenUrl },
  );
  return { accessToken, idToken };
}
