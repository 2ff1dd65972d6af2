import type { PayloadAction } from '@reduxjs/toolkit';
import { delay, put, select, takeEvery, takeLatest, type SagaGenerator } from 'typed-redux-saga';
import { getErrorMessage } from '@/core/errors/describeError';
import { reported } from '@/core/workflows/reported';
import { activeOrganizationSelector } from '@/data/accounts/auth/authSelectors';
import { veskIdSelector } from '@/data/stats/lists/analyticsSelectors';
import { resetAnalytics } from '@/data/stats/lists/analyticsSlice';
import { ask } from '@/data/stats/requests/ask';
import { readFilters, readScope } from '@/data/stats/requests/readScope';
import { whileWanted } from '@/data/stats/requests/whileWanted';
import { EAnalyticsScreenTabs } from '@/data/stats/statsRecords';
import * as api from './attributesApi';
import * as selectors from './attributesSelectors';
import * as slice from './attributesSlice';
import { loadBreakdowns } from './breakdownSagas';
import { breakdownTabs } from './breakdownTabs';
import { getGuestsAttributeSaga } from './getGuestsAttributeSaga';

const VALUES_PAGE_SIZE = 20;
const TYPING_PAUSE_MS = 300;

/** Loads what the organization's attributes tell of a vesk's learners. */
export function* attributesSaga() {
  yield* takeLatest(
    slice.getOrganizationAttributes,
    reported('getOrganizationAttributesSaga', getOrganizationAttributesSaga),
  );
  yield* takeLatest(slice.getFilterList, reported('getFilterListSaga', getFilterListSaga));
  yield* takeLatest(slice.getSearchList, reported('getSearchListSaga', getSearchListSaga));
  for (const tab of Object.values(EAnalyticsScreenTabs)) {
    const { load, workflows } = breakdownTabs[tab];
    yield* takeEvery(load, reported(workflows[0], loadBreakdowns(tab)));
  }
  yield* takeLatest(
    slice.getGuestsAttribute,
    reported('getGuestsAttributeSaga', getGuestsAttributeSaga),
  );
}

function* getOrganizationAttributesSaga({
  payload: { organizationId },
}: PayloadAction<slice.OrganizationAttributesPayload>): SagaGenerator<void> {
  yield* whileWanted(function* load() {
    try {
      const query = {
        orgId: organizationId ?? Number((yield* select(activeOrganizationSelector)).id),
        veskIds: [Number(yield* select(veskIdSelector))],
        ...(yield* readFilters()),
      };
      const { attributes } = yield* ask('getOrganizationAttributesSaga', { organizationId }, () =>
        api.getOrganizationAttributes(query),
      );
      yield* put(slice.setOrganizationAttributes({ attributes }));
    } catch (error) {
      yield* put(slice.setOrganizationAttributesError({ error: getErrorMessage(error) }));
    }
  });
}

/** The values of one attribute, narrowed by what is chosen in all others. */
function* readValuesQuery(attributeId: number) {
  const { orgId, veskIds } = yield* readScope();
  const entry = yield* select(selectors.filterAttributeByIdSelector(attributeId));
  const own = new Set(entry?.selectedValues.map(({ id }) => id));
  const { attributeValueIds, sharedWith } = yield* readFilters();
  return {
    orgId,
    veskIds,
    attributeId,
    attributeValueIds: attributeValueIds.filter(id => !own.has(id)),
    sharedWith,
    pageSize: VALUES_PAGE_SIZE,
  };
}

function* getFilterListSaga({
  payload: { attributeId, reset },
}: PayloadAction<slice.FilterListPayload>): SagaGenerator<void> {
  const isForgotten = (action: unknown) =>
    slice.setSharedWithFilter.match(action) ||
    (slice.setSelectedFilterAttributeValues.match(action) &&
      Number(action.payload.attributeId) !== attributeId) ||
    (resetAnalytics.match(action) && Boolean(action.payload.withFiltersReset));
  yield* whileWanted(function* load() {
    try {
      const entry = yield* select(selectors.filterAttributeByIdSelector(attributeId));
      const next = reset ? null : entry?.next;
      const query = { ...(yield* readValuesQuery(attributeId)), next };
      const answer = yield* ask('getFilterListSaga', { attributeId, reset }, () =>
        api.getOrganizationAttributes(query),
      );
      const values = answer.attributes[0]?.values ?? [];
      const page = { attributeId, values, next: answer.next ?? null, reset };
      yield* put(slice.setFilterList(page));
    } catch (error) {
      if (reset) {
        yield* put(slice.setFilterList({ attributeId, values: null, next: null, reset }));
      }
      yield* put(slice.setFilterListError({ attributeId, error: getErrorMessage(error) }));
    }
  }, isForgotten);
}

function* getSearchListSaga({
  payload: { attributeId, reset, withDebounce },
}: PayloadAction<slice.FilterListPayload & { withDebounce?: boolean }>): SagaGenerator<void> {
  yield* whileWanted(function* load() {
    if (withDebounce) yield* delay(TYPING_PAUSE_MS);
    try {
      const cursor = yield* select(selectors.searchValuesNextSelector);
      const query = {
        ...(yield* readValuesQuery(attributeId)),
        searchAttributeValue: yield* select(selectors.searchValueSelector),
        next: reset ? null : cursor,
      };
      const answer = yield* ask('getSearchListSaga', { attributeId, reset, withDebounce }, () =>
        api.getOrganizationAttributes(query),
      );
      const page = { data: answer.attributes, next: answer.next ?? null, reset };
      yield* put(slice.setSearchList(page));
    } catch (error) {
      if (reset) yield* put(slice.setSearchList({ data: [], next: null, reset }));
      yield* put(slice.setSearchListError(getErrorMessage(error)));
    }
    // The sheet has closed: the next one may belong to another attribute.
  }, slice.resetSearchValues.match);
}
