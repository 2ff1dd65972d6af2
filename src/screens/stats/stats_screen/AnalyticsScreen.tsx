import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useFocusEffect, useNavigationState, useRoute } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import type { ScreenRoute } from '@/core/routes/routeParams';
import { trackEvent } from '@/core/activity/appActivitySlice';
import {
  organizationAttributesErrorSelector,
  organizationAttributesSelector,
} from '@/data/stats/attributes/attributesSelectors';
import { getOrganizationAttributes } from '@/data/stats/attributes/attributesSlice';
import {
  currentListSelector,
  hasDistributionsSelector,
  openVeskSelector,
} from '@/data/stats/lists/analyticsSelectors';
import { EAnalyticsScreenTabs, ECurrentList } from '@/data/stats/statsRecords';
import type { RootState } from '@/root/store/rootReducer';
import { FullScreenLoader } from '@/ui/loaders/FullScreenLoader';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { fontSizes, tones, colors } from '@/ui/theme/theme';
import { statsTabs } from '../analytics_tabs/statsTabs';
import { useAnalyticsTabs } from '../analytics_tabs/useAnalyticsTabs';
import { AttributesFilter } from '../attribute_filter/AttributesFilter';
import { BreakdownScreen } from '../breakdown/BreakdownScreen';
import { useHasOrganizationAttributes } from '../breakdown/useHasAttributesToRender';
import { Error } from '../Error';
import { ExplanationVideoModal } from './ExplanationVideoModal';
import { FilterMenuBottomSheet } from '../filter_menu/FilterMenuBottomSheet';
import { PeopleScreen } from '../people/PeopleScreen';
import { AnalyticsHeader } from './AnalyticsHeader';
import { StatsTabBar } from './StatsTabBar';

const Tabs = createBottomTabNavigator();
const tabs = Object.values(EAnalyticsScreenTabs);
const tabOf = (name?: string) => tabs.find(tab => tab === name) ?? EAnalyticsScreenTabs.OVERVIEW;
const screenOptions = { headerShown: false, sceneStyle: { backgroundColor: colors.white } };

/** The statistics of the open vesk: four tabs, each by attribute or person by person. */
export function AnalyticsScreen() {
  const { params } = useRoute<ScreenRoute<'Stats'>>();
  const [currentTab, setCurrentTab] = useState(() => tabOf(params?.initialRouteName));
  return (
    <View style={styles.screen} testID="stats-screen">
      <AnalyticsHeader tab={currentTab} />
      <Content initialTab={currentTab} onTabChange={setCurrentTab} />
      <FilterMenuBottomSheet />
      <ExplanationVideoModal />
    </View>
  );
}

interface ContentProps {
  initialTab: EAnalyticsScreenTabs;
  onTabChange: (tab: EAnalyticsScreenTabs) => void;
}

/** Everything below takes the attributes, and the filter that the distributions set, as known. */
function Content({ initialTab, onTabChange }: ContentProps) {
  const dispatch = useDispatch();
  // Not the attributes themselves: each that arrives would draw all of this anew.
  const hasAttributes = useSelector(
    (state: RootState) => organizationAttributesSelector(state) !== null,
  );
  const hasFailed = Boolean(useSelector(organizationAttributesErrorSelector));
  const isDistributionKnown = useSelector(hasDistributionsSelector) !== null;
  const vesk = useSelector(openVeskSelector);
  if (hasFailed && !hasAttributes) {
    const retry = () => dispatch(getOrganizationAttributes({ organizationId: vesk?.organization }));
    return <Error onRefresh={retry} />;
  }
  if (!hasAttributes || !isDistributionKnown) return <FullScreenLoader />;
  return (
    <View style={styles.column}>
      <AttributesFilter />
      <Tabs.Navigator
        backBehavior="none"
        initialRouteName={initialTab}
        screenListeners={({ route }) => ({ focus: () => onTabChange(tabOf(route.name)) })}
        screenOptions={screenOptions}
        tabBar={props => <StatsTabBar {...props} />}
      >
        {tabs.map(tab => (
          <Tabs.Screen key={tab} component={StatsTab} name={tab} />
        ))}
      </Tabs.Navigator>
    </View>
  );
}

function StatsTab({ route }: { route: { name: string } }) {
  const isInFront = useNavigationState(({ routes, index }) => routes[index].name === route.name);
  const dispatch = useDispatch();
  const tab = tabOf(route.name);
  const currentList = useSelector(currentListSelector);
  const hasAttributes = useHasOrganizationAttributes();
  const page_title = statsTabs[tab].pageTitle;
  useFocusEffect(
    useCallback(() => {
      dispatch(trackEvent({ event: 'pageview', props: { page_title } }));
    }, [dispatch, page_title]),
  );
  const missing = useMissingSection(tab);
  const showsPeople = currentList === ECurrentList.USERS || !hasAttributes;
  return (
    // In a browser the other tabs would stay in the order of the keyboard.
    <View style={[styles.screen, !isInFront && styles.away]}>
      {missing ? (
        <Text style={styles.missing}>{missing}</Text>
      ) : showsPeople ? (
        <PeopleScreen tab={tab} />
      ) : (
        <BreakdownScreen tab={tab} />
      )}
    </View>
  );
}

/** Links also lead to tabs for which the vesk has nothing: then this says what it lacks. */
function useMissingSection(tab: EAnalyticsScreenTabs) {
  const { t } = useTranslation();
  const metrics = useAnalyticsTabs();
  const vesk = useSelector(openVeskSelector);
  if (!vesk?.vesk_sections || tab === 'overview' || metrics.includes(tab)) return undefined;
  return t(`analytics.${statsTabs[tab].texts}.missing`);
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  missing: {
    padding: calcWidth(32),
    color: tones.secondaryText,
    fontSize: fontSizes.s15,
    textAlign: 'center',
  },
  away: { display: 'none' },
  column: { flex: 1, alignSelf: 'center', width: '100%', maxWidth: calcWidth(600) },
});
