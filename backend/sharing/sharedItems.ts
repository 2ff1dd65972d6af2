import type { FastifyRequest } from 'fastify';
import { EShareMode } from '@/data/content/records/shareMode';
import type { StoredUser } from '../accounts/accountRecords';
import { membershipOf } from '../accounts/rights';
import { userOfToken } from '../accounts/sessions';
import { PUBLIC_ORGANIZATION } from '../content/access';
import type { StoredPlaylist, StoredVesk } from '../content/contentRecords';
import type { Store } from '../store/Store';

type Item = Readonly<StoredVesk | StoredPlaylist>;

/** A vesk has a share of its own, and one in each playlist. */
export function findSharedVesk(shareId: number, store: Store) {
  const own = store.vesks.find(({ vesk_preview }) => vesk_preview === shareId);
  if (own) return own;
  for (const { vesk_shares } of store.playlists.all()) {
    const share = vesk_shares.find(({ id }) => id === shareId);
    if (share) return store.vesks.get(share.vesk);
  }
}

/** What stands between a learner and the item. */
export type Door = 'open' | 'signIn' | 'join' | 'closed';

const { ANYONE, REQUIRE_LOGIN, TEAM_ONLY, TEAM_ONLY_ALLOW_JOIN, NO_ONE } = EShareMode;

const doors: Record<EShareMode, Record<'nobody' | 'stranger' | 'member', Door>> = {
  [ANYONE]: { nobody: 'open', stranger: 'open', member: 'open' },
  [REQUIRE_LOGIN]: { nobody: 'signIn', stranger: 'open', member: 'open' },
  [TEAM_ONLY]: { nobody: 'signIn', stranger: 'closed', member: 'open' },
  [TEAM_ONLY_ALLOW_JOIN]: { nobody: 'signIn', stranger: 'join', member: 'open' },
  [NO_ONE]: { nobody: 'closed', stranger: 'closed', member: 'closed' },
};

export function doorOf({ sharing_mode, organization }: Item, viewer?: Readonly<StoredUser>): Door {
  const known = viewer && membershipOf(viewer, organization) ? 'member' : 'stranger';
  return doors[sharing_mode][viewer ? known : 'nobody'];
}

/** The app shows it to those who could open it there, whatever its share mode. */
export const mayPreview = ({ organization }: Item, token: unknown, store: Store) => {
  const user = userOfToken(token, store);
  return Boolean(
    user && (organization === PUBLIC_ORGANIZATION || membershipOf(user, organization)),
  );
};

// Browsers share cookies between the ports of a host.
export const learnerCookie = (request: FastifyRequest) => `vesks_learner_${request.port ?? 80}`;

/** Who has signed in on the learners' pages; they know nothing of the app's session. */
export function viewerOf(request: FastifyRequest, store: Store) {
  const start = `${learnerCookie(request)}=`;
  const cookies = (request.headers.cookie ?? '').split(/;\s*/);
  return userOfToken(cookies.find(each => each.startsWith(start))?.slice(start.length), store);
}
