import { beforeEach, expect, test } from '@jest/globals';
import { AxiosError, type AxiosAdapter } from 'axios';
import { tokenStorage } from '@/platform/secure_token/tokenStorage';
import { createAppStore } from '@/root/store/createAppStore';
import { storedSession } from './storedSession';
import { setVesksApiAuthorization, tokenRef, VesksApi } from './vesksApi';

createAppStore();

/** Answers when told to, with this token in the header. */
function heldAnswer(token: string, status = 200) {
  let answer = () => {};
  const released = new Promise<void>(resolve => (answer = resolve));
  const adapter: AxiosAdapter = async config => {
    await released;
    const response = {
      data: {},
      status,
      statusText: '',
      config,
      headers: { 'x-access-token': token },
    };
    if (status >= 400) throw new AxiosError('refused', undefined, config, undefined, response);
    return response;
  };
  const call = VesksApi.get('/vesks/1/', { adapter }).catch(() => undefined);
  return async () => {
    answer();
    await call;
  };
}

beforeEach(async () => {
  await storedSession.keep(101, 'first');
  setVesksApiAuthorization('first');
});

test('a token that an answer brings is used by the very next call, and stored', async () => {
  await heldAnswer('renewed')();
  let sent: unknown;
  await VesksApi.get('/vesks/1/', {
    adapter: async config => {
      sent = config.headers.Authorization;
      return { data: {}, status: 200, statusText: '', config, headers: {} };
    },
  });
  expect(sent).toBe('Bearer renewed');
  await new Promise(resolve => setTimeout(resolve));
  expect(await tokenStorage.read()).toBe('renewed');
});

test('an answer that arrives after the sign-out signs nobody in again', async () => {
  const answer = heldAnswer('late');
  setVesksApiAuthorization(null);
  await storedSession.end();
  await answer();
  expect(tokenRef.current).toBeNull();
  expect(await tokenStorage.read()).toBeNull();
});

test("a late answer does not replace the next user's token", async () => {
  const answer = heldAnswer('late');
  setVesksApiAuthorization(null);
  setVesksApiAuthorization('second');
  await answer();
  expect(tokenRef.current).toBe('second');
});

test('a refused call renews nothing', async () => {
  await heldAnswer('refused', 401)();
  expect(tokenRef.current).toBe('first');
});
