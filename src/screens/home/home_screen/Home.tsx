import { useDeferredValue, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { activeOrganizationSelector } from '@/data/accounts/auth/authSelectors';
import { getCreators } from '@/data/accounts/organizations/organizationSlice';
import {
  activePanelSelector,
  homeTabsActiveTabSelector,
  Tabs,
} from '@/core/home_state/homeScreenSlice';
import { useRestoreVideoModal } from '@/screens/home/restore/useRestoreVideoModal';
import { ExploreVesksFeed } from '@/screens/home/explore/ExploreVesksFeed';
import { HomeFeedList } from '@/screens/home/home_feed/HomeFeedList';
import { isWeb } from '@/platform/os';
import { FeedControls } from '../feed_filters/FeedControls';
import { useInert } from '@/shared/side_menu/useInert';
import { Panels } from '../panels/Panels';
import { HomeTabBar } from '../tab_bar/HomeTabBar';
import { useTabBarHeight } from '../tab_bar/useTabBarHeight';
import { HomeHeader } from './HomeHeader';
import { useFreshFigures } from './useFreshFigures';
import { useHomeSearch } from './useHomeSearch';

// Made once: typing in the search field draws none of it anew.
const feed = (
  <>
    <FeedControls />
    <HomeFeedList />
  </>
);
const panels = <Panels />;

/** Where a signed-in user lands: the organization's own content, or ideas to start from. */
export function Home() {
  const dispatch = useDispatch();
  const activeTab = useSelector(homeTabsActiveTabSelector);
  const organizationId = useSelector(activeOrganizationSelector).id;
  const search = useHomeSearch();
  const isPanelOpen = useSelector(activePanelSelector) !== null;
  const tab = useInert(isPanelOpen);
  // They wait until the cards are there, unless somebody is quicker.
  const hasPanels = useDeferredValue(true, false) || isPanelOpen;
  const marginBottom = useTabBarHeight();
  const restoreOffer = useRestoreVideoModal();
  useFreshFigures();

  useEffect(() => {
    if (!isPanelOpen) dispatch(trackEvent({ event: 'close_panel' }));
  }, [dispatch, isPanelOpen]);
  useEffect(() => {
    if (organizationId !== undefined) dispatch(getCreators());
  }, [dispatch, organizationId]);

  return (
    <View style={styles.home} testID="home">
      <HomeHeader search={search} />
      <View style={styles.body}>
        {/* Before the list: keys would never come to the end of that. */}
        {!isWeb && <HomeTabBar />}
        <View {...tab} style={[styles.tab, { marginBottom }]}>
          {activeTab === Tabs.FEED ? feed : <ExploreVesksFeed searchStr={search.exploreText} />}
        </View>
        {hasPanels && panels}
      </View>
      {restoreOffer}
    </View>
  );
}

const styles = StyleSheet.create({
  home: { flex: 1 },
  // Panels wait below its lower edge.
  body: { flex: 1, overflow: 'hidden' },
  tab: { flex: 1 },
});
