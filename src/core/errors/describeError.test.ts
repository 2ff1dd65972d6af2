import { expect, test } from '@jest/globals';
import { AxiosError, AxiosHeaders } from 'axios';
import { describeError, withoutSecrets } from './describeError';

test('nothing secret of a failed call is told', () => {
  const config = {
    url: '/v2/info?apikey=SECRET&lang=en',
    baseURL: 'https://ip.test',
    method: 'post',
    data: '{"password":"SECRET"}',
    headers: new AxiosHeaders({ Authorization: 'Bearer SECRET' }),
  };
  const error = new AxiosError('Failed at /reset?recovery_token=SECRET', 'ERR', config, undefined, {
    status: 400,
    statusText: '',
    config,
    headers: {},
    data: { error_codes: ['3'], token: 'SECRET', next: 'https://a.test/?token=SECRET&page=2' },
  });
  const told = describeError(error);
  expect(JSON.stringify(told)).not.toContain('SECRET');
  expect(told).toMatchObject({
    status: 400,
    method: 'POST',
    url: 'https://ip.test/v2/info?apikey=…&lang=en',
    body: { error_codes: ['3'], next: 'https://a.test/?token=…&page=2' },
  });
});

test.each(['vesks/5/', 'https://ip.test/api/vesks/5/'])('the address of %s is whole', url => {
  const config = { url, baseURL: 'https://ip.test/api', headers: new AxiosHeaders() };
  const told = describeError(new AxiosError('Failed', 'ERR', config));
  expect(told.url).toBe('https://ip.test/api/vesks/5/');
});

test('records keep their shape, also with errors, lists and circles in them', () => {
  const circle: { self?: unknown } = {};
  circle.self = circle;
  expect(() => withoutSecrets(circle)).not.toThrow();
  expect(withoutSecrets({ list: [{ otp: '123456', id: 4 }], error: new Error('x') })).toEqual({
    list: [{ otp: '…', id: 4 }],
    error: { name: 'Error', message: 'x' },
  });
});
