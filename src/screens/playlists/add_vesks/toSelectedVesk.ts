import type { SelectedVeskEntry } from '@/data/content/open_playlist/createPlaylistSlice';
import type { VeskRecord } from '@/data/content/records/veskRecords';

/** What a playlist in work keeps of a vesk. */
export const toSelectedVesk = ({
  id,
  vesk_preview,
  cover_url,
  linked_cover_url,
  subject,
  watched,
  participants,
  comments,
  branding,
}: VeskRecord): SelectedVeskEntry => ({
  id,
  vesk_preview,
  cover_url,
  linked_cover_url,
  subject,
  watched,
  participants,
  comments,
  branding,
});
