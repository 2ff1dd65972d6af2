import type { Action, PayloadAction } from '@reduxjs/toolkit';
import { all, call, fork, join, put, select, type SagaGenerator } from 'typed-redux-saga';
import { getErrorMessage } from '@/core/errors/describeError';
import { followUp } from '@/core/http/followUp';
import { answersIdsFilterSelector } from '@/data/stats/lists/analyticsSelectors';
import {
  getAnswersAggregated,
  keptOfVesk,
  resetAnalytics,
  setAnswersIdsFilter,
  setIsRefreshing,
} from '@/data/stats/lists/analyticsSlice';
import { ask } from '@/data/stats/requests/ask';
import { readFilters, readScope } from '@/data/stats/requests/readScope';
import { whileWanted } from '@/data/stats/requests/whileWanted';
import { EAnalyticsScreenTabs } from '@/data/stats/statsRecords';
import { API_SORT_TYPES_BY_APP_SORT_TYPE, getAnalyticsAttributes } from './attributesApi';
import {
  displayModeSelector,
  sortBySelector,
  sortDirectionSelector,
  tabMapSelector,
} from './attributesSelectors';
import {
  getGuestsAttribute,
  resetAnswersAttributes,
  setOrganizationAttributes,
  setSortBy,
} from './attributesSlice';
import { tabMapField } from './attributesState';
import type { BreakdownsPayload } from './breakdownReducers';
import { breakdownTabs } from './breakdownTabs';
import { getGuestsAttributeSaga } from './getGuestsAttributeSaga';

/** Loads attributes of one tab side by side; a newer load takes over only those that it names. */
export const loadBreakdowns = (tab: EAnalyticsScreenTabs) =>
  function* loadBreakdownsSaga({
    payload: { attributeIds, clearAnalyticsCache, reset },
  }: PayloadAction<BreakdownsPayload>): SagaGenerator<void> {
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
      attributeIds.map(id =>
        call(whileWanted, () => loadBreakdown(tab, id, reset), isTakenFrom(tab, id)),
      ),
    );
    if (guests) yield* join(guests);
    if (clearAnalyticsCache) yield* put(setIsRefreshing(false));
  };

/** These forget what was loaded of an attribute, or load it themselves. */
const isTakenFrom = (tab: EAnalyticsScreenTabs, attributeId: number) => (action: Action) => {
  if (breakdownTabs[tab].load.match(action))
    return action.payload.attributeIds.includes(attributeId);
  if (setSortBy.match(action)) {
    return action.payload.currentTab === tab && !action.payload.withoutReset;
  }
  if (resetAnswersAttributes.match(action) || setAnswersIdsFilter.match(action)) {
    return tab === EAnalyticsScreenTabs.ANSWERS;
  }
  return resetAnalytics.match(action) || setOrganizationAttributes.match(action);
};

function* loadBreakdown(
  tab: EAnalyticsScreenTabs,
  attributeId: number,
  reset?: boolean,
): SagaGenerator<void> {
  const { workflows, aggregatedFields, store, fail } = breakdownTabs[tab];
  const displayMode = yield* select(displayModeSelector);
  const place = { attributeId, displayMode, reset };
  try {
    const isAnswers = tab === EAnalyticsScreenTabs.ANSWERS;
    const answerIds = isAnswers ? yield* select(answersIdsFilterSelector) : [];
    const sortBy = yield* select(sortBySelector(tab));
    const map = yield* select(tabMapSelector(tab, displayMode));
    const query = {
      ...(yield* readScope()),
      ...(yield* readFilters()),
      attributeId,
      aggregatedFields,
      answerIds,
      sortBy: API_SORT_TYPES_BY_APP_SORT_TYPE[sortBy][displayMode],
      sortDirection: yield* select(sortDirectionSelector(tab)),
      next: reset ? null : map?.[attributeId]?.next,
    };
    const { attributes, next = null } = yield* ask(
      workflows[1],
      { attributeId, reset },
      () => followUp(() => getAnalyticsAttributes(query)),
      'getAttributeSaga',
    );
    const values = attributes[0]?.values ?? [];
    yield* put(store({ ...place, values, next, withSelectedAnswer: answerIds.length }));
  } catch (error) {
    yield* put(fail({ ...place, error: getErrorMessage(error) }));
  }
}
