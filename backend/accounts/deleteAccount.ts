import type { Backend } from '../server/Backend';
import type { Store } from '../store/Store';
import type { StoredMembership, StoredUser } from './accountRecords';
import { membershipOf } from './rights';
import { endSessionsOf } from './sessions';
import { fullName } from './userView';

/** What the user made goes to others; what they learned goes on counting, without a name. */
export function deleteAccount(user: Readonly<StoredUser>, { store }: Backend) {
  const { id, memberships } = user;
  endSessionsOf(id, store);
  store.credentials.remove(id);
  store.users.remove(id);
  for (const membership of memberships) passRightsOn(membership, store);
  for (const { id: organization, lead_name } of store.organizations.all()) {
    if (lead_name && lead_name === fullName(user)) {
      store.organizations.change(organization, { lead_name: heirOf(organization, store).name });
    }
  }

  for (const vesk of store.vesks.all()) {
    if (vesk.owner !== id) continue;
    const heir = heirOf(vesk.organization, store);
    store.vesks.change(vesk.id, { owner: heir.id, owner_name: heir.name });
  }
  for (const playlist of store.playlists.all()) {
    if (playlist.creator !== id) continue;
    const heir = heirOf(playlist.organization, store);
    store.playlists.change(playlist.id, { creator: heir.id, creator_name: heir.name });
  }

  const nameless = { id, first_name: '', last_name: '', profile_image: null };
  for (const learner of store.learners.all()) {
    if (learner.user.id === id) store.learners.change(learner.id, { user: nameless });
  }
  for (const personal of [store.questionnaires, store.devices]) {
    for (const [key, { user: whose }] of personal.entries()) {
      if (whose === id) personal.remove(key);
    }
  }
  for (const [key] of store.preferences.entries()) {
    if (key.startsWith(`${id}-`)) store.preferences.remove(key);
  }
}

const rights = ['is_owner', 'content_admin'] as const;

const creatorsOf = (organization: number, store: Store) =>
  store.users.all().flatMap(user => {
    const membership = membershipOf(user, organization);
    return membership?.is_creator ? [{ user, membership }] : [];
  });

/** Somebody has to be able to change things: who goes as the last one with a right leaves it to another creator. */
export function passRightsOn(left: StoredMembership, store: Store) {
  const { organization } = left;
  const creators = creatorsOf(organization, store);
  const missing = rights.filter(
    right => left[right] && !creators.some(({ membership }) => membership[right]),
  );
  const heir = store.users.get(heirOf(organization, store).id);
  if (!heir || missing.length === 0) return;
  const given = Object.fromEntries(missing.map(right => [right, true]));
  store.users.change(heir.id, {
    memberships: heir.memberships.map(each =>
      each.organization === organization ? { ...each, ...given } : each,
    ),
  });
}

/** The creator with most rights, of several the first one. */
function heirOf(organization: number, store: Store) {
  const rankOf = ({ membership }: { membership: StoredMembership }) =>
    rights.filter(right => membership[right]).length;
  const [heir] = creatorsOf(organization, store).sort((one, other) => rankOf(other) - rankOf(one));
  return heir ? { id: heir.user.id, name: fullName(heir.user) } : { id: null, name: '' };
}
