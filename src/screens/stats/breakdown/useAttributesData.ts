import { useIsFocused } from '@react-navigation/native';
import { useEffect, useMemo } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { log } from '@/core/activity/appActivitySlice';
import {
  displayModeSelector,
  initialAttributesMapByIdSelector,
  organizationAttributesSelector,
  tabMapSelector,
} from '@/data/stats/attributes/attributesSelectors';
import { breakdownTabs } from '@/data/stats/attributes/breakdownTabs';
import { isRefreshingSelector } from '@/data/stats/lists/analyticsSelectors';
import type { EAnalyticsScreenTabs } from '@/data/stats/statsRecords';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { getAttributeSections } from './attributeSections';

/** The breakdowns of one tab; while the tab is in front, what is missing is loaded. */
export function useAttributesData(tab: EAnalyticsScreenTabs, selectedId: number | null = null) {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const mode = useSelector(displayModeSelector);
  const map = useSelector(tabMapSelector(tab, mode));
  const attributes = useSelector(organizationAttributesSelector);
  const initial = useSelector(initialAttributesMapByIdSelector);
  const isRefreshing = useSelector(isRefreshingSelector);
  const data = useMemo(
    () => getAttributeSections({ attributes, map, initial, isRefreshing, selectedId }),
    [attributes, initial, isRefreshing, map, selectedId],
  );
  const { sections } = data;

  const load = useEffectEvent((attributeIds: number[]) => {
    if (!attributeIds.length) return;
    dispatch(log({ event: 'useAttributesData.handleLoad', data: { attributeIds } }));
    dispatch(breakdownTabs[tab].load({ attributeIds, clearAnalyticsCache: false, reset: true }));
  });

  const due = isFocused ? sections.flatMap(({ id, isDue }) => (isDue ? [id] : [])).join() : '';
  useEffect(() => {
    if (due) load(due.split(',').map(Number));
  }, [due]);

  // What failed waits for the user, or until the user comes back to it.
  const retryFailed = useEffectEvent(() =>
    load(sections.flatMap(({ id, isError, isLoading }) => (isError && !isLoading ? [id] : []))),
  );
  const isWhole = selectedId === null;
  useEffect(() => {
    if (isFocused && isWhole) retryFailed();
  }, [isFocused, isWhole, mode]);

  return data;
}
