import { logout } from '@/data/accounts/api/accountsApi';
import { deviceStorage } from '@/platform/storage/deviceStorage';

const KEY = 'cookieSessionToEnd';

/**
 * Ends the browser's cookie session. When that fails, say offline, the next start does it before it
 * would restore from the cookie: who signed out stays signed out.
 */
export async function endCookieSession() {
  await deviceStorage.setItem(KEY, 'true');
  await logout();
  await deviceStorage.removeItem(KEY);
}

/** Answers whether there was one left to end. */
export async function finishEndingCookieSession() {
  // Without storage there is no note of one.
  const isLeft = (await deviceStorage.getItem(KEY).catch(() => null)) !== null;
  if (isLeft) await endCookieSession();
  return isLeft;
}
