import {
  EFeedSortField,
  EObjectType,
  ESortDirection,
  IFeedObjectType,
  type FeedPage,
  type FeedRecord,
} from '@/data/content/records/feedRecords';
import type { StoredUser } from '../accounts/accountRecords';
import { requireMember } from '../accounts/rights';
import { signedInUser } from '../accounts/sessions';
import type { RegisterRoutes } from '../server/Backend';
import { bodyOf, isRecord, oneOf, textOf, wholeNumber } from '../server/input';
import { Refusal } from '../server/Refusal';
import type { Store } from '../store/Store';
import type { StoredPlaylist, StoredVesk } from './contentRecords';
import { newestFirst, pageOf, veskLister, withName } from './lists';
import { asPlaylistRecord } from './playlistView';
import { asVeskRecord } from './veskView';

type Entry =
  | { content_type: 'vesk'; record: Readonly<StoredVesk>; maker: number | null }
  | { content_type: 'playlist' | 'quiz'; record: Readonly<StoredPlaylist>; maker: number | null };

/** Everything that an organization holds: vesks, playlists and quizzes in one list. */
export const feedRoutes: RegisterRoutes = (app, { store }) => {
  app.post('/api/feed/', async (request): Promise<FeedPage> => {
    const { filters = {}, sort = {}, page = 1, page_size = 15 } = bodyOf(request);
    if (!isRecord(filters) || !isRecord(sort)) {
      throw new Refusal(400, '"filters" and "sort" have to be records.');
    }
    const organization = wholeNumber(filters.organization, 'organization');
    const user = signedInUser(request, store);
    requireMember(user, organization);
    const entries = entriesOf(user, organization, store).filter(fitting(filters));
    const number = wholeNumber(page, 'page');
    const { records, pages } = pageOf(sorted(entries, sort), number, page_size);
    return {
      total_pages: pages,
      page: number,
      results: records.map(entry => asFeedRecord(entry, store)),
    };
  });
};

function entriesOf(user: Readonly<StoredUser>, organization: number, store: Store): Entry[] {
  const vesks = store.vesks
    .all()
    .filter(veskLister(user, organization))
    .map(record => ({ content_type: EObjectType.vesk, record, maker: record.owner }));
  const playlists = store.playlists
    .all()
    .filter(playlist => playlist.organization === organization)
    .map(record => ({
      content_type: record.is_quiz ? EObjectType.quiz : EObjectType.playlist,
      record,
      maker: record.creator,
    }));
  return [...vesks, ...playlists];
}

function fitting({ type = [IFeedObjectType.all], creatorIds, search }: Record<string, unknown>) {
  if (!Array.isArray(type)) throw new Refusal(400, '"type" has to be a list.');
  const types = type.map(each => oneOf(each, IFeedObjectType, 'type'));
  if (creatorIds !== undefined && !Array.isArray(creatorIds)) {
    throw new Refusal(400, '"creatorIds" has to be a list of user ids.');
  }
  const isNamed = withName(search === undefined ? '' : textOf(search, 'search'));
  return ({ content_type, record, maker }: Entry) =>
    (types.includes(IFeedObjectType.all) || types.includes(content_type)) &&
    (!creatorIds || creatorIds.includes(maker)) &&
    isNamed(record);
}

function sorted(entries: Entry[], sort: Record<string, unknown>) {
  const field = oneOf(sort.field ?? EFeedSortField.created_at, EFeedSortField, 'field');
  const direction = oneOf(sort.direction ?? ESortDirection.desc, ESortDirection, 'direction');
  const byRecord = new Map(entries.map(entry => [entry.record, entry]));
  const newest = newestFirst(entries.map(({ record }) => record)).map(each => byRecord.get(each)!);
  if (field === EFeedSortField.created_at) {
    return direction === ESortDirection.desc ? newest : newest.toReversed();
  }
  const { compare } = new Intl.Collator('en', { numeric: true, sensitivity: 'base' });
  const sign = direction === ESortDirection.asc ? 1 : -1;
  return newest.sort((a, b) => sign * compare(a.record.subject, b.record.subject));
}

function asFeedRecord(entry: Entry, store: Store): FeedRecord {
  return entry.content_type === EObjectType.vesk
    ? { content_type: entry.content_type, ...asVeskRecord(entry.record, store) }
    : { content_type: entry.content_type, ...asPlaylistRecord(entry.record, store) };
}
