import type { OrganizationRecord, UserRecord } from '@/data/accounts/userRecords';
import type { Backend } from '../server/Backend';
import type { Store } from '../store/Store';
import type { StoredMembership, StoredOrganization, StoredUser } from './accountRecords';
import { demoPasswordHash } from './passwords';

export function asUserRecord(user: Readonly<StoredUser>, store: Store): UserRecord {
  const { memberships, ...fields } = user;
  return {
    ...fields,
    full_name: fullName(user) || user.full_name,
    organizations: memberships.flatMap(membership => {
      const organization = store.organizations.get(membership.organization);
      return organization ? [asOrganizationRecord(membership, organization)] : [];
    }),
  };
}

export const fullName = (user: Pick<UserRecord, 'first_name' | 'last_name'>) =>
  `${user.first_name} ${user.last_name}`.trim();

function asOrganizationRecord(
  { organization: id, ...membership }: StoredMembership,
  organization: Readonly<StoredOrganization>,
): OrganizationRecord {
  const { name, brand_icon, brand_share, is_teams_related, default_sharing_mode } = organization;
  const record = { id, name, ...membership, brand_icon, brand_share, is_teams_related };
  return default_sharing_mode ? { ...record, default_sharing_mode } : record;
}

export const newUser: Omit<StoredUser, 'id'> = {
  email: null,
  first_name: '',
  last_name: '',
  full_name: '',
  phone: '',
  profile_image: null,
  memberships: [],
  marketing_params: { ga_marketing_client_id: null },
};

export const newOrganization: Omit<StoredOrganization, 'id'> = {
  name: '',
  lead_name: '',
  features: [],
  brand_icon: '',
  brand_share: '',
  is_teams_related: false,
};

export const newMembership: Omit<StoredMembership, 'organization' | 'user_organization_id'> = {
  is_creator: false,
  is_default: false,
  is_opted_out: false,
  is_owner: false,
  content_admin: false,
  show_dashboard: true,
};

/** Takes a user in the sent form: what it says of organizations goes to these. */
export function mergeUser(
  id: number,
  user: Readonly<StoredUser> | undefined,
  fields: Partial<UserRecord>,
  { store }: Backend,
): StoredUser {
  const { organizations, ...own } = fields;
  if (!store.credentials.get(id)) {
    store.credentials.put(id, {
      password: demoPasswordHash(),
      isVerified: true,
      hasSignedIn: true,
    });
  }
  const merged = { ...newUser, ...user, ...own, id };
  if (!organizations) return merged;
  return { ...merged, memberships: organizations.map(each => storeMembership(each, user, store)) };
}

function storeMembership(
  sent: Partial<OrganizationRecord> & { id: number },
  user: Readonly<StoredUser> | undefined,
  store: Store,
): StoredMembership {
  const { id, name, brand_icon, brand_share, is_teams_related, default_sharing_mode, ...own } =
    sent;
  const shared = { name, brand_icon, brand_share, is_teams_related, default_sharing_mode };
  const given = Object.fromEntries(
    Object.entries(shared).filter(([, value]) => value !== undefined),
  );
  const organization = store.organizations.get(id) ?? { ...newOrganization, id };
  store.organizations.put(id, { ...organization, ...given });

  const before = user?.memberships.find(each => each.organization === id);
  const user_organization_id = before?.user_organization_id ?? store.newId('memberships');
  return { ...newMembership, user_organization_id, ...before, ...own, organization: id };
}
