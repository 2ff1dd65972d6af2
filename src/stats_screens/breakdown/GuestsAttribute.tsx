import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { log } from '@/app/core/activity/appActivitySlice';
import {
  displayModeSelector,
  guestsAttributeAnswersWithOptionSelector,
  guestsAttributeSelector,
  isGuestsAttributeLoadedSelector,
} from '@/stats_data/attributes/attributesSelectors';
import { getGuestsAttribute } from '@/stats_data/attributes/attributesSlice';
import {
  answersIdsFilterSelector,
  isRefreshingSelector,
} from '@/stats_data/lists/analyticsSelectors';
import type { EAnalyticsScreenTabs } from '@/stats_data/records/statsRecords';
import { ListNotice } from '../stats_list/ListNotice';
import { AttributeValueItem } from './AttributeValueItem';
import { LoadingState } from './LoadingState';

/** Learners who are no members have no attributes: one line for all of them. */
export function GuestsAttribute({ tab }: { tab: EAnalyticsScreenTabs }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const displayMode = useSelector(displayModeSelector);
  const isRefreshing = useSelector(isRefreshingSelector);
  const isPicked = useSelector(answersIdsFilterSelector).length > 0 && tab === 'answers';
  const guests = useSelector(
    isPicked ? guestsAttributeAnswersWithOptionSelector : guestsAttributeSelector,
  );
  const isLoaded = useSelector(isGuestsAttributeLoadedSelector(tab));
  const { data, isLoading, error } = guests;

  const load = () => {
    dispatch(log({ event: 'GuestsAttribute.handleLoad' }));
    dispatch(getGuestsAttribute({ currentTab: tab }));
  };
  const isDue = isFocused && !isLoading && !isLoaded && !error;
  useEffect(() => {
    if (!isDue) return;
    dispatch(log({ event: 'GuestsAttribute.handleLoad' }));
    dispatch(getGuestsAttribute({ currentTab: tab }));
  }, [dispatch, isDue, tab]);

  if (error && !isLoading) return <ListNotice isFailed onRetry={load} />;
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
