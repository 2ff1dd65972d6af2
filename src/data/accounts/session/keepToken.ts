import { tokenStorage } from '@/platform/secure_token/tokenStorage';

let last: Promise<void> = Promise.resolve();

/**
 * Stores the token for the next start, or removes it. One after the other: a removal that follows a
 * slow write must win.
 */
export function keepToken(token: string | null): Promise<void> {
  const change = () => (token ? tokenStorage.write(token) : tokenStorage.remove());
  last = last.then(change, change);
  return last;
}
