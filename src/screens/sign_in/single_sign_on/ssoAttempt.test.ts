import { beforeEach, expect, jest, test } from '@jest/globals';
import type { Action } from '@reduxjs/toolkit';
import { loginOrRegisterWithSocialToken } from '@/data/accounts/auth/authSlice';
import { connectCore } from '@/core/host/host';
import { deviceStorage } from '@/platform/storage/deviceStorage';
import { attemptSso, cancelSso } from './ssoAttempt';

const signIn = loginOrRegisterWithSocialToken({
  token: 'code',
  app: 'mobile',
  backend: 'google-oauth2',
  creator: true,
});
const dispatch = jest.fn();

beforeEach(() => {
  dispatch.mockClear();
  connectCore({
    dispatch,
    getState: () => ({}),
    getIdentity: jest.fn<never>(),
  });
});

/** What a provider's page does: answers when the test says so. */
function openPage() {
  let answer = () => {};
  let refuse = (_reason: Error) => {};
  const closed = new Promise<Action>((resolve, reject) => {
    answer = () => resolve(signIn);
    refuse = reject;
  });
  return { ask: jest.fn(() => closed), answer, refuse };
}

test('a second tap opens no second page; a refusal is reported once', async () => {
  const page = openPage();
  const onFailure = jest.fn();
  const attempt = attemptSso(page.ask, onFailure);
  await attemptSso(page.ask, onFailure);
  expect(page.ask).toHaveBeenCalledTimes(1);
  expect(await deviceStorage.getItem('ssoInProgress')).toBe('true');

  page.refuse(new Error('closed'));
  await attempt;
  expect(onFailure).toHaveBeenCalledTimes(1);
  expect(await deviceStorage.getItem('ssoInProgress')).toBe('false');
});

test('an answer that comes after the user turned back signs nobody in', async () => {
  const [late, next] = [openPage(), openPage()];
  const abandoned = attemptSso(late.ask);
  cancelSso();
  const attempt = attemptSso(next.ask);
  late.answer();
  await abandoned;
  expect(dispatch).not.toHaveBeenCalledWith(signIn);
  next.answer();
  await attempt;
  expect(dispatch).toHaveBeenCalledWith(signIn);
});
