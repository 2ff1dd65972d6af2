import { call, delay, put, select, takeLeading, type SagaGenerator } from 'typed-redux-saga';
import { whileInOrganization } from '@/data/accounts/session/signInAttempt';
import {
  activeOrganizationIdSelector,
  activeOrganizationSelector,
} from '@/data/accounts/auth/authSelectors';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { untilHomeShown } from '@/core/navigation/untilHomeShown';
import { unchangedSince } from '@/data/content/records/unchangedSince';
import { setPlaylists } from '@/data/content/playlists/playlistActions';
import { playlistSelector, playlistsMapSelector } from '@/data/content/playlists/playlistSelectors';
import {
  EObjectType,
  IFeedObjectType,
  type FeedPage,
  type FeedRequest,
} from '@/data/content/records/feedRecords';
import { fetchHasVesks, setHasVesks, setVesks } from '@/data/content/vesks/veskActions';
import { veskSelector, vesksMapSelector } from '@/data/content/vesks/veskSelectors';
import { getFeed } from './feedApi';
import * as list from './feedSlice';
import type { FeedState } from './feedSlice';
import { takePageRequests } from './takePageRequests';
import { PAGE_SIZE, toFeedRequest } from './toFeedRequest';

/** Of the pages that were scrolled through, so many are asked for again. */
const REFRESHED_PAGES = 3;

export function* feedSagaWatcher() {
  yield* takeLeading(list.refreshCards, whileInOrganization('refreshCardsSaga', refreshCardsSaga));
  yield* takePageRequests(list, loadPage, untilHomeShown);
}

function* loadPage(): SagaGenerator<void> {
  // The user record may still be the old one right after a join, or have no choice yet.
  const organization =
    (yield* select(activeOrganizationIdSelector)) || (yield* select(activeOrganizationSelector)).id;
  const feed = yield* select(({ feed: state }: { feed: FeedState }) => state);
  const props = { search_term: feed.searchStr, search_category: 'feed' };
  yield* put(trackEvent({ event: 'search', props }));
  if (!organization) {
    yield* put(list.loadResultsSuccess({ results: [], nextPage: null }));
    yield* put(list.setHasUserContent());
  } else if (feed.nextPage !== null) {
    const request = toFeedRequest(feed, organization, feed.nextPage);
    yield* call(storePage, yield* call(fetchPage, request), request);
  }
}

type FeedRecord = FeedPage['results'][number];
const asVesk = (record: FeedRecord) => (record.content_type === EObjectType.vesk ? [record] : []);
const asPlaylist = (record: FeedRecord) =>
  record.content_type === EObjectType.vesk ? [] : [record];

/** One odd record must not keep the others away. */
const isWhole = (record: FeedRecord | null) =>
  typeof record?.id === 'number' &&
  (record.content_type === EObjectType.vesk || Array.isArray(record.vesk_shares));

function* refreshCardsSaga(): SagaGenerator<void> {
  // A new list that has waited for the home is fresh enough.
  yield* delay(0);
  const { id: organization } = yield* select(activeOrganizationSelector);
  const feed = yield* select(({ feed: state }: { feed: FeedState }) => state);
  if (!organization || feed.isLoading) return;
  const pages = Math.min(Math.ceil(feed.results.length / PAGE_SIZE), REFRESHED_PAGES);
  for (let page = 1; page <= pages; page += 1) {
    yield* call(fetchPage, toFeedRequest(feed, organization, page));
  }
}

/** Its records go to their stores, but not over what was saved since it was asked for. */
function* fetchPage(request: FeedRequest): SagaGenerator<FeedPage> {
  const vesks = yield* select(vesksMapSelector);
  const playlists = yield* select(playlistsMapSelector);
  const { data } = yield* call(getFeed, request);
  const results = data.results.filter(isWhole);
  const newVesks = results.flatMap(asVesk);
  const newPlaylists = results.flatMap(asPlaylist);
  yield* put(setVesks(unchangedSince(vesks, yield* select(vesksMapSelector), newVesks)));
  yield* put(
    setPlaylists(unchangedSince(playlists, yield* select(playlistsMapSelector), newPlaylists)),
  );
  return { ...data, results };
}

/** The feed keeps who they are. */
function* storePage(data: FeedPage, { filters }: FeedRequest) {
  const { page, total_pages } = data;
  const { deletedVesks } = yield* select(veskSelector);
  const { deletedPlaylists } = yield* select(playlistSelector);
  const results = data.results.filter(({ content_type, id }) =>
    content_type === EObjectType.vesk ? !deletedVesks[id] : !deletedPlaylists[id],
  );
  yield* put(
    list.loadResultsSuccess({
      results: results.map(({ content_type, id }) => ({ content_type, id })),
      nextPage: total_pages > page ? page + 1 : null,
    }),
  );
  const isUnfiltered =
    !filters.search && !filters.creatorIds && filters.type.join() === IFeedObjectType.all;
  const isStart = isUnfiltered && page === 1;
  if (results.some(({ content_type }) => content_type === EObjectType.vesk)) {
    yield* put(setHasVesks(true));
  } else if (isStart) yield* put(fetchHasVesks());
  if (isStart) yield* put(list.setHasUserContent());
}
