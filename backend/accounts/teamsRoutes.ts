import type { FastifyReply, FastifyRequest } from 'fastify';
import type { Backend, RegisterRoutes } from '../server/Backend';
import { bodyOf, isRecord, textOf } from '../server/input';
import { originOf } from '../server/localAddress';
import { Refusal } from '../server/Refusal';
import type { Store } from '../store/Store';
import { findByEmail, isProvenEmail, releaseEmail } from './accountChecks';
import { countSignIn, keepMarketingParams } from './enterAccount';
import { takeGrant, type StoredGrant } from './identity/grants';
import { EProvider, organizationOfTenant, type Identity } from './identity/providers';
import { joinOrganization } from './joinOrganization';
import { openAccount } from './secrets';
import { signedInUser, startSession } from './sessions';
import { asUserRecord, newUser } from './userView';

/** Sign-in through identity providers: their token for one of ours. */
export const teamsRoutes: RegisterRoutes = (app, backend) => {
  const { store } = backend;

  const exchange = (
    request: FastifyRequest,
    reply: FastifyReply,
    grant?: Readonly<StoredGrant>,
  ) => {
    if (!grant) throw new Refusal(401, 'The identity provider does not know this token.');
    const { user, registration } = findOrMakeAccount(grant.identity, store);
    keepMarketingParams(user, bodyOf(request).marketing_params, store);
    return {
      access_token: startSession(request, reply, user, store),
      side_effects: { registration, env_first_login: countSignIn(user, store) },
    };
  };

  app.post('/teams/get_auth_token/', async (request, reply) => {
    const isPage = request.headers['content-type']?.startsWith('application/x-www-form-urlencoded');
    if (isPage) return returnToPage(request, reply, backend);
    const { backend: name, token } = bodyOf(request);
    const provider = name === 'google-oauth2' ? EProvider.google : EProvider.microsoft;
    const grant = takeGrant(token, ['access', 'id'], store);
    return exchange(request, reply, grant?.identity.provider === provider ? grant : undefined);
  });

  app.post('/teams/convert_token_apple_web/', async (request, reply) => {
    const grant = takeGrant(bodyOf(request).token, ['code'], store);
    const isApple = grant?.identity.provider === EProvider.apple;
    return exchange(request, reply, isApple ? grant : undefined);
  });

  app.post('/teams/tenant/', async request => {
    const user = signedInUser(request, store);
    const tenant = textOf(bodyOf(request).tenant_id, 'tenant_id');
    if (store.credentials.get(user.id)?.tenant !== tenant) {
      throw new Refusal(403, 'You did not sign in from this tenant.');
    }
    const organization = organizationOfTenant(tenant);
    const isMember = user.memberships.some(each => each.organization === organization);
    const joins = organization !== undefined && store.organizations.get(organization) && !isMember;
    return asUserRecord(joins ? joinOrganization(user, organization, true, store) : user, store);
  });
};

/** The account of this identity, else that of its e-mail address, else a new one. */
function findOrMakeAccount(identity: Identity, store: Store) {
  const { provider, subject, email, first_name, last_name, tenant } = identity;
  const key = `${provider}:${subject}`;
  const linked = store.credentials
    .entries()
    .find(([, { identities }]) => identities?.includes(key));
  const found = linked ? Number(linked[0]) : email ? findOwner(email, store) : undefined;
  const user = found ?? store.newId('users');
  if (found === undefined) {
    store.credentials.put(user, { password: null, isVerified: true, hasSignedIn: false });
    store.users.put(user, { ...newUser, id: user, email, first_name, last_name });
  }
  const { identities = [], isVerified, password } = store.credentials.get(user)!;
  store.credentials.change(user, {
    identities: [...new Set([...identities, key])],
    // Who signed up with this address before never proved that it was theirs.
    password: isVerified ? password : null,
    ...(tenant && { tenant }),
  });
  openAccount(user, store);
  return { user, registration: found === undefined };
}

/** The provider has proved the address: only an account that has done so, too, is the same person's. */
function findOwner(email: string, store: Store) {
  const holder = findByEmail(email, store);
  if (!holder) return undefined;
  const { isVerified } = store.credentials.get(holder.id) ?? {};
  if (!isVerified || isProvenEmail(holder, email, store)) return holder.id;
  releaseEmail(holder, store);
  return undefined;
}

/** Apple's page posts its answer here; the browser goes on to the web app with a token of ours. */
function returnToPage(request: FastifyRequest, reply: FastifyReply, { store }: Backend) {
  const { code, state } = bodyOf(request);
  const redirect = new URL(readRedirect(state, request));
  const grant = takeGrant(code, ['code'], store);
  if (grant?.identity.provider === EProvider.apple) {
    const { user } = findOrMakeAccount(grant.identity, store);
    redirect.searchParams.set('token', startSession(request, reply, user, store));
  } else {
    redirect.searchParams.delete('token');
  }
  return reply.redirect(redirect.href, 303);
}

function readRedirect(state: unknown, request: FastifyRequest) {
  let asked: unknown;
  try {
    const text = textOf(state, 'state');
    asked = JSON.parse(text.startsWith('{') ? text : decodeURIComponent(text));
  } catch {
    throw new Refusal(400, '"state" has to be JSON.');
  }
  const redirect = isRecord(asked) ? textOf(asked.redirect, 'redirect') : '';
  // Anyone else's page would get the token. The second one is the phone app.
  const isOurs = [`${originOf(request)}/`, 'vesks://signed-in?'].some(ours =>
    redirect.startsWith(ours),
  );
  if (!isOurs) {
    throw new Refusal(400, `This is no page of the app: ${redirect}`);
  }
  return redirect;
}
