import { beforeEach, expect, jest, test } from '@jest/globals';

jest.mock('@/platform/captcha/captchaService', () => ({ captchaService: mockService }));
const mockService = {
  initCaptcha: jest.fn<(siteKey: string) => Promise<unknown>>(),
  getCaptchaToken: jest.fn<(action: string) => Promise<{ token: string }>>(),
};

const challenge = { response: { status: 405, headers: { 'x-amzn-waf-action': 'captcha' } } };
const send = jest.fn<(body: string, options: { headers: object }) => Promise<string>>();

// The challenge holds for one run of the app: each test starts another.
let wrapped: (body: string) => Promise<string>;
let initCaptcha: (config: object) => Promise<void>;
beforeEach(() => {
  jest.resetModules();
  jest.resetAllMocks();
  jest.requireActual<typeof import('@/core/host/host')>('@/core/host/host').connectCore({
    getState: () => ({}),
    dispatch: () => {},
    getIdentity: () => ({ user: null, organization: {}, activeOrganizationId: 0, leadName: '' }),
  });
  const { wrapWithCaptcha } =
    jest.requireActual<typeof import('./wrapWithCaptcha')>('./wrapWithCaptcha');
  wrapped = wrapWithCaptcha('LOGIN', send);
  ({ initCaptcha } = jest.requireActual<typeof import('./captchaBridge')>('./captchaBridge'));
  mockService.getCaptchaToken.mockResolvedValue({ token: 'T' });
});

test('the first challenge is answered once; from then on every call brings a token', async () => {
  send.mockRejectedValueOnce(challenge).mockResolvedValue('in');
  expect(await wrapped('a')).toBe('in');
  expect(await wrapped('b')).toBe('in');
  const withToken = { headers: { 'x-recaptcha-token': 'T' } };
  expect(send.mock.calls).toEqual([
    ['a', { headers: {} }],
    ['a', withToken],
    ['b', withToken],
  ]);
});

test('a challenge of the repeated call ends it', async () => {
  send.mockRejectedValue(challenge);
  await expect(wrapped('a')).rejects.toBe(challenge);
  expect(send).toHaveBeenCalledTimes(2);
});

test.each([
  { response: { status: 405, headers: {} } },
  { response: { status: 400, headers: { 'x-amzn-waf-action': 'captcha' } } },
  { message: 'Network Error' },
])('%j is a plain failure', async failure => {
  send.mockRejectedValue(failure);
  await expect(wrapped('a')).rejects.toBe(failure);
  expect(send).toHaveBeenCalledTimes(1);
});

test('a failed start of the service fails challenged calls, and only these', async () => {
  const error = new Error('no service');
  mockService.initCaptcha.mockRejectedValue(error);
  await initCaptcha({ recaptchaSiteKeys: { ios: 'ios key' } });
  expect(mockService.initCaptcha).toHaveBeenCalledWith('ios key');
  send.mockResolvedValueOnce('in').mockRejectedValue(challenge);
  expect(await wrapped('a')).toBe('in');
  await expect(wrapped('b')).rejects.toBe(error);
  await expect(wrapped('c')).rejects.toBe(error);
  expect(send).toHaveBeenCalledTimes(2);
});
