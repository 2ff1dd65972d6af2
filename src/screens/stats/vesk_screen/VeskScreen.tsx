import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PullToRefresh } from '@/ui/refresh/PullToRefresh';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';
import { Error } from '../Error';
import { RestrictedDataBanner } from './RestrictedDataBanner';
import { StatsOverview } from './StatsOverview';
import { VeskOverview } from './VeskOverview';
import { useVeskScreen } from './useVeskScreen';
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

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.overviewBackground },
  content: { alignItems: 'center', paddingTop: calcHeight(20), paddingHorizontal: calcWidth(16) },
  column: { width: '100%', maxWidth: calcWidth(560), gap: calcHeight(16) },
});
