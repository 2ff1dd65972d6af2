import type { PayloadAction } from '@reduxjs/toolkit';
import { delay, put, select, takeEvery, takeLatest, type SagaGenerator } from 'typed-redux-saga';
import { getErrorMessage } from '@/core/errors/describeError';
import { reported } from '@/core/workflows/reported';
import { activeOrganizationSelector } from '@/data/accounts/auth/authSelectors';
import { veskIdSelector } from '@/data/stats/lists/analyticsSelectors';
import { resetAnalytics } from '@/data/stats/lists/analyticsSlice';
import { readScope } from '@/data/stats/requests/readScope';
import { whileWanted } from '@/data/stats/requests/whileWanted';
import { ask } from './ask';
import * as api from './attributesApi';
import * as selectors from './attributesSelectors';
import * as slice from './attributesSlice';
import { loadBreakdowns } from './breakdownSagas';
import {
  answersBreakdowns,
  commentsBreakdowns,
  overviewBreakdowns,
  viewsBreakdowns,
} from './breakdownTabs';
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
  yield* takeEvery(
    slice.getOverviewAttributes,
    reported('getOverviewAttributesSaga', loadBreakdowns(overviewBreakdowns)),
  );
  yield* takeEvery(
    slice.getViewsAttributes,
    reported('getViewsAttributesSaga', loadBreakdowns(viewsBreakdowns)),
  );
  yield* takeEvery(
    slice.getAnswersAttributes,
    reported('getAnswersAttributesSaga', loadBreakdowns(answersBreakdowns)),
  );
  yield* takeEvery(
    slice.getCommentsAttributes,
    reported('getCommentsAttributesSaga', loadBreakdowns(commentsBreakdowns)),
  );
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
        attributeValueIds: yield* select(selectors.selectedFilterAttributeValueIdsSelector),
        sharedWith: yield* select(selectors.sharedWithFilterSelector),
        veskIds: [Number(yield* select(veskIdSelector))],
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
  const chosen = yield* select(selectors.selectedFilterAttributeValueIdsSelector);
  return {
    orgId,
    veskIds,
    attributeId,
    attributeValueIds: chosen.filter(id => !own.has(id)),
    sharedWith: yield* select(selectors.sharedWithFilterSelector),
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
