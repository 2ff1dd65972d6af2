import { logout } from '@/accounts/api/accountsApi';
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

export async function finishEndingCookieSession() {
  if (await deviceStorage.getItem(KEY)) await endCookieSession();
}
