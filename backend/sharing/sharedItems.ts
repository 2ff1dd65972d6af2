import type { FastifyRequest } from 'fastify';
import { EShareMode } from '@/data/content/records/shareMode';
import type { StoredUser } from '../accounts/accountRecords';
import { mayEdit, membershipOf } from '../accounts/rights';
import { userOfToken } from '../accounts/sessions';
import { PUBLIC_ORGANIZATION } from '../content/access';
import type { StoredPlaylist, StoredVesk } from '../content/contentRecords';
import type { Store } from '../store/Store';
import { viewerOf } from './learnerSession';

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

/** The app shows an item to those who can read it there, whatever its share mode. */
export function readerInApp({ organization }: Item, token: unknown, store: Store) {
  const user = userOfToken(token, store);
  const mayRead =
    user && (organization === PUBLIC_ORGANIZATION || membershipOf(user, organization));
  return mayRead ? user : undefined;
}

export interface Visitor {
  door: Door;
  /** Nobody: a guest. */
  viewer?: Readonly<StoredUser>;
  isInApp: boolean;
  /** Nothing is counted. */
  isPreview: boolean;
}

/** In the app an item is a preview for those who may change it; all other members learn there. */
export function visitorOf(
  item: Item,
  request: FastifyRequest,
  sent: Record<string, unknown>,
  store: Store,
): Visitor {
  const reader = sent.isPreview ? readerInApp(item, sent.token, store) : undefined;
  if (reader) {
    const { organization } = item;
    const owner = 'owner' in item ? item.owner : item.creator;
    const isPreview = organization === PUBLIC_ORGANIZATION || mayEdit(reader, organization, owner);
    return { door: 'open', viewer: reader, isInApp: true, isPreview };
  }
  const viewer = viewerOf(request, store);
  return { door: doorOf(item, viewer), viewer, isInApp: false, isPreview: false };
}
