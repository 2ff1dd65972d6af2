import { put } from 'typed-redux-saga';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { supportChat } from '@/core/tracking/supportChat';
import { gtmSetUserId } from '@/core/tracking/userIdentity';

/** Names the user to the trackers, then counts the sign-in or sign-up. */
export function* trackSignIn(
  event: 'login' | 'signup',
  props: { login_type: string } | { signup_type: string },
  userId: number,
) {
  gtmSetUserId(userId);
  yield* put(trackEvent({ event, props }));
}

export function tellChatOfLogin(isFirst?: boolean) {
  void supportChat.trackEvent('login', { first_login: isFirst ? 'YES' : 'NO' });
}
