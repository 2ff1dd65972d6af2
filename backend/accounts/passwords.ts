import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';

const KEY_BYTES = 32;

export function hashPassword(password: string) {
  const salt = randomBytes(16);
  return `${salt.toString('hex')}:${scryptSync(password, salt, KEY_BYTES).toString('hex')}`;
}

export function isPassword(password: string, hash: string | null | undefined) {
  if (!hash) return false;
  const [salt, key] = hash.split(':').map(part => Buffer.from(part, 'hex'));
  return timingSafeEqual(scryptSync(password, salt, KEY_BYTES), key);
}

const COMMON_WORDS =
  /^(abcd?|admin|asdf\w*|football|iloveyou|letmein|login|master|monkey|passw[o0]rd|princess|qwert\w*|sunshine|test|user|welcome)$/;

/** One of the words that everybody takes, with some digits or signs after it. */
export const isCommonPassword = (password: string) =>
  COMMON_WORDS.test(password.toLowerCase().replace(/[\d!.?_-]+$/, ''));

/** Of all accounts of the scenarios; printed at start. */
export const DEMO_PASSWORD = 'canoe-lift-7';

let demoHash: string | undefined;
/** Hashing takes some 40 ms: once for all. */
export const demoPasswordHash = () => (demoHash ??= hashPassword(DEMO_PASSWORD));
