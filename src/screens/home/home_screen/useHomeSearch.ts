import { useEffect, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { homeTabsActiveTabSelector, Tabs } from '@/core/home_state/homeScreenSlice';
import { isLoadingSelector, searchStrSelector } from '@/data/content/feed/feedSelectors';
import { loadNextPage, setSearchStr } from '@/data/content/feed/feedSlice';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { isFetchingExploreSelector } from '@/data/content/explore/exploreVesksSlice';

/**
 * One search field for both tabs, each with a text of its own. The server searches the feed; the
 * explore list is all here and gets the text from the screen.
 */
export function useHomeSearch() {
  const dispatch = useDispatch();
  const activeTab = useSelector(homeTabsActiveTabSelector);
  const feedText = useSelector(searchStrSelector);
  const isFeedLoading = useSelector(isLoadingSelector);
  const isExploreLoading = useSelector(isFetchingExploreSelector);
  const [isOpen, setIsOpen] = useState(false);
  const [exploreText, setExploreText] = useState('');

  const isFeed = activeTab === Tabs.FEED;
  const text = isFeed ? feedText : exploreText;
  const track = (event: string) =>
    dispatch(trackEvent({ event, props: { search_category: isFeed ? 'feed' : 'explore' } }));

  const open = () => {
    track('search_open');
    setIsOpen(true);
  };

  const edit = (newText: string) => {
    if (newText.length === 1) track('search_typing');
    if (newText === text) return;
    if (!isFeed) {
      setExploreText(newText);
      return;
    }
    dispatch(setSearchStr(newText));
    // Whoever ends the search types no more.
    dispatch(loadNextPage({ reset: true, debounce: newText !== '' }));
  };

  const close = () => {
    if (!isOpen) return;
    track('search_close');
    edit('');
    setIsOpen(false);
  };

  const tabOfField = useRef(activeTab);
  const closeOnNewTab = useEffectEvent(close);
  useEffect(() => {
    if (tabOfField.current !== activeTab) closeOnNewTab();
    tabOfField.current = activeTab;
  }, [activeTab]);

  const isSearching = isFeed ? isFeedLoading : isExploreLoading;
  return { isOpen, text, exploreText, isSearching, open, edit, close };
}

export type HomeSearch = ReturnType<typeof useHomeSearch>;
