import { setSsoInProgress } from '@/data/accounts/auth/authSlice';
import { coreHost } from '@/core/host/host';
import { deviceStorage } from '@/platform/storage/deviceStorage';

const SSO_IN_PROGRESS_LS_KEY = 'ssoInProgress';

/** In the store, where the sign-in screen waits on it, and on the device, which may end the app. */
export function setSsoInProgressService(isInProgress: boolean) {
  coreHost().dispatch(setSsoInProgress(isInProgress));
  deviceStorage
    .setItem(SSO_IN_PROGRESS_LS_KEY, String(isInProgress))
    // A device that can't store forgets it.
    .catch(() => undefined);
}

/** Before the session is restored: its end also ends the sign-in that was under way. */
export async function restoreSsoInProgress() {
  const stored = await deviceStorage.getItem(SSO_IN_PROGRESS_LS_KEY);
  if (stored === 'true') coreHost().dispatch(setSsoInProgress(true));
}
