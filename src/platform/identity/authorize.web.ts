import { SHEET_RETURN } from '@/platform/links/sheetReturn.web';
import { createUuid } from '@/platform/random/createUuid';
import type { IdentityProvider, IdentityTokens } from './identityRecords';
import { openSignInWindow } from './signInWindow.web';

/** Lets the user sign in on the provider's page, in a window of its own. */
export async function authorize(provider: IdentityProvider): Promise<IdentityTokens> {
  // At once: a browser keeps windows back that open later than the click.
  const ask = openSignInWindow();
  const { clientId, scope, authorizeUrl, tokenUrl, browserAnswer } = provider;
  const verifier = createUuid() + createUuid();
  const answer = await ask(authorizeUrl, {
    client_id: clientId,
    scope,
    response_type: browserAnswer,
    ...(browserAnswer === 'code' && (await challengeOf(verifier))),
  });
  const token = answer.get('access_token');
  if (token) return { accessToken: token, idToken: answer.get('id_token') ?? undefined };

  const reply = await fetch(tokenUrl, {
    method: 'POST',
    body: new URLSearchParams({
      grant_type: 'authorization_code',
      code: answer.get('code') ?? '',
      client_id: clientId,
      redirect_uri: SHEET_RETURN,
      code_verifier: verifier,
    }),
  });
  if (!reply.ok) throw new Error(`The sign-in service refused the code (${reply.status}).`);
  const { access_token, id_token } = (await reply.json()) as Record<string, string>;
  return { accessToken: access_token, idToken: id_token };
}

/** Ties the code to this page. Pages that came over plain http from another machine can't. */
async function challengeOf(verifier: string): Promise<Record<string, string>> {
  if (!globalThis.crypto.subtle) return {};
  const hash = await crypto.subtle.digest('SHA-256', new TextEncoder().encode(verifier));
  const code_challenge = btoa(String.fromCharCode(...new Uint8Array(hash)))
    .replaceAll('+', '-')
    .replaceAll('/', '_')
    .replaceAll('=', '');
  return { code_challenge, code_challenge_method: 'S256' };
}
