import { expect, test } from '@jest/globals';
import { getInitials } from './getInitials';

test.each([
  ['alpha beta gamma', 'AG'],
  ['alpha', 'A'],
  [' alpha', 'A'],
  ['alpha  beta', 'AB'],
  ['alpha beta ', 'A'],
  ['4ever young', '4Y'],
  ['🦉 owl', '🦉O'],
  ['נועם כרמלוב', 'נכ'],
  ['  ', ''],
  [undefined, ''],
])('the initials of "%s" are "%s"', (name, initials) => {
  expect(getInitials(name)).toBe(initials);
});
