import { useDispatch, useSelector } from 'react-redux';
import { log } from '@/core/activity/appActivitySlice';
import {
  answersAggregatedErrorSelector,
  usersListSelector,
} from '@/data/stats/lists/analyticsSelectors';
import { getAnswersAggregated } from '@/data/stats/lists/analyticsSlice';
import { usersLists } from '@/data/stats/lists/usersLists';
import type { EAnalyticsScreenTabs } from '@/data/stats/statsRecords';
import { statsTabs } from '../analytics_tabs/statsTabs';
import { useLoadInFront } from '../useLoadInFront';
import type { PeopleFilter } from './peopleFilters';

/** The people of one tab: loaded while it is in front, and again whenever they were dropped. */
export function usePeopleList(tab: EAnalyticsScreenTabs) {
  const dispatch = useDispatch();
  const people = useSelector(usersListSelector(tab));
  const { data, isLoading, error, next, filter } = people;
  const { load, store } = usersLists[tab];
  const isAnswers = tab === 'answers';
  const totalsError = useSelector(answersAggregatedErrorSelector);
  const record = (handler: string, details?: object) =>
    dispatch(log({ event: `${statsTabs[tab].screens}List.${handler}`, data: details }));

  useLoadInFront(people, data !== null, isRetry => dispatch(load({ reset: !isRetry })));

  return {
    data,
    isLoading: isLoading || (data === null && !error),
    error,
    filter: typeof filter === 'string' ? filter : filter.answered,
    onFilterChange(chosen: PeopleFilter) {
      record('handleFilterChange', { filter: chosen.value });
      dispatch(store({ results: [], next: null, reset: true }));
      dispatch(chosen.choose());
      dispatch(load());
    },
    onEndReached() {
      if (!next || isLoading || error) return;
      dispatch(log({ event: 'AnalyticsList.handleEndReached' }));
      const name = isAnswers ? 'answered' : tab;
      record('handleEndReached', { [`${name}Next`]: next, isLoading, [`${name}Error`]: error });
      dispatch(load());
    },
    onRefresh(isPulled: boolean) {
      const press = isPulled ? 'handleRefresh' : 'handleRefreshWithButton';
      dispatch(log({ event: `AnalyticsList.${press}` }));
      record('handleRefresh');
      if (isAnswers) dispatch(getAnswersAggregated());
      dispatch(load({ reset: true, clearAnalyticsCache: isPulled }));
    },
    onErrorRefresh() {
      // Then this is the one place that says so.
      const isAllFailed = isAnswers && totalsError !== null && !data?.length;
      record(isAllFailed ? 'handleGetData' : 'handleErrorRefresh');
      if (isAllFailed) dispatch(getAnswersAggregated());
      dispatch(load(isAllFailed ? { reset: true } : undefined));
    },
  };
}
