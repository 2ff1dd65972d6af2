import { createHash, randomBytes } from 'node:crypto';
import type { Store } from '../../store/Store';
import type { StoredSecret } from '../accountRecords';
import type { Identity } from './providers';

const MINUTE_MS = 60_000;
const LIVES = { code: 5 * MINUTE_MS, access: 60 * MINUTE_MS, id: 60 * MINUTE_MS };

/** What a provider has handed out: a code works once, tokens until they are too old. */
export interface StoredGrant extends StoredSecret {
  kind: keyof typeof LIVES;
  identity: Identity;
  /** What the code was asked with; its exchange has to name the same. */
  client_id: string;
  redirect_uri: string;
  nonce?: string;
  /** SHA-256 of the verifier that the exchange has to bring. */
  code_challenge?: string;
}

type Asked = Pick<StoredGrant, 'client_id' | 'redirect_uri' | 'nonce' | 'code_challenge'>;

function keep(
  kind: StoredGrant['kind'],
  value: string,
  identity: Identity,
  asked: Asked,
  store: Store,
) {
  store.grants.put(value, { ...asked, kind, value, identity, expiresAt: Date.now() + LIVES[kind] });
  return value;
}

export const newCode = (identity: Identity, asked: Asked, store: Store) =>
  keep('code', randomBytes(18).toString('base64url'), identity, asked, store);

export function newTokens(identity: Identity, asked: Asked, store: Store) {
  const random = randomBytes(24).toString('base64url');
  return {
    access_token: keep('access', random, identity, asked, store),
    id_token: keep('id', writeIdToken(identity, asked), identity, asked, store),
    token_type: 'Bearer',
    expires_in: LIVES.access / 1000,
  };
}

/** Whose token or code this is. A code is gone afterwards. */
export function takeGrant(value: unknown, kinds: StoredGrant['kind'][], store: Store) {
  const grant = typeof value === 'string' ? store.grants.get(value) : undefined;
  if (!grant || !kinds.includes(grant.kind)) return undefined;
  if (grant.kind === 'code') store.grants.remove(grant.value);
  return Date.now() < grant.expiresAt ? grant : undefined;
}

export const challengeOf = (verifier: string) =>
  createHash('sha256').update(verifier).digest('base64url');

/** A JSON Web Token. This server knows its own by heart, so the signature is only a random part. */
function writeIdToken(identity: Identity, { client_id, nonce }: Asked) {
  const now = Math.floor(Date.now() / 1000);
  const { provider, subject, email, first_name, last_name, tenant } = identity;
  const claims = {
    iss: tenant ? `https://identity.test/${tenant}/v2.0` : `https://identity.test/${provider}`,
    aud: client_id,
    sub: subject,
    iat: now,
    exp: now + LIVES.id / 1000,
    ...(nonce && { nonce }),
    ...(email && { email, email_verified: true }),
    ...(tenant && { tid: tenant }),
    name: `${first_name} ${last_name}`.trim(),
  };
  const encode = (part: object) => Buffer.from(JSON.stringify(part)).toString('base64url');
  const signature = randomBytes(32).toString('base64url');
  return `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode(claims)}.${signature}`;
}
