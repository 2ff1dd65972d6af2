import { call, put, select } from 'typed-redux-saga';
import type { ExternalAction } from '@/core/activity/appActivityRecords';
import { externalActionSelector } from '@/core/activity/appActivitySelectors';
import { setExternalAction } from '@/core/activity/appActivitySlice';
import { keptFor } from '@/platform/storage/keptFor';

/** Who was invited signs up at once, or the next person at this device might join. */
const invitation = keptFor(24 * 60 * 60 * 1000, 'invitation');

const isInvitation = (action: ExternalAction | null) => action?.action === 'joinOrganization';

/** Newcomers leave for their mail to read a code there, and phones close the page meanwhile. */
export function* keepInvitation({ payload }: ReturnType<typeof setExternalAction>) {
  if (isInvitation(payload)) yield* call(invitation.keep, { code: payload?.code });
  else yield* call(invitation.drop);
}

/** Unless a link has brought something newer. */
export function* bringBackInvitation() {
  const { code } = yield* call(invitation.find);
  if (typeof code === 'string' && !(yield* select(externalActionSelector)))
    yield* put(setExternalAction({ action: 'joinOrganization', code }));
}
