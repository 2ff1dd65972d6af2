import { deviceStorage } from '@/platform/storage/deviceStorage';

const KEY = 'signs-up-away';

/** Apple's page leads back with a token alone, so the device has to know that it was a sign-up. */
export function noteSignUpAway() {
  // Without storage nobody asks the newcomer's questions.
  deviceStorage.setItem(KEY, 'true').catch(() => undefined);
}

export async function takeSignUpAway() {
  const noted = await deviceStorage.getItem(KEY);
  if (noted) await deviceStorage.removeItem(KEY);
  return Boolean(noted);
}
