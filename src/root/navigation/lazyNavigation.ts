import { isWeb } from '@/platform/os';
import { pageQuery } from '@/platform/page/pageQuery';
import { tokenStorage } from '@/platform/secure_token/tokenStorage';
import { lazyScreen } from '@/ui/lazy/lazyScreen';

/** The web app's landing does without the navigators: they come with the home. */
export const Navigation = lazyScreen(async () => (await import('./Navigation')).Navigation);

/** For whoever will need it at once: the code comes while the server is still asked who it is. */
export async function preloadNavigation() {
  const isNeeded = !isWeb || new URLSearchParams(pageQuery).has('token');
  // Without storage nobody is signed in yet.
  if (isNeeded || (await tokenStorage.read().catch(() => null))) Navigation.preload();
}
