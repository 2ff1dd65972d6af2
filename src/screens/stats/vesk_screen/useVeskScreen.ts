import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { log, trackEvent } from '@/core/activity/appActivitySlice';
import { fetchFullVesks } from '@/data/content/vesks/veskActions';
import { vesksLoadingStateMapSelector } from '@/data/content/vesks/veskSelectors';
import { getStatsOverview } from '@/data/stats/counters/analyticsOverviewSlice';
import { veskIdSelector } from '@/data/stats/lists/analyticsSelectors';
import { keptOfVesk, resetAnalytics } from '@/data/stats/lists/analyticsSlice';

export function useVeskScreen() {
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
