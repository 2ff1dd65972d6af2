import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';
import { log, trackEvent } from '@/core/activity/appActivitySlice';
import { fetchFullVesks } from '@/data/content/vesks/veskActions';
import { vesksLoadingStateMapSelector } from '@/data/content/vesks/veskSelectors';
import { getStatsOverview } from '@/data/stats/counters/analyticsOverviewSlice';
import { veskIdSelector } from '@/data/stats/lists/analyticsSelectors';
import { keptOfVesk, resetAnalytics } from '@/data/stats/lists/analyticsSlice';
import { PullToRefresh } from '@/ui/refresh/PullToRefresh';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';
import { Error } from '../Error';
import { RestrictedDataBanner } from './RestrictedDataBanner';
import { StatsOverview } from './StatsOverview';
import { VeskOverview } from './VeskOverview';
import { VeskScreenHeader } from './VeskScreenHeader';

/** The owner's page of one vesk: what it is, how it does, and the ways to everything about it. */
export function VeskScreen() {
  const { bottom } = useSafeAreaInsets();
  const { veskId, isRefreshing, hasFailed, handleRefresh, handleErrorRefresh } = useVeskScreen();
  return (
    <View style={styles.screen} testID="vesk-screen">
      <VeskScreenHeader veskId={veskId} onRefresh={handleRefresh} />
      <PullToRefresh isRefreshing={isRefreshing} onRefresh={handleRefresh}>
        {refreshControl => (
          <ScrollView
            contentContainerStyle={[styles.content, { paddingBottom: bottom + calcHeight(32) }]}
            refreshControl={refreshControl}
          >
            <View style={styles.column}>
              {hasFailed ? (
                <Error onRefresh={handleErrorRefresh} />
              ) : (
                <>
                  <VeskOverview isRefreshing={isRefreshing} />
                  <StatsOverview isRefreshing={isRefreshing} />
                  <RestrictedDataBanner />
                </>
              )}
            </View>
          </ScrollView>
        )}
      </PullToRefresh>
    </View>
  );
}

function useVeskScreen() {
  const dispatch = useDispatch();
  const veskId = Number(useSelector(veskIdSelector));
  const { isLoading, error } = useSelector(vesksLoadingStateMapSelector(veskId));
  const [isPulled, setIsPulled] = useState(false);

  useEffect(() => {
    dispatch(trackEvent({ event: 'pageview', props: { page_title: 'VeskOverview' } }));
    return () => void dispatch(log({ event: 'VeskScreen.exit', data: { veskId } }));
  }, [dispatch, veskId]);

  // The spinner goes with the vesk's own load; the totals have placeholders.
  if (isPulled && !isLoading) setIsPulled(false);

  const reload = () => {
    dispatch(fetchFullVesks([veskId]));
    dispatch(getStatsOverview());
  };
  return {
    veskId,
    isRefreshing: isPulled,
    hasFailed: Boolean(error) && !isLoading,
    handleRefresh() {
      dispatch(log({ event: 'VeskScreen.handleRefresh', data: { veskId } }));
      dispatch(resetAnalytics({ excludeFields: [...keptOfVesk] }));
      reload();
      setIsPulled(true);
    },
    handleErrorRefresh() {
      dispatch(log({ event: 'VeskScreen.handleErrorRefresh', data: { veskId } }));
      reload();
    },
  };
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.overviewBackground },
  content: { alignItems: 'center', paddingTop: calcHeight(20), paddingHorizontal: calcWidth(16) },
  column: { width: '100%', maxWidth: calcWidth(560), gap: calcHeight(16) },
});
