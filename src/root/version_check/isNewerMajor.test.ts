import { expect, test } from '@jest/globals';
import { isNewerMajor } from './isNewerMajor';

test.each([
  ['3.0.0', '2.9.9', true],
  ['10.0.0', '9.4.1', true],
  ['2.5.0', '2.1.0', false],
  ['3.0.0', '3.4.1', false],
  ['2.0.0', '3.4.1', false],
  ['3', '2.0.0', false],
  ['Varies with device', '2.0.0', false],
  ['3.0.0', '', false],
])('store %s, installed %s: %s', (latest, installed, isNewer) => {
  expect(isNewerMajor(latest, installed)).toBe(isNewer);
});
