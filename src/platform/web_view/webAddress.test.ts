import { expect, test } from '@jest/globals';
import { webAddress } from './webAddress';

test.each([
  ['https://vesks.test/terms?lang=he', true],
  ['HTTP://vesks.test', true],
  ['javascript:alert(1)', false],
  [' javascript:alert(1)//https://', false],
  ['data:text/html,hello', false],
  ['file:///etc/hosts', false],
  ['//vesks.test', false],
  ['', false],
  [undefined, false],
])('%s is an address of the web: %s', (url, isOne) => {
  expect(webAddress(url)).toBe(isOne ? url : '');
});
