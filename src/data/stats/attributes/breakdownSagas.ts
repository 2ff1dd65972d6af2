import type { Action, PayloadAction } from '@reduxjs/toolkit';
import { all, call, fork, join, put, select, type SagaGenerator } from 'typed-redux-saga';
import { log } from '@/core/activity/appActivitySlice';
import { describeError, getErrorMessage } from '@/core/errors/describeError';
import { withRetry } from '@/core/http/withRetry';
import { followUp } from '@/core/http/followUp';
import { answersIdsFilterSelector } from '@/data/stats/lists/analyticsSelectors';
import {
  getAnswersAggregated,
  keptOfVesk,
  resetAnalytics,
  setAnswersIdsFilter,
  setIsRefreshing,
} from '@/data/stats/lists/analyticsSlice';
import { readScope } from '@/data/stats/requests/readScope';
import { whileWanted } from '@/data/stats/requests/whileWanted';
import { EAnalyticsScreenTabs } from '@/data/stats/statsRecords';
import { API_SORT_TYPES_BY_APP_SORT_TYPE, getAnalyticsAttributes } from './attributesApi';
import {
  attributeNextSelector,
  displayModeSelector,
  selectedFilterAttributeValueIdsSelector,
  sharedWithFilterSelector,
  sortBySelector,
  sortDirectionSelector,
} from './attributesSelectors';
import {
  getGuestsAttribute,
  resetAnswersAttributes,
  setOrganizationAttributes,
  setSortBy,
} from './attributesSlice';
import { tabMapField } from './attributesState';
import type { BreakdownsPayload } from './breakdownReducers';
import type { BreakdownTab } from './breakdownTabs';
import { getGuestsAttributeSaga } from './getGuestsAttributeSaga';

/** Loads attributes of one tab side by side; a newer load takes over only those that it names. */
export const loadBreakdowns = (breakdowns: BreakdownTab) =>
  function* loadBreakdownsSaga({
    payload: { attributeIds, clearAnalyticsCache, reset },
  }: PayloadAction<BreakdownsPayload>): SagaGenerator<void> {
    const { tab } = breakdowns;
    const isOverview = tab === EAnalyticsScreenTabs.OVERVIEW;
    if (clearAnalyticsCache) {
      const kept = { field: tabMapField(tab), attributeIds };
      // What stands above the attributes keeps its figures until the new ones are there.
      const above = isOverview ? 'guestsAttribute' : 'aggregatedAnswers';
      yield* put(resetAnalytics({ excludeFields: [...keptOfVesk, 'isRefreshing', above, kept] }));
      if (tab === EAnalyticsScreenTabs.ANSWERS) yield* put(getAnswersAggregated());
    }
    const guests =
      clearAnalyticsCache && isOverview
        ? yield* fork(getGuestsAttributeSaga, getGuestsAttribute({ currentTab: tab }))
        : undefined;
    yield* all(
      attributeIds.map(attributeId =>
        call(
          whileWanted,
          () => loadBreakdown(breakdowns, attributeId, reset),
          isTakenFrom(breakdowns, attributeId),
        ),
      ),
    );
    if (guests) yield* join(guests);
    if (clearAnalyticsCache) yield* put(setIsRefreshing(false));
  };

/** These forget what was loaded of an attribute, or load it themselves. */
const isTakenFrom =
  ({ tab, load }: BreakdownTab, attributeId: number) =>
  (action: Action) => {
    if (load.match(action)) return action.payload.attributeIds.includes(attributeId);
    if (setSortBy.match(action)) {
      return action.payload.currentTab === tab && !action.payload.withoutReset;
    }
    if (resetAnswersAttributes.match(action) || setAnswersIdsFilter.match(action)) {
      return tab === EAnalyticsScreenTabs.ANSWERS;
    }
    return resetAnalytics.match(action) || setOrganizationAttributes.match(action);
  };

function* loadBreakdown(
  { tab, workflow, aggregatedFields, store, fail }: BreakdownTab,
  attributeId: number,
  reset?: boolean,
): SagaGenerator<void> {
  yield* put(log({ event: `${workflow}: start`, data: { attributeId, reset } }));
  const displayMode = yield* select(displayModeSelector);
  const place = { attributeId, displayMode, reset };
  let isWanted = true;
  try {
    const isAnswers = tab === EAnalyticsScreenTabs.ANSWERS;
    const answerIds = isAnswers ? yield* select(answersIdsFilterSelector) : [];
    const sortBy = yield* select(sortBySelector(tab));
    const cursor = yield* select(attributeNextSelector(tab, attributeId, displayMode));
    const query = {
      ...(yield* readScope()),
      attributeId,
      attributeValueIds: yield* select(selectedFilterAttributeValueIdsSelector),
      sharedWith: yield* select(sharedWithFilterSelector),
      aggregatedFields,
      answerIds,
      sortBy: API_SORT_TYPES_BY_APP_SORT_TYPE[sortBy][displayMode],
      sortDirection: yield* select(sortDirectionSelector(tab)),
      next: reset ? null : cursor,
    };
    // A dropped load that still waits for its place sends nothing.
    const ask = async () => (isWanted ? getAnalyticsAttributes(query) : undefined);
    const errorContext = { action: 'attributes.saga getAttributeSaga' };
    const answer = yield* call(() => withRetry(() => followUp(ask), { errorContext }));
    if (!answer) return;
    const { attributes, next } = answer.data;
    yield* put(log({ event: `${workflow}: success`, data: { attributeId, reset } }));
    const values = attributes[0]?.values ?? [];
    yield* put(store({ ...place, values, next, withSelectedAnswer: answerIds.length }));
  } catch (error) {
    const data = { attributeId, reset, error: describeError(error) };
    yield* put(log({ event: `${workflow}: error`, data }));
    yield* put(fail({ ...place, error: getErrorMessage(error) }));
  } finally {
    isWanted = false;
  }
}
