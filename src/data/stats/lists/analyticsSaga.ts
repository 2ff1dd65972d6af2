import type { PayloadAction } from '@reduxjs/toolkit';
import { call, put, select, takeLatest, type SagaGenerator } from 'typed-redux-saga';
import { getErrorMessage } from '@/core/errors/describeError';
import { withRetry } from '@/core/http/withRetry';
import { reported } from '@/core/workflows/reported';
import { setSharedWithFilter } from '@/data/stats/attributes/attributesSlice';
import { ask } from '@/data/stats/requests/ask';
import { readFilters, readScope } from '@/data/stats/requests/readScope';
import { drops, whileWanted } from '@/data/stats/requests/whileWanted';
import { EAnalyticsScreenTabs, ESharedWithFilter } from '@/data/stats/statsRecords';
import * as api from './analyticsApi';
import * as slice from './analyticsSlice';
import { usersLists } from './usersLists';

/** Fills the users lists, the totals of the answers, and tells whether the vesk was distributed. */
export function* analyticsSaga() {
  for (const tab of Object.values(EAnalyticsScreenTabs)) {
    const { load, workflow } = usersLists[tab];
    yield* takeLatest(load, reported(workflow, loadUsers(tab)));
  }
  yield* takeLatest(
    slice.getAnswersAggregated,
    reported('getAnswersAggregatedSaga', getAnswersAggregatedSaga),
  );
  yield* takeLatest(
    slice.getVeskDistributions,
    reported('getVeskDistributionsSaga', getVeskDistributionsSaga),
  );
}

const loadUsers = (tab: EAnalyticsScreenTabs) =>
  function* loadUsersSaga({
    payload: { reset, clearAnalyticsCache } = {},
  }: PayloadAction<slice.LoadPayload | undefined>): SagaGenerator<void> {
    if (clearAnalyticsCache) {
      const kept = [...slice.keptOfVesk, 'currentList', 'isRefreshing', tab] as const;
      // Their totals stand above the people.
      const above = tab === 'answers' ? (['aggregatedAnswers'] as const) : [];
      yield* put(slice.resetAnalytics({ excludeFields: [...kept, ...above] }));
    }
    yield* whileWanted(
      () => loadPage(tab, reset),
      action => drops(tab)(action) || usersLists[tab].isRefiltered(action),
    );
    if (clearAnalyticsCache) yield* put(slice.setIsRefreshing(false));
  };

function* loadPage(tab: EAnalyticsScreenTabs, reset?: boolean): SagaGenerator<void> {
  const { workflow, request, store, fail } = usersLists[tab];
  try {
    const scope = { ...(yield* readScope()), ...(yield* readFilters()) };
    const analytics = yield* select(
      (state: { analytics: slice.AnalyticsState }) => state.analytics,
    );
    const query = { ...scope, next: analytics[tab].next };
    const errorContext = { action: `analytics.saga ${workflow}` };
    const { data } = yield* call(() =>
      withRetry(() => request(query, analytics), { errorContext }),
    );
    yield* put(store({ ...data, reset }));
  } catch (error) {
    // An empty list is not asked for again, as one that is not loaded would be.
    if (reset) yield* put(store({ results: [], next: null, reset }));
    yield* put(fail({ error: getErrorMessage(error) }));
  }
}

function* getAnswersAggregatedSaga(): SagaGenerator<void> {
  yield* whileWanted(function* loadTotals() {
    try {
      const { orgId, veskId, allowedDataOnly } = yield* readScope();
      const query = { orgId, allowedDataOnly, ...(yield* readFilters()) };
      const errorContext = { action: 'analytics.saga getAnswersAggregatedSaga' };
      const { data } = yield* call(() =>
        withRetry(() => api.getAnswersAggregated(veskId, query), { errorContext }),
      );
      yield* put(slice.setAnswersAggregated(data));
    } catch (error) {
      yield* put(slice.setAggregatedAnswersError({ error: getErrorMessage(error) }));
    }
  }, drops('aggregatedAnswers'));
}

function* getVeskDistributionsSaga(): SagaGenerator<void> {
  yield* whileWanted(function* askDistributions() {
    try {
      const { orgId, veskId } = yield* readScope();
      const { distributions } = yield* ask('getVeskDistributionsSaga', undefined, () =>
        api.getVeskDistributions({ orgId, veskId }),
      );
      const isDistributed = distributions.length > 0;
      // First the filter: the lists load as soon as the answer is known.
      if (isDistributed) yield* put(setSharedWithFilter(Object.values(ESharedWithFilter)));
      yield* put(slice.setHasDistributions(isDistributed));
    } catch {
      yield* put(slice.setHasDistributions(true));
    }
  });
}
