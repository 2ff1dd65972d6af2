import { useCallback, useMemo, useState, useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { configSelector } from '@/core/activity/appActivitySelectors';
import { logError } from '@/core/activity/appActivitySlice';
import { Tabs, isExploreLandingSelector } from '@/core/home_state/homeScreenSlice';
import { navigate } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { isContentCreatorSelector } from '@/data/accounts/auth/authSelectors';
import {
  exploreVesksSelector,
  fetchExploreVesksRequest,
} from '@/data/content/explore/exploreVesksSlice';
import type { VeskShare } from '@/data/content/records/playlistRecords';
import { hasVesksSelector } from '@/data/content/vesks/veskSelectors';
import { isFirstTime } from '@/platform/storage/isFirstTime';
import { EmptyList } from '@/shared/cards/grid/EmptyList';
import { FeedGridList } from '@/shared/cards/grid/FeedGridList';
import { lazyOverlay } from '@/ui/lazy/lazyOverlay';
import { CreateFirstVesk } from '../home_feed/CreateFirstVesk';
import { FoundStatus } from '../home_feed/FoundStatus';
import { listPlaces } from '../listPlaces';
import { useReload } from '../useReload';
import { buildInspirationTabs, type InspirationTab } from './buildInspirationTabs';
import { ExploreLabels } from './ExploreLabels';
import { getResults, toggleTab } from './exploreSelection';
import { ExploreVeskItem } from './ExploreVeskItem';
import { useAnsweredTags } from './useAnsweredTags';

const { StackName, PreviewExploreVesk } = Routes.PreviewStack;

const openPreview = (vesk: VeskShare) =>
  navigate(StackName, { screen: PreviewExploreVesk, params: { vesk } });

const renderItem = ({ item, index }: { item: VeskShare; index: number }) => (
  <ExploreVeskItem index={index} onPress={openPreview} veskShare={item} />
);

/** There is no list, which is no failure of a search. */
const renderEmptyList = () => <NothingToExplore />;

/** Vesks by others, to look at and to start from. The main stack has loaded them. */
export function ExploreVesksFeed({ searchStr = '' }: { searchStr?: string }) {
  const dispatch = useDispatch();
  const { isFetching, isFailed, vesks } = useSelector(exploreVesksSelector);
  const { results, ...tabs } = useInspirationVesksTabs({ searchStr });

  const retry = useCallback(() => dispatch(fetchExploreVesksRequest()), [dispatch]);
  const reload = useReload(Tabs.EXPLORE);

  const isEmpty = !isFetching && vesks.length === 0;
  return (
    <>
      {!(isFailed && isEmpty) && (
        // A search looks through all topics.
        <View style={searchStr !== '' && styles.faded}>
          <ExploreLabels {...tabs} showSecondTitle={results.length > 0} />
        </View>
      )}
      {!isEmpty && <ExploreTutorial />}
      <FoundStatus count={results.length} isSearched={searchStr !== '' && !isFetching} />
      <FeedGridList
        isSmall
        // A search without a match is no failure.
        isFailed={isFailed && isEmpty}
        isLoading={isFetching}
        items={results}
        onPullToRefresh={reload}
        onRetry={retry}
        renderEmptyList={isEmpty && !searchStr ? renderEmptyList : undefined}
        place={listPlaces[Tabs.EXPLORE]}
        renderItem={renderItem}
      />
    </>
  );
}

function NothingToExplore() {
  const { t } = useTranslation();
  const isCreator = useSelector(isContentCreatorSelector);
  const hasVesks = useSelector(hasVesksSelector);
  // A newcomer's home opens here.
  if (isCreator && !hasVesks) return <CreateFirstVesk />;
  return <EmptyList message={t('homeScreen.emptyExplore')} />;
}

/** The tabs of the explore list, which of them are selected, and the vesks to show for it. */
function useInspirationVesksTabs({ searchStr = '' }: { searchStr?: string }) {
  const { vesks } = useSelector(exploreVesksSelector);
  const { useCases, industries } = useAnsweredTags();
  const tabSet = useMemo(
    () => buildInspirationTabs(vesks, useCases, industries),
    [vesks, useCases, industries],
  );

  // Other tabs than those it was made for start with their own selection.
  const [made, setMade] = useState({ tabSet, tabs: tabSet.initialSelectedTabs });
  const selectedTabs = made.tabSet === tabSet ? made.tabs : tabSet.initialSelectedTabs;
  const select = (tabs: readonly InspirationTab[]) => setMade({ tabSet, tabs: [...tabs] });

  const results = useMemo(
    () => getResults(vesks, tabSet, selectedTabs, searchStr),
    [vesks, tabSet, selectedTabs, searchStr],
  );
  return {
    tabs: tabSet.tabs,
    selectedTabs,
    results,
    selectAllTabs: () => select([]),
    toggleTabIsSelected: (tab: InspirationTab) =>
      select(toggleTab(selectedTabs, tab, tabSet.tabs.length)),
  };
}

const ExploreVeskTutorialVideo = lazyOverlay(async () => {
  return (await import('@/shared/media/video_modal/ExploreVeskTutorialVideo'))
    .ExploreVeskTutorialVideo;
});

const WATCHED = 'exploreTutorialWatched';

/** Opens by itself at the first visit on this device that the user has chosen, and never again. */
function ExploreTutorial() {
  const dispatch = useDispatch();
  const hasVideo = Boolean(useSelector(configSelector)?.video?.exploreVesks);
  const isLanding = useSelector(isExploreLandingSelector);
  const [isVisible, setIsVisible] = useState(false);
  const isDue = hasVideo && !isLanding;

  useEffect(() => {
    if (!isDue) return;
    isFirstTime(WATCHED)
      .then(isFirst => isFirst && setIsVisible(true))
      .catch(error => dispatch(logError({ event: 'ExploreTutorial: error', error })));
  }, [dispatch, isDue]);

  if (!isDue) return null;
  return <ExploreVeskTutorialVideo isVisible={isVisible} onClose={() => setIsVisible(false)} />;
}

const styles = StyleSheet.create({ faded: { opacity: 0.4 } });
