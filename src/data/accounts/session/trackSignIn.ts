import { put } from 'typed-redux-saga';
import { deviceStorage } from '@/platform/storage/deviceStorage';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { supportChat } from '@/core/tracking/supportChat';
import { gtmSetUserId } from '@/core/tracking/userIdentity';

const WAY = 'signInWay';

/** Whoever came by phone number may have no password. */
export const cameByPhone = async () =>
  (await deviceStorage.getItem(WAY).catch(() => null)) === 'phone';

/** Names the user to the trackers, then counts the sign-in or sign-up. The device remembers its way. */
export function* trackSignIn(
  event: 'login' | 'signup',
  props: { login_type: string } | { signup_type: string },
  userId: number,
) {
  gtmSetUserId(userId);
  yield* put(trackEvent({ event, props }));
  const [way] = Object.values(props);
  deviceStorage.setItem(WAY, way).catch(() => undefined);
}

export function tellChatOfLogin(isFirst?: boolean) {
  void supportChat.trackEvent('login', { first_login: isFirst ? 'YES' : 'NO' });
}
