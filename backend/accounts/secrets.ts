import { randomBytes, randomInt } from 'node:crypto';
import type { Backend } from '../server/Backend';
import type { Store } from '../store/Store';
import type { StoredSecret, StoredUser } from './accountRecords';
import { endSessionsOf } from './sessions';

const MINUTE_MS = 60_000;
const CODE_LIFE_MS = 10 * MINUTE_MS;
const RECOVERY_LIFE_MS = 60 * MINUTE_MS;
/** After so many wrong tries only a new code helps. */
const MOST_TRIES = 5;

export const isAlive = (secret?: StoredSecret): secret is StoredSecret =>
  secret !== undefined && Date.now() < secret.expiresAt;

/** Sends a fresh sign-in code; an earlier one is void. */
export function sendCode(user: Readonly<StoredUser>, to: 'mail' | 'sms', backend: Backend) {
  const value = String(randomInt(1_000_000)).padStart(6, '0');
  const expiresAt = Date.now() + CODE_LIFE_MS;
  backend.store.credentials.change(user.id, { code: { value, expiresAt, wrongTries: 0 } });
  backend.outbox.send({
    to: (to === 'mail' ? user.email : user.phone) ?? '',
    kind: to,
    subject: 'Your Vesks code',
    text: `${value} is your code for Vesks. It works once, for ten minutes.`,
    code: value,
  });
}

/**
 * The account is now that of whoever owns the address. Others may have signed up with it before, so
 * what was opened until then ends.
 */
export function openAccount(user: number, store: Store) {
  if (store.credentials.get(user)?.isVerified) return;
  endSessionsOf(user, store);
  store.credentials.change(user, { isVerified: true });
}

/** Uses a code up when it is the right one. */
export function takeCode(user: number, given: string, { store }: Backend) {
  const code = store.credentials.get(user)?.code;
  if (!code || !isAlive(code)) return false;
  if (code.value === given) {
    store.credentials.change(user, { code: undefined });
    openAccount(user, store);
    return true;
  }
  const wrongTries = code.wrongTries + 1;
  const next = wrongTries < MOST_TRIES ? { ...code, wrongTries } : undefined;
  store.credentials.change(user, { code: next });
  return false;
}

export function newRecoveryToken(user: number, { store }: Backend) {
  const value = randomBytes(24).toString('base64url');
  store.credentials.change(user, {
    recovery: { value, expiresAt: Date.now() + RECOVERY_LIFE_MS },
  });
  return value;
}

/** The id of the user who asked for this token, while it works. */
export function findRecovering(token: string, { store }: Backend) {
  const fits = store.credentials
    .entries()
    .find(([, { recovery }]) => isAlive(recovery) && recovery.value === token);
  return fits && Number(fits[0]);
}
