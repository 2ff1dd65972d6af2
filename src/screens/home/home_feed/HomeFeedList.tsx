import { useCallback, useEffect, useState } from 'react';
import { useSelector, useStore, useDispatch } from 'react-redux';
import { Tabs } from '@/core/home_state/homeScreenSlice';
import { activeOrganizationSelector, userIdSelector } from '@/data/accounts/auth/authSelectors';
import { trackDraftEvents } from '@/data/content/drafts/draftsSlice';
import {
  canLoadMoreSelector,
  filtersKeySelector,
  isAwaitedSelector,
  isFailedSelector,
  isLoadingSelector,
  nextPageSelector,
  resultsSelector,
  searchStrSelector,
} from '@/data/content/feed/feedSelectors';
import { loadNextPage, type FeedEntry } from '@/data/content/feed/feedSlice';
import { EObjectType } from '@/data/content/records/feedRecords';
import { useCoverPicker } from '@/shared/cards/card/useCoverPicker';
import { FeedGridList } from '@/shared/cards/grid/FeedGridList';
import { listPlaces } from '../listPlaces';
import { useReload } from '../useReload';
import type { RootState } from '@/root/store/rootReducer';
import { EmptyFeed } from './EmptyFeed';
import { FeedItem } from './FeedItem';
import { FoundStatus } from './FoundStatus';

const keyOf = ({ content_type, id }: FeedEntry) => `${content_type} ${id}`;

const renderEmptyFeed = () => <EmptyFeed />;

/** The active organization's vesks, playlists and quizzes. Others load and filter the feed. */
export function HomeFeedList() {
  const store = useStore<RootState>();
  const results = useStayingResults();
  const isLoading = useSelector(isLoadingSelector);
  const isFailed = useSelector(isFailedSelector);
  const isSearched = useSelector(searchStrSelector) !== '';
  // Nothing has been asked yet, as right after a change of the organization.
  const isFirstPageToCome = useSelector(nextPageSelector) === 1 && !isFailed;
  const { open: addCover, dialogs } = useCoverPicker();
  useDraftReport(results);

  const renderItem = useCallback(
    ({ item, index }: { item: FeedEntry; index: number }) => (
      <FeedItem item={item} index={index} onAddCover={addCover} />
    ),
    [addCover],
  );
  // What the list was drawn with may be out of date when it calls.
  const loadMore = useCallback(() => {
    if (canLoadMoreSelector(store.getState())) store.dispatch(loadNextPage({}));
  }, [store]);
  const retry = useCallback(() => store.dispatch(loadNextPage({})), [store]);
  const reload = useReload(Tabs.FEED);

  return (
    <>
      <FoundStatus count={results.length} isSearched={isSearched && !isLoading && !isFailed} />
      <FeedGridList
        isFailed={isFailed}
        isLoading={isLoading || isFirstPageToCome}
        items={results}
        keyExtractor={keyOf}
        onEndReached={loadMore}
        onPullToRefresh={reload}
        onRetry={retry}
        renderEmptyList={renderEmptyFeed}
        place={listPlaces[Tabs.FEED]}
        renderItem={renderItem}
      />
      {dialogs}
    </>
  );
}

/** The list stays in sight while the same one is asked for anew, from its top. */
function useStayingResults() {
  const results = useSelector(resultsSelector);
  const isAwaited = useSelector(isAwaitedSelector);
  const { id } = useSelector(activeOrganizationSelector);
  const filters = `${id} ${useSelector(filtersKeySelector)}`;
  const [last, setLast] = useState({ results, filters });
  const isSame = last.filters === filters;
  if (!isSame || (!isAwaited && last.results !== results)) setLast({ results, filters });
  const stays = isAwaited && isSame && last.results.length > 0;
  useEffect(() => {
    if (stays) listPlaces[Tabs.FEED].scrollUp();
  }, [stays]);
  return stays ? last.results : results;
}

/** Tells the drafts which vesks the feed shows: the workflow knows whose turn it is to be counted. */
function useDraftReport(entries: FeedEntry[]) {
  const dispatch = useDispatch();
  const userId = useSelector(userIdSelector);
  const organizationId = useSelector(activeOrganizationSelector).id;
  useEffect(() => {
    if (!userId) return;
    // Playlists have ids of their own, which may be those of other vesks.
    const vesks = entries.filter(({ content_type }) => content_type === EObjectType.vesk);
    dispatch(trackDraftEvents({ veskIds: vesks.map(({ id }) => id) }));
  }, [dispatch, userId, organizationId, entries]);
}
