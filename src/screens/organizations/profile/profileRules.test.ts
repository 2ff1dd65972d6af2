import { expect, test } from '@jest/globals';
import type { UserRecord } from '@/data/accounts/userRecords';
import { getStoredTexts, isProfileValid } from './profileRules';

const ana = { email: 'ana@acme.test', firstName: 'Ana', lastName: 'Oldenfell', phone: '' };

test.each([
  ['no phone', {}, true],
  ['nothing but the dial code', { phone: '+1' }, true],
  ['the dial code of the country', { phone: '+972' }, true],
  ['the beginning of a number', { phone: '+1 20' }, false],
  ['a number', { phone: '+1 202' }, true],
  ['an empty name', { lastName: '' }, false],
  ['no e-mail', { email: '' }, false],
  ['an e-mail with a blank after it', { email: 'ana@acme.test ' }, false],
])('a profile with %s', (_name, change, isValid) => {
  const options = { withContact: true, dialCode: '+972' };
  expect(isProfileValid({ ...ana, ...change }, options)).toBe(isValid);
});

test('who lacks a name is asked for both, and for nothing else', () => {
  const options = { withContact: false };
  expect(isProfileValid({ ...ana, email: '' }, options)).toBe(true);
  expect(isProfileValid({ ...ana, firstName: '' }, options)).toBe(false);
});

test('a stored phone that is only a dial code counts as none', () => {
  const user = { first_name: 'Ana', last_name: 'Oldenfell', phone: '+972' } as UserRecord;
  expect(getStoredTexts(user).phone).toBe('');
  expect(getStoredTexts({ ...user, phone: '+1 202 555 0117' }).phone).toBe('+1 202 555 0117');
});
