import { AuthRequest, exchangeCodeAsync, makeRedirectUri } from 'expo-auth-session';
import type { IdentityProvider, IdentityTokens } from './identityRecords';

/** Lets the user sign in on the provider's page. Fails when they turn back there. */
export async function authorize(provider: IdentityProvider): Promise<IdentityTokens> {
  const { clientId, scope, authorizeUrl, tokenUrl } = provider;
  const redirectUri = makeRedirectUri({ scheme: 'vesks', path: 'signed-in' });
  const request = new AuthRequest({ clientId, redirectUri, scopes: scope.split(' ') });
  const answer = await request.promptAsync({ authorizationEndpoint: authorizeUrl });
  if (answer.type !== 'success') throw new Error(`The sign-in page ended with "${answer.type}".`);
  const { accessToken, idToken } = await exchangeCodeAsync(
    {
      clientId,
      redirectUri,
      code: answer.params.code,
      extraParams: { code_verifier: request.codeVerifier ?? '' },
    },
    { tokenEndpoint: tokenUrl },
  );
  return { accessToken, idToken };
}
