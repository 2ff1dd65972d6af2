import { createHash } from 'node:crypto';
import type { FastifyReply, FastifyRequest } from 'fastify';
import type { RegisterRoutes } from '../../server/Backend';
import { bodyOf, oneOf, queryOf, textOf } from '../../server/input';
import { originOf } from '../../server/localAddress';
import { Refusal } from '../../server/Refusal';
import type { Store } from '../../store/Store';
import { findByEmail } from '../accountChecks';
import { challengeOf, newCode, newTokens, takeGrant } from './grants';
import { identityPage, postBackPage } from './identityPage';
import { EProvider, tenantOf, type Identity } from './providers';

type Fields = Record<string, string | undefined>;

/** Plays Microsoft, Google and Apple: the authorization flow with its codes and tokens. */
export const identityRoutes: RegisterRoutes = (app, { store }) => {
  const providerOf = (request: FastifyRequest) =>
    oneOf((request.params as Fields).provider, EProvider, 'provider');

  app.get('/identity/:provider/authorize', async (request, reply) => {
    const provider = providerOf(request);
    const asked = queryOf(request);
    checkAsked(asked, request);
    // Asks nobody when it knows whom: for tests.
    if (asked.prompt === 'none' && asked.login_hint) {
      return answer(asked, identityOf(provider, { email: asked.login_hint }, store), reply, store);
    }
    const people = store.users.all().filter(({ email }) => email);
    return reply.type('text/html').send(identityPage(provider, asked, people.slice(0, 5)));
  });

  app.post('/identity/:provider/authorize', async (request, reply) => {
    const { email, first_name, last_name, hides_email, cancel, ...asked } = bodyOf(
      request,
    ) as Fields;
    checkAsked(asked, request);
    if (cancel) return send(asked, { error: 'access_denied' }, reply);
    const chosen = { email, first_name, last_name, hidesEmail: hides_email !== undefined };
    return answer(asked, identityOf(providerOf(request), chosen, store), reply, store);
  });

  app.post('/identity/:provider/token', async request => {
    const { code, client_id, redirect_uri, code_verifier } = bodyOf(request) as Fields;
    const grant = takeGrant(code, ['code'], store);
    const isSame =
      grant?.identity.provider === providerOf(request) &&
      grant.client_id === client_id &&
      grant.redirect_uri === redirect_uri &&
      (!grant.code_challenge || grant.code_challenge === challengeOf(code_verifier ?? ''));
    if (!isSame) throw new Refusal(400, 'This code does not work.', { error: 'invalid_grant' });
    return newTokens(grant.identity, grant, store);
  });

  /** The profile, as Microsoft's service has it. */
  app.get('/identity/:provider/me', async request => {
    const token = /^Bearer (\S+)$/.exec(request.headers.authorization ?? '')?.[1];
    const identity = takeGrant(token, ['access'], store)?.identity;
    if (identity?.provider !== providerOf(request)) throw new Refusal(401, 'Sign in first.');
    const { subject: id, email: mail, first_name: givenName, last_name: surname } = identity;
    return { id, mail, givenName, surname, displayName: `${givenName} ${surname}`.trim() };
  });
};

/** Codes and tokens go only to pages of this machine and to the phone app. */
function checkAsked(asked: Fields, request: FastifyRequest) {
  const redirect = textOf(asked.redirect_uri, 'redirect_uri');
  textOf(asked.client_id, 'client_id');
  const { protocol, hostname } = URL.canParse(redirect)
    ? new URL(redirect)
    : { protocol: '', hostname: '' };
  const isOurs =
    protocol === 'vesks:' ||
    redirect.startsWith(`${originOf(request)}/`) ||
    (protocol === 'http:' && ['localhost', '127.0.0.1'].includes(hostname));
  if (!isOurs) throw new Refusal(400, `This app may not be returned to: ${redirect}`);
}

interface Chosen {
  email?: string;
  first_name?: string;
  last_name?: string;
  hidesEmail?: boolean;
}

/** Someone the scenario knows keeps their name; others have the one that was typed. */
function identityOf(provider: EProvider, chosen: Chosen, store: Store): Identity {
  const typed = textOf(chosen.email, 'email').trim();
  const known = findByEmail(typed, store);
  const email = chosen.hidesEmail ? null : typed;
  return {
    provider,
    subject: createHash('sha256')
      .update(`${provider}:${typed.toLowerCase()}`)
      .digest('hex')
      .slice(0, 24),
    email,
    first_name: chosen.first_name ?? known?.first_name ?? '',
    last_name: chosen.last_name ?? known?.last_name ?? '',
    ...(provider === EProvider.microsoft && { tenant: tenantOf(typed) }),
  };
}

function answer(asked: Fields, identity: Identity, reply: FastifyReply, store: Store) {
  const grant = {
    client_id: asked.client_id!,
    redirect_uri: asked.redirect_uri!,
    ...(asked.nonce && { nonce: asked.nonce }),
    ...(asked.code_challenge && { code_challenge: asked.code_challenge }),
  };
  const wanted = (asked.response_type ?? 'code').split(' ');
  const tokens = wanted.some(each => each !== 'code')
    ? newTokens(identity, grant, store)
    : undefined;
  const { email, first_name: firstName, last_name: lastName, provider } = identity;
  const isApple = provider === EProvider.apple;
  return send(
    asked,
    {
      ...(wanted.includes('code') && { code: newCode(identity, grant, store) }),
      ...(wanted.includes('token') && {
        access_token: tokens!.access_token,
        token_type: tokens!.token_type,
        expires_in: String(tokens!.expires_in),
      }),
      ...(wanted.includes('id_token') && { id_token: tokens!.id_token }),
      // Apple tells the name beside the token.
      ...(isApple && {
        user: JSON.stringify({ name: { firstName, lastName }, ...(email && { email }) }),
      }),
    },
    reply,
  );
}

/** Returns to the app in the way that it asked for. */
function send(asked: Fields, values: Record<string, string>, reply: FastifyReply) {
  const fields = { ...values, ...(asked.state && { state: asked.state }) };
  const redirect = asked.redirect_uri!;
  if (asked.response_mode === 'form_post') {
    return reply.type('text/html').send(postBackPage(redirect, fields));
  }
  const isCodeOnly = (asked.response_type ?? 'code') === 'code';
  const inFragment = asked.response_mode === 'fragment' || (!isCodeOnly && !asked.response_mode);
  const mark = inFragment ? '#' : redirect.includes('?') ? '&' : '?';
  return reply.redirect(`${redirect}${mark}${new URLSearchParams(fields)}`, 303);
}
