import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { log } from '@/core/activity/appActivitySlice';
import {
  displayModeSelector,
  guestsAttributeAnswersWithOptionSelector,
  guestsAttributeSelector,
  hasBreakdownFailedSelector,
  isGuestsAttributeLoadedSelector,
} from '@/data/stats/attributes/attributesSelectors';
import { getGuestsAttribute } from '@/data/stats/attributes/attributesSlice';
import {
  answersIdsFilterSelector,
  isRefreshingSelector,
} from '@/data/stats/lists/analyticsSelectors';
import type { EAnalyticsScreenTabs } from '@/data/stats/statsRecords';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { fontFamilies, fontSizes } from '@/ui/theme/theme';
import { ListNotice } from '../ListNotice';
import { useLoadInFront } from '../useLoadInFront';
import { AttributeValueItem } from './AttributeValueItem';
import { LoadingState } from './LoadingState';

/** Learners who are no members have no attributes: one line for all of them. */
export function GuestsAttribute({ tab }: { tab: EAnalyticsScreenTabs }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const displayMode = useSelector(displayModeSelector);
  const isRefreshing = useSelector(isRefreshingSelector);
  const isPicked = useSelector(answersIdsFilterSelector).length > 0 && tab === 'answers';
  const guests = useSelector(
    isPicked ? guestsAttributeAnswersWithOptionSelector : guestsAttributeSelector,
  );
  const isLoaded = useSelector(isGuestsAttributeLoadedSelector(tab));
  const hasListFailed = useSelector(hasBreakdownFailedSelector(tab));
  const { data, isLoading, error } = guests;

  const load = () => {
    dispatch(log({ event: 'GuestsAttribute.handleLoad' }));
    dispatch(getGuestsAttribute({ currentTab: tab }));
  };
  useLoadInFront(guests, isLoaded, load);

  // The list below says it for both.
  if (error && hasListFailed) return null;
  if (error && !isLoading) {
    return (
      <View>
        <Text style={styles.title}>{t('analytics.overview.guests')}</Text>
        <ListNotice isFailed onRetry={load} />
      </View>
    );
  }
  if (!data || (!isLoaded && !isRefreshing)) return <LoadingState />;
  if (data.total_users_count === 0) return null;
  return (
    <View testID="stats-guests">
      <AttributeValueItem
        isBoldTitle
        displayMode={displayMode}
        item={{ ...data, name: t('analytics.overview.guests') }}
        tab={tab}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  title: {
    paddingTop: calcHeight(9),
    paddingHorizontal: calcWidth(16),
    fontFamily: fontFamilies.GilroyBold,
    fontSize: fontSizes.s15,
  },
});
