import { afterEach, beforeEach, expect, test } from '@jest/globals';
import type { AxiosAdapter } from 'axios';
import { type EarlyAnswer, FIRST_CALLS } from '@/platform/page/earlyAnswers';
import { deviceStorage } from '@/platform/storage/deviceStorage';
import { askEarly, USER_PATH } from './askEarly';
import { setVesksApiAuthorization, VesksApi } from './vesksApi';

const late: AxiosAdapter = async config => ({
  data: '"asked again"',
  status: 200,
  statusText: '',
  headers: {},
  config,
});

const usual = VesksApi.defaults.adapter;
beforeEach(() => {
  VesksApi.defaults.adapter = late;
});
afterEach(() => {
  VesksApi.defaults.adapter = usual;
  Object.assign(globalThis, { __VESKS_EARLY__: undefined });
});

/** The page has made one call with the token "first". */
const pageHasAsked = (path: string, answer: Promise<EarlyAnswer>, body?: string) =>
  Object.assign(globalThis, {
    __VESKS_EARLY__: { token: 'first', calls: [{ path, body, answer }] },
  });
const answered = (text: string, status = 200) =>
  Promise.resolve({ response: new Response(text, { status }), text });
const ask = (path = '/feed/', body = { page: 1 }) =>
  VesksApi.post(path, body, { adapter: askEarly }).then(({ data }) => data);

test('an early answer is taken once, by the same call of the same user', async () => {
  const cases: [user: string, page: number, expected: string][] = [
    ['second', 1, 'asked again'],
    ['first', 2, 'asked again'],
    ['first', 1, 'early'],
    ['first', 1, 'asked again'],
  ];
  pageHasAsked('/feed/', answered('"early"'), '{"page":1}');
  for (const [user, page, expected] of cases) {
    setVesksApiAuthorization(user);
    expect(await ask('/feed/', { page })).toBe(expected);
  }
});

test('an early failure is one as any other', async () => {
  setVesksApiAuthorization('first');
  pageHasAsked('/feed/', answered('{"detail":"no"}', 403), '{"page":1}');
  await expect(ask()).rejects.toMatchObject({ response: { status: 403, data: { detail: 'no' } } });
  pageHasAsked('/feed/', Promise.reject(new TypeError('Failed to fetch')), '{"page":1}');
  await expect(ask()).rejects.toMatchObject({ code: 'ERR_NETWORK' });
});

test('the next start asks who the user is, too, when a sign-in has told it this time', async () => {
  setVesksApiAuthorization('first');
  await ask();
  const calls = JSON.parse((await deviceStorage.getItem(FIRST_CALLS))!);
  expect(calls).toEqual([{ path: USER_PATH }, { path: '/feed/', body: '{"page":1}' }]);
});
