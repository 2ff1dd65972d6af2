import { expect, test } from '@jest/globals';
import { DASHBOARD_URL } from '@/core/environment/environment';
import { getDashboardAddress, getPreviewAddress, withoutToken } from './pageAddresses';

test.each([
  ['/', true],
  ['/vesks/301/answer-analysis', true],
  ['/vesks/a%20b/overview', true],
  ['.evil.example', false],
  ['@evil.example/', false],
  ['//evil.example/', false],
  ['/\\evil.example/', false],
  ['/../api/', false],
  ['/%2e%2e/api/', false],
  ['/?next=https://evil.example', false],
  ['', false],
  [undefined, false],
])('the dashboard has a page "%s": %s', (path, isThere) => {
  const address = getDashboardAddress(path, 'se&cret');
  if (!isThere) expect(address).toBeUndefined();
  else
    expect(address).toMatch(
      new RegExp(`^${DASHBOARD_URL}${path}\\?token=se%26cret&rnd=\\d+&isPreview=1$`),
    );
});

test('records get addresses without the token', () => {
  const address = getPreviewAddress('quiz', 411, 'a/b');
  expect(address).toMatch(/\/quiz\/411\/\?token=a%2Fb&rnd=\d+&isPreview=1$/);
  expect(withoutToken(address)).toMatch(/\/quiz\/411\/\?rnd=\d+&isPreview=1$/);
});
