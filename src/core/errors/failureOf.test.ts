import { expect, test } from '@jest/globals';
import { AxiosError, type AxiosResponse } from 'axios';
import { failureOf } from './failureOf';

const answered = (status: number) =>
  new AxiosError('refused', undefined, undefined, undefined, { status } as AxiosResponse);

test.each([
  ['connection', new AxiosError('Network Error', 'ERR_NETWORK')],
  ['connection', new TypeError('Failed to fetch')],
  ['connection', Object.assign(new Error('No answer of the storage'), { status: 0 })],
  ['server', answered(503)],
  ['server', Object.assign(new Error('The storage answered 403'), { status: 403 })],
  ['refused', answered(401)],
  ['refused', answered(403)],
  ['gone', answered(404)],
  ['unknown', answered(400)],
  ['unknown', new TypeError('undefined is not a function')],
  ['unknown', undefined],
])('only a missing answer is blamed on the connection: %s, %s', (failure, error) => {
  expect(failureOf(error)).toBe(failure);
});
