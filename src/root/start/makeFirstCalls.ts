import { API_URL, defaultHeaders } from '@/core/http/vesksApi';
import { USER_PATH } from '@/core/http/askEarly';
import { inBrowser } from '@/platform/os';
import { beginEarly, FIRST_CALLS, type EarlyCall } from '@/platform/page/earlyAnswers';
import { tokenStorage } from '@/platform/secure_token/tokenStorage';
import { deviceStorage } from '@/platform/storage/deviceStorage';

/** A phone repeats the calls that its last start began with, before anything is drawn; a web page does so itself. */
export async function makeFirstCalls() {
  if (inBrowser) return;
  const [token, last] = await Promise.all([
    tokenStorage.read(),
    deviceStorage.getItem(FIRST_CALLS),
  ]);
  if (token) makeEarlyCalls(token, last ? JSON.parse(last) : [{ path: USER_PATH }]);
}

/** The app takes their answers when it comes to ask itself. */
export const makeEarlyCalls = (token: string, calls: EarlyCall[]) =>
  beginEarly(token, calls, async ({ path, body }) => {
    const response = await fetch(API_URL + path, {
      method: body ? 'POST' : 'GET',
      body,
      headers: { ...defaultHeaders, Authorization: `Bearer ${token}` },
      credentials: 'include',
    });
    return { response, text: await response.text() };
  });
