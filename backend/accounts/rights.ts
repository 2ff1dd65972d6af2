import { Refusal } from '../server/Refusal';
import type { StoredUser } from './accountRecords';

type User = Readonly<StoredUser>;

/** Who has left an organization is no member until they join again. */
export const membershipOf = (user: User, organization: number) =>
  user.memberships.find(each => each.organization === organization && !each.is_opted_out);

/** Reading asks for a membership. */
export function requireMember(user: User, organization: number) {
  const membership = membershipOf(user, organization);
  if (!membership) throw new Refusal(403, 'You are not a member of this organization.');
  return membership;
}

/** Making content asks for a creator. */
export function requireCreator(user: User, organization: number) {
  const membership = requireMember(user, organization);
  if (!membership.is_creator) {
    throw new Refusal(403, 'Only creators of this organization can make content in it.');
  }
  return membership;
}

/** Changing and deleting is for the content's owner and for content admins. */
export const mayEdit = (user: User, organization: number, owner: number | null) =>
  owner === user.id || membershipOf(user, organization)?.content_admin === true;

export function requireEditor(user: User, organization: number, owner: number | null) {
  requireMember(user, organization);
  if (!mayEdit(user, organization, owner)) {
    throw new Refusal(403, 'Only its owner or a content admin can change this.');
  }
}
