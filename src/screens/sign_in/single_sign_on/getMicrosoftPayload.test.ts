import { expect, test } from '@jest/globals';
import { getMicrosoftPayload } from './getMicrosoftPayload';

const PERSONAL = '9188040d-6c67-4c5b-b112-36a304b66dad';
const WORK = '5b1f6c9e-27d4-4f0a-8a53-0c9d2e7b1a64';

const idTokenOf = (claims: object) => `head.${btoa(JSON.stringify(claims))}.signature`;

test.each([
  ['a work account sends its access token', { tid: WORK }, 'access', WORK],
  ['a personal one its id token', { tid: PERSONAL }, 'id', PERSONAL],
  ['the issuer names the tenant, too', { iss: `https://a.test/${PERSONAL}/v2.0` }, 'id', PERSONAL],
])('%s', (_name, claims, sent, tenant_id) => {
  const idToken = idTokenOf(claims);
  expect(getMicrosoftPayload({ accessToken: 'access', idToken }, 'ana@acme.test')).toMatchObject({
    token: sent === 'id' ? idToken : sent,
    tenant_id,
    email: 'ana@acme.test',
  });
});

test.each([[undefined], [idTokenOf({ iss: 'https://a.test/' })]])(
  'an account without a tenant cannot sign in',
  idToken => {
    expect(() => getMicrosoftPayload({ accessToken: 'access', idToken })).toThrow('cannot sign in');
  },
);
