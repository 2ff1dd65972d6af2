import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { log } from '@/core/activity/appActivitySlice';
import { openVeskSelector } from '@/data/stats/lists/analyticsSelectors';
import { countAnew, setIsNeedToScrollUp } from '@/data/stats/lists/analyticsSlice';
import type { EAnalyticsScreenTabs } from '@/data/stats/statsRecords';
import { isWeb } from '@/platform/os';
import { Header } from '@/ui/headers/Header';
import { RefreshButton } from '@/ui/refresh/RefreshButton';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { fontFamilies, fontSizes, tones } from '@/ui/theme/theme';
import { FilterMenu } from '../filter_menu/FilterMenu';

/** Whose numbers they are; a press on it leads back to the top of the list. */
export const AnalyticsHeader = ({ tab }: { tab: EAnalyticsScreenTabs }) => (
  <Header headerRight={() => <Tools />} title={() => <Title tab={tab} />} />
);

function Title({ tab }: { tab: EAnalyticsScreenTabs }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const vesk = useSelector(openVeskSelector);
  return (
    <Pressable
      accessible={false}
      dataSet={{ print: 'true' }}
      onPress={() => dispatch(setIsNeedToScrollUp({ listType: tab, status: true }))}
      style={styles.title}
      tabIndex={-1}
    >
      <Text accessibilityRole="header" numberOfLines={1} style={styles.name}>
        {t('analytics.stats.title')}
      </Text>
      <Text numberOfLines={1} style={styles.vesk}>
        {vesk?.subject}
      </Text>
    </Pressable>
  );
}

function Tools() {
  return (
    <View style={styles.tools}>
      <FilterMenu />
      {/* Phones pull their lists. */}
      {isWeb && <RefreshAll />}
    </View>
  );
}

function RefreshAll() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const refreshAll = () => {
    dispatch(log({ event: 'AnalyticsHeader.handleRefreshAll' }));
    dispatch(countAnew());
  };
  return <RefreshButton label={t('analytics.header.refresh')} onPress={refreshAll} />;
}

const styles = StyleSheet.create({
  title: { flexShrink: 1, alignItems: 'center', gap: 2 },
  name: { fontFamily: fontFamilies.GilroyBold, fontSize: fontSizes.s16 },
  vesk: { color: tones.secondaryText, fontSize: fontSizes.s13 },
  tools: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: calcWidth(10),
    minWidth: calcWidth(40),
  },
});
