import { EPlaylistSection } from '@/data/content/records/playlistRecords';
import { EShareMode } from '@/data/content/records/shareMode';
import type { StoredUser } from '../accounts/accountRecords';
import { isRecord, oneOf, wholeNumber } from '../server/input';
import { Refusal } from '../server/Refusal';
import type { Store } from '../store/Store';
import type { StoredPlaylist, StoredShare } from './contentRecords';
import { coverFields, flagOf, longText, nameOf } from './veskFields';

type Fields = Record<string, unknown>;

const readers = {
  subject: nameOf,
  description: (value: unknown) => longText(value ?? '', 'description'),
  is_quiz: (value: unknown) => flagOf(value, 'is_quiz'),
  is_public: (value: unknown) => flagOf(value, 'is_public'),
  is_linear: (value: unknown) => flagOf(value, 'is_linear'),
  sharing_mode: (value: unknown) => oneOf(value, EShareMode, 'sharing_mode'),
};

/** The fields that a client may write; all others are ignored. */
export function writablePlaylistFields(
  sent: Fields,
  before: Readonly<StoredPlaylist>,
  user: Readonly<StoredUser>,
  store: Store,
): Partial<StoredPlaylist> {
  const fields: Fields = coverFields(sent, user, store);
  for (const [name, read] of Object.entries(readers)) {
    if (sent[name] !== undefined) fields[name] = read(sent[name]);
  }
  if (sent.vesk_shares !== undefined) fields.vesk_shares = readShares(sent, before, store);
  return fields;
}

/**
 * The whole new list: named shares keep their ids, and with them their links; the others are new.
 * A vesk that was deleted a moment ago may still be in the list and is passed over.
 */
function readShares(
  { vesk_shares }: Fields,
  before: Readonly<StoredPlaylist>,
  store: Store,
): StoredShare[] {
  if (!Array.isArray(vesk_shares) || !vesk_shares.every(isRecord)) {
    throw new Refusal(400, '"vesk_shares" has to be a list of records.');
  }
  const known = new Map(before.vesk_shares.map(share => [share.id, share]));
  return vesk_shares
    .filter(({ vesk }) => store.vesks.get(wholeNumber(vesk, 'vesk')))
    .map((sent, index): StoredShare => {
      const vesk = wholeNumber(sent.vesk, 'vesk');
      if (store.vesks.get(vesk)?.organization !== before.organization) {
        throw new Refusal(403, `Vesk ${vesk} belongs to another organization.`);
      }
      const share = known.get(Number(sent.id));
      if (share) known.delete(share.id);
      return {
        id: share?.vesk === vesk ? share.id : store.newId('shares'),
        vesk,
        order: index + 1,
        playlist_section: oneOf(
          sent.playlist_section ?? EPlaylistSection.BODY,
          EPlaylistSection,
          'playlist_section',
        ),
      };
    });
}
