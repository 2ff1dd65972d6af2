import { call, put, select } from 'typed-redux-saga';
import type { ExternalAction } from '@/core/activity/appActivityRecords';
import { externalActionSelector } from '@/core/activity/appActivitySelectors';
import { setExternalAction } from '@/core/activity/appActivitySlice';
import { deviceStorage } from '@/platform/storage/deviceStorage';

const KEY = 'invitation';

/** Who was invited signs up at once, or the next person at this device might join, ms. */
const VALID_MS = 24 * 60 * 60 * 1000;

const isInvitation = (action: ExternalAction | null) => action?.action === 'joinOrganization';

/** Newcomers leave for their mail to read a code there, and phones close the page meanwhile. */
export function* keepInvitation({ payload }: ReturnType<typeof setExternalAction>) {
  if (isInvitation(payload)) {
    const kept = JSON.stringify({ code: payload?.code, since: Date.now() });
    yield* call(deviceStorage.setItem, KEY, kept);
  } else {
    yield* call(deviceStorage.removeItem, KEY);
  }
}

/** Unless a link has brought something newer. */
export function* bringBackInvitation() {
  const { code, since } = JSON.parse((yield* call(deviceStorage.getItem, KEY)) ?? '{}');
  const isValid = typeof code === 'string' && Date.now() - since < VALID_MS;
  if (isValid && !(yield* select(externalActionSelector)))
    yield* put(setExternalAction({ action: 'joinOrganization', code }));
}
