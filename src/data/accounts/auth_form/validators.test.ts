import { expect, test } from '@jest/globals';
import { getIsEmailValid } from './getIsEmailValid';
import { isValidPasswordMessage } from './isValidPasswordMessage';

test.each([
  ['', "Password shouldn't be empty"],
  ['Short1A', 'Password must contain at least 8 characters'],
  ['abcdefgh', 'Password must contain number'],
  ['abcdefg٣', 'Password must contain number'],
  ['abcdefg1', 'Password must contain uppercase letter'],
  ['Äbcdefg1', 'Password must contain uppercase letter'],
  ['ABCDEFG1', ''],
  ['   A 1  ', ''],
])('the password "%s" gives "%s"', (password, message) => {
  expect(isValidPasswordMessage(password)).toBe(message);
});

test.each([
  'a@b.co',
  '  Ana.Lee+tag@mail.acme.test ',
  '"ana lee@home"@acme.test',
  'ana@[300.1.2.3]',
  'אנה@acme.test',
])('%s is an e-mail address', email => expect(getIsEmailValid(email)).toBe(true));

test.each([
  '',
  'ana',
  'ana lee@acme.test',
  '.ana@acme.test',
  'ana..lee@acme.test',
  'ana.@acme.test',
  'ana@acme',
  'ana@acme.t',
  'ana@acme.t3st',
  'ana@[1.2.3]',
  'ana@b@acme.test',
])('"%s" is none', email => expect(getIsEmailValid(email)).toBe(false));
