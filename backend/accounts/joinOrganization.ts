import type { Store } from '../store/Store';
import type { StoredUser } from './accountRecords';
import { newMembership } from './userView';

/** A new membership, or the old one again, never with fewer rights than before. */
export function joinOrganization(
  user: Readonly<StoredUser>,
  organization: number,
  isCreator: boolean,
  store: Store,
) {
  const before = user.memberships.find(each => each.organization === organization);
  const joined = {
    ...newMembership,
    ...before,
    organization,
    user_organization_id: before?.user_organization_id ?? store.newId('memberships'),
    is_creator: isCreator || before?.is_creator === true,
    is_opted_out: false,
  };
  const memberships = before
    ? user.memberships.map(each => (each === before ? joined : each))
    : [...user.memberships, joined];
  return store.users.change(user.id, { memberships });
}
