import { useCallback } from 'react';
import { useDispatch } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { Tabs } from '@/core/home_state/homeScreenSlice';
import { loadNextPage } from '@/data/content/feed/feedSlice';
import { fetchExploreVesksRequest } from '@/data/content/explore/exploreVesksSlice';

/** Loads what a tab of the home shows anew, because the user asks for it. */
export function useReload(tab: Tabs) {
  const dispatch = useDispatch();
  return useCallback(() => {
    const isFeed = tab === Tabs.FEED;
    const page_title = isFeed ? 'feed' : 'vesks_list';
    dispatch(trackEvent({ event: 'reload', props: { page_title } }));
    dispatch(isFeed ? loadNextPage({ reset: true }) : fetchExploreVesksRequest());
  }, [dispatch, tab]);
}
