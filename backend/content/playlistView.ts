import type { PlaylistRecord, VeskShare } from '@/data/content/records/playlistRecords';
import { fullName } from '../accounts/userView';
import { omit } from '../store/omit';
import type { Store } from '../store/Store';
import type { StoredPlaylist, StoredShare } from './contentRecords';
import { successRateOf } from './learnersOf';

/** A playlist or quiz as the API sends it, with its vesks as they are now. */
export function asPlaylistRecord(playlist: Readonly<StoredPlaylist>, store: Store): PlaylistRecord {
  const creator = store.users.get(playlist.creator);
  return {
    ...omit(playlist, 'created_at', 'settings', 'learners', 'answered', 'isNoticeSent'),
    creator: playlist.creator as number,
    creator_name: creator ? fullName(creator) : playlist.creator_name,
    success_rate: successRateOf(playlist, store),
    organization_logo: store.organizations.get(playlist.organization)?.brand_icon ?? '',
    vesk_shares: playlist.vesk_shares.flatMap(share => asVeskShare(share, store) ?? []),
  };
}

function asVeskShare(share: StoredShare, store: Store): VeskShare | undefined {
  const vesk = store.vesks.get(share.vesk);
  return (
    vesk && {
      ...share,
      subject: vesk.subject,
      cover_url: vesk.cover_url,
      linked_cover_url: vesk.linked_cover_url,
      branding: vesk.branding,
      no_sections: vesk.vesk_sections.length === 0,
      vesk_use_case_tags: vesk.use_case_tags ?? [],
      vesk_industry_tags: vesk.industry_tags ?? [],
    }
  );
}
