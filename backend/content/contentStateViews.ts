import type { PlaylistRecord } from '@/data/content/records/playlistRecords';
import type { VeskRecord } from '@/data/content/records/veskRecords';
import type { Backend } from '../server/Backend';
import { omit } from '../store/omit';
import type { StoredPlaylist, StoredVesk } from './contentRecords';
import { counterNames, countLearners } from './counters';
import { blankPlaylist } from './newPlaylist';
import { blankVesk } from './newVesk';
import { asPlaylistRecord } from './playlistView';
import { asVeskRecord } from './veskView';

const FIRST_ORGANIZATION = 12;

/** How the control routes show vesks, and take them. */
export const veskStateView = {
  asSent: (vesk: Readonly<StoredVesk>, { store }: Backend) => asVeskRecord(vesk, store),

  merge(
    id: number,
    vesk: Readonly<StoredVesk> | undefined,
    sent: Partial<VeskRecord>,
    { store }: Backend,
  ): StoredVesk {
    const fields = omit(sent, 'extend', 'suggestions', 'no_sections');
    const organization = fields.organization ?? FIRST_ORGANIZATION;
    const before = vesk ?? blankVesk(id, organization, store.users.get(fields.owner), store);
    const merged = { ...before, ...fields, id };
    // A given counter is the whole one; the rows of learners come on top of what is kept.
    const counted = countLearners(id, store);
    for (const name of counterNames) {
      const given = fields[name];
      if (typeof given === 'number') merged[name] = given - counted[name];
    }
    return merged;
  },
};

export const playlistStateView = {
  asSent: (playlist: Readonly<StoredPlaylist>, { store }: Backend) =>
    asPlaylistRecord(playlist, store),

  merge(
    id: number,
    playlist: Readonly<StoredPlaylist> | undefined,
    sent: Partial<PlaylistRecord>,
    { store }: Backend,
  ): StoredPlaylist {
    const fields = omit(sent, 'organization_logo', 'vesk_shares', 'success_rate');
    const organization = fields.organization ?? FIRST_ORGANIZATION;
    const before =
      playlist ?? blankPlaylist(id, organization, store.users.get(fields.creator), store);
    const shares = sent.vesk_shares?.map(
      ({ id: share, vesk, playlist_section = 'body' }, index) => ({
        id: share ?? store.newId('shares'),
        vesk,
        order: index + 1,
        playlist_section,
      }),
    );
    return { ...before, ...fields, id, vesk_shares: shares ?? before.vesk_shares };
  },
};
