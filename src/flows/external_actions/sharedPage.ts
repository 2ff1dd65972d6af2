import { logError } from '@/core/activity/appActivitySlice';
import { SITE_URL } from '@/core/environment/environment';
import { coreHost, getIdentity } from '@/core/host/host';
import { tokenRef } from '@/core/http/authorization';
import { postForm } from '@/platform/links/postForm';
import { keptFor } from '@/platform/storage/keptFor';

/** Who came to watch signs in at once, or the next person at this device would be led there. */
const awaited = keptFor(60 * 60 * 1000, 'shared-page');

const isShared = (path: unknown): path is string =>
  typeof path === 'string' && /^\/(vesks|playlists|quiz)\/\d{1,15}\/?$/.test(path);

/**
 * A learner came from a shared page to sign in here, where there are more ways to do so. Once that is
 * done they go back, and the page knows who they are.
 */
export function returnToSharedPage(path: unknown) {
  if (!isShared(path)) return;
  if (getIdentity().user) open(path);
  else void awaited.keep({ path }).catch(report);
}

/** For the app as it is after a sign-in. */
export async function openAwaitedSharedPage() {
  try {
    const { path } = await awaited.find();
    await awaited.drop();
    if (isShared(path)) open(path);
  } catch (error) {
    report(error);
  }
}

const open = (to: string) =>
  postForm(`${SITE_URL}/learner/enter`, { token: tokenRef.current ?? '', to });

const report = (error: unknown) =>
  void coreHost().dispatch(logError({ event: 'sharedPage: error', error }));
