import { useCallback, useEffect } from 'react';
import { useSelector, useStore } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import {
  canLoadMoreSelector,
  isFailedSelector,
  isLoadingSelector,
  nextPageSelector,
  resultsSelector,
} from '@/data/content/vesks_feed/vesksFeedSelectors';
import { loadNextPage } from '@/data/content/vesks_feed/vesksFeedSlice';
import type { RootState } from '@/root/store/rootReducer';

/** The vesks to choose from, for the grid that shows them. */
export function useVeskList() {
  const store = useStore<RootState>();
  const items = useSelector(resultsSelector);
  const isLoading = useSelector(isLoadingSelector);
  const isFailed = useSelector(isFailedSelector);
  const isFirstPageToCome = useSelector(nextPageSelector) === 1 && !isFailed;

  // Also when the list was emptied under the screen, as by another organization.
  const isToBeLoaded = isFirstPageToCome && !isLoading;
  useEffect(() => {
    if (isToBeLoaded) store.dispatch(loadNextPage({ reset: true }));
  }, [isToBeLoaded, store]);

  return {
    items,
    isLoading: isLoading || isFirstPageToCome,
    isFailed,
    // What the list was drawn with may be out of date when it calls.
    onEndReached: useCallback(() => {
      if (canLoadMoreSelector(store.getState())) store.dispatch(loadNextPage({}));
    }, [store]),
    onRetry: useCallback(() => store.dispatch(loadNextPage({})), [store]),
    onPullToRefresh: useCallback(() => {
      const props = { page_title: 'AddVesksToPlaylist' };
      store.dispatch(trackEvent({ event: 'reload', props }));
      store.dispatch(loadNextPage({ reset: true }));
    }, [store]),
  };
}
