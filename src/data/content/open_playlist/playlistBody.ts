import isEqual from 'fast-deep-equal';
import type { OrganizationRecord } from '@/data/accounts/userRecords';
import type { PlaylistBody } from '@/data/content/playlists/playlistApi';
import {
  EPlaylistSection,
  type PlaylistRecord,
  type VeskShare,
} from '@/data/content/records/playlistRecords';
import { mergeItems } from '@/data/content/saving/mergeChanges';
import {
  copyOf,
  type CreatePlaylistState,
  type PlaylistCopy,
  type SelectedVeskEntry,
} from './playlistCopy';
import { introFirst } from './quizEntries';

const fieldsOf = ({ subject, description, linkedCoverUrl, playlistSettings }: PlaylistCopy) => ({
  subject,
  description,
  linked_cover_url: linkedCoverUrl,
  ...playlistSettings,
});

const idsOf = (entries: SelectedVeskEntry[]) => introFirst(entries).map(({ id }) => id);

/** As the list of a record, which the server completes. */
export const toShares = (entries: SelectedVeskEntry[], shares: VeskShare[] = []) =>
  introFirst(entries).map(
    ({ id: vesk, playlist_section = EPlaylistSection.BODY, ...entry }, index) =>
      ({
        ...shares.find(share => share.vesk === vesk),
        ...entry,
        vesk,
        playlist_section,
        order: index + 1,
      }) as VeskShare,
  );

/** What the creator has changed of a playlist that the server has. */
export function changesOf(copy: CreatePlaylistState): Partial<PlaylistRecord> {
  const before = copyOf(copy.editedPlaylist ?? {});
  const saved = fieldsOf(before);
  const changed = Object.entries(fieldsOf(copy)).filter(
    ([field, value]) => value !== saved[field as keyof typeof saved],
  );
  const isOrdered = isEqual(idsOf(copy.selectedVesks), idsOf(before.selectedVesks));
  const vesk_shares = toShares(copy.selectedVesks, copy.editedPlaylist?.vesk_shares);
  return { ...(!isOrdered && { vesk_shares }), ...Object.fromEntries(changed) };
}

const toSent = ({ vesk, playlist_section }: VeskShare) => ({ vesk, playlist_section });

/** Vesks that were added or taken out elsewhere stay so; known ones keep their shares, and so their links. */
export function mergeShares(base: VeskShare[], stored: VeskShare[], here: VeskShare[]) {
  const [before, now, typed] = [base, stored, here].map(list => list.map(toSent));
  const merged = introFirst(mergeItems(before, now, typed, ({ vesk }) => vesk));
  if (isEqual(merged, now)) return stored;
  return merged.map((sent, index) => {
    const share = stored.find(({ vesk }) => vesk === sent.vesk);
    return { ...sent, order: index + 1, ...(share && { id: share.id }) };
  }) as VeskShare[];
}

export const formatNewPlaylist = (
  copy: PlaylistCopy,
  { id, default_sharing_mode }: Partial<OrganizationRecord>,
): PlaylistBody => ({
  organization: id,
  ...fieldsOf(copy),
  is_quiz: copy.is_quiz,
  vesk_shares: introFirst(copy.selectedVesks).map(({ id: vesk, playlist_section }, index) => ({
    vesk,
    order: index + 1,
    ...(playlist_section && { playlist_section }),
  })),
  ...(default_sharing_mode && { sharing_mode: default_sharing_mode }),
});
