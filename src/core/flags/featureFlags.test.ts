import { expect, test } from '@jest/globals';
import { getIsFeatureEnabled } from './featureFlags';

const user = { feature: 'flag', email: 'ana@acme.test', userId: 7, orgId: 12 };

test.each([
  ['missing', undefined, false],
  ['on for all', true, true],
  ['organization', { orgIds: [12] }, true],
  ['organization written as text', { orgIds: ['12'] }, false],
  ['user', { orgIds: [13], userIds: [7] }, true],
  ['part of the e-mail', { emailPatterns: ['@acme'] }, true],
  ['e-mail in capitals', { emailPatterns: ['@ACME'] }, false],
  ['lists that are no lists', { orgIds: 12, emailPatterns: 'a' }, false],
])('a rule: %s', (_name, rule, isOn) => {
  const featureFlags = { flag: rule } as Parameters<typeof getIsFeatureEnabled>[0]['featureFlags'];
  expect(getIsFeatureEnabled({ ...user, featureFlags })).toBe(isOn);
});

test('a flag named like a part of every object is off', () => {
  expect(getIsFeatureEnabled({ feature: 'constructor', featureFlags: {} })).toBe(false);
});
