import { expect, test } from '@jest/globals';
import type { OrganizationRecord, UserRecord } from '@/data/accounts/userRecords';
import { getOrganizations } from '@/data/accounts/organizations/getOrganizations';
import {
  activeOrganizationSelector,
  isContentCreatorSelector,
  organizationsListSelector,
} from './authSelectors';
import { authReducer, initAuthSuccess, switchActiveOrganization } from './authSlice';
import { getDefaultOrganization } from './defaultOrganization';

const organization = (id: number, flags: Partial<OrganizationRecord> = {}) =>
  ({ id, is_opted_out: false, ...flags }) as OrganizationRecord;
const creator = { is_creator: true };
const left = { is_opted_out: true };
const isDefault = { is_default: true };

test.each([
  [
    [
      organization(1, { ...creator, ...isDefault, ...left }),
      organization(2, creator),
      organization(3, { ...creator, ...isDefault }),
    ],
    3,
  ],
  [[organization(1, isDefault), organization(2, creator)], 2],
  [[organization(1, isDefault), organization(2)], 1],
  [[organization(1, left), organization(2)], 2],
  [[organization(1, left)], undefined],
  [[], undefined],
])('chooses the default organization (%#)', (organizations, id) => {
  expect(getDefaultOrganization(organizations)?.id).toBe(id);
});

const signedIn = (organizations: OrganizationRecord[]) => {
  const user = { id: 7, email: 'ana@acme.test', organizations } as UserRecord;
  return authReducer(undefined, initAuthSuccess({ user, isSignup: false }));
};

test('the chosen organization is active, else the default one, else an empty record', () => {
  const auth = signedIn([organization(5, creator), organization(12)]);
  expect(activeOrganizationSelector({ auth }).id).toBe(5);
  const at = (id: number) => ({ auth: authReducer(auth, switchActiveOrganization(id)) });
  expect(activeOrganizationSelector(at(12)).id).toBe(12);
  expect(activeOrganizationSelector(at(99)).id).toBe(5);
  const nowhere = { auth: signedIn([]) };
  expect(activeOrganizationSelector(nowhere)).toEqual({});
  expect(isContentCreatorSelector(nowhere)).toBeFalsy();
});

test("lists leave out the product's own organization and those that were left", () => {
  const auth = signedIn([organization(1, creator), organization(5, left), organization(12)]);
  const ids = (organizations: OrganizationRecord[]) => organizations.map(({ id }) => id);
  expect(ids(organizationsListSelector({ auth }))).toEqual([12]);
  const { user } = auth;
  expect(ids(getOrganizations(user))).toEqual([12]);
  expect(ids(getOrganizations(user, { isActive: false, includeId1: true }))).toEqual([1, 5, 12]);
  expect(ids(getOrganizations(user, { isCreator: true }))).toEqual([]);
  expect(getOrganizations(null)).toEqual([]);
});
