import type { PayloadAction } from '@reduxjs/toolkit';
import { call, put, select, takeLatest, type SagaGenerator } from 'typed-redux-saga';
import { log } from '@/core/activity/appActivitySlice';
import { describeError, getErrorMessage } from '@/core/errors/describeError';
import { withRetry } from '@/core/http/withRetry';
import { reported } from '@/core/workflows/reported';
import {
  selectedFilterAttributeValueIdsSelector,
  sharedWithFilterSelector,
} from '@/data/stats/attributes/attributesSelectors';
import { setSharedWithFilter } from '@/data/stats/attributes/attributesSlice';
import { ESharedWithFilter } from '@/data/stats/statsRecords';
import { readScope } from '@/data/stats/requests/readScope';
import { drops, whileWanted } from '@/data/stats/requests/whileWanted';
import * as api from './analyticsApi';
import {
  type AnalyticsState,
  getAnswersAggregated,
  getAnswersData,
  getCommentsData,
  getOverviewData,
  getVeskDistributions,
  getViewsData,
  type LoadPayload,
  keptOfVesk,
  resetAnalytics,
  setAggregatedAnswersError,
  setAnswersAggregated,
  setHasDistributions,
  setIsRefreshing,
} from './analyticsSlice';
import { answersList, commentsList, overviewList, type UsersList, viewsList } from './usersLists';

/** Fills the users lists, the totals of the answers, and tells whether the vesk was distributed. */
export function* analyticsSaga() {
  yield* takeLatest(getOverviewData, loaderOf(overviewList));
  yield* takeLatest(getViewsData, loaderOf(viewsList));
  yield* takeLatest(getAnswersData, loaderOf(answersList));
  yield* takeLatest(getCommentsData, loaderOf(commentsList));
  yield* takeLatest(
    getAnswersAggregated,
    reported('getAnswersAggregatedSaga', getAnswersAggregatedSaga),
  );
  yield* takeLatest(
    getVeskDistributions,
    reported('getVeskDistributionsSaga', getVeskDistributionsSaga),
  );
}

const loaderOf = (list: UsersList) =>
  reported(
    list.workflow,
    function* loadUsersSaga({
      payload: { reset, clearAnalyticsCache } = {},
    }: PayloadAction<LoadPayload | undefined>): SagaGenerator<void> {
      const { tab, kept, isRefiltered } = list;
      if (clearAnalyticsCache) {
        const others = ['currentList', 'isRefreshing', tab, ...kept] as const;
        yield* put(resetAnalytics({ excludeFields: [...keptOfVesk, ...others] }));
      }
      yield* whileWanted(
        () => loadPage(list, reset),
        action => drops(tab)(action) || isRefiltered(action),
      );
      if (clearAnalyticsCache) yield* put(setIsRefreshing(false));
    },
  );

function* loadPage(list: UsersList, reset?: boolean): SagaGenerator<void> {
  try {
    const query = { ...(yield* readScope()), ...(yield* readFilters()) };
    const analytics = yield* select((state: { analytics: AnalyticsState }) => state.analytics);
    const { next } = analytics[list.tab];
    const { data } = yield* call(() =>
      withRetry(() => list.request({ ...query, next }, analytics), {
        errorContext: { action: `analytics.saga ${list.workflow}` },
      }),
    );
    yield* put(list.store({ ...data, reset }));
  } catch (error) {
    // An empty list is not asked for again, as one that is not loaded would be.
    if (reset) yield* put(list.store({ results: [], next: null, reset }));
    yield* put(list.fail({ error: getErrorMessage(error) }));
  }
}

function* readFilters() {
  return {
    attributeValueIds: yield* select(selectedFilterAttributeValueIdsSelector),
    sharedWith: yield* select(sharedWithFilterSelector),
  };
}

function* getAnswersAggregatedSaga(): SagaGenerator<void> {
  yield* whileWanted(function* loadTotals() {
    try {
      const { orgId, veskId, allowedDataOnly } = yield* readScope();
      const query = { orgId, veskId, allowedDataOnly, ...(yield* readFilters()) };
      const { data } = yield* call(() =>
        withRetry(() => api.getAnswersAggregated(query), {
          errorContext: { action: 'analytics.saga getAnswersAggregatedSaga' },
        }),
      );
      yield* put(setAnswersAggregated(data));
    } catch (error) {
      yield* put(setAggregatedAnswersError({ error: getErrorMessage(error) }));
    }
  }, drops('aggregatedAnswers'));
}

function* getVeskDistributionsSaga(): SagaGenerator<void> {
  const event = 'getVeskDistributionsSaga';
  yield* whileWanted(function* askDistributions() {
    yield* put(log({ event: `${event}: start` }));
    try {
      const { orgId, veskId } = yield* readScope();
      const { data } = yield* call(() =>
        withRetry(() => api.getVeskDistributions({ orgId, veskId }), {
          errorContext: { action: `attributes.saga ${event}` },
        }),
      );
      yield* put(log({ event: `${event}: success` }));
      const isDistributed = data.distributions.length > 0;
      // First the filter: the lists load as soon as the answer is known.
      if (isDistributed) yield* put(setSharedWithFilter(Object.values(ESharedWithFilter)));
      yield* put(setHasDistributions(isDistributed));
    } catch (error) {
      yield* put(log({ event: `${event}: error`, data: { error: describeError(error) } }));
      yield* put(setHasDistributions(true));
    }
  });
}
