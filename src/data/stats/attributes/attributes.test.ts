import { beforeEach, expect, test } from '@jest/globals';
import { fetchOrgSuccess } from '@/data/accounts/organizations/organizationSlice';
import { authSagaWatcher } from '@/data/accounts/session/authSagaWatcher';
import type { VeskRecord } from '@/data/content/records/veskRecords';
import { setVesks } from '@/data/content/vesks/veskActions';
import { analyticsOverviewSaga } from '@/data/stats/counters/analyticsOverviewSaga';
import { getStatsOverview } from '@/data/stats/counters/analyticsOverviewSlice';
import {
  prepareAnalytics,
  resetAnalytics,
  setIsRefreshing,
} from '@/data/stats/lists/analyticsSlice';
import { signInAs } from '@/test/signInAs';
import { until, withTestApp } from '@/test/startTestApp';
import { attributesSaga } from './attributesSaga';
import {
  getFilterList,
  getOrganizationAttributes,
  getOverviewAttributes,
  getSearchList,
  getViewsAttributes,
  resetSearchValues,
  setDisplayMode,
  setFilterList,
  setFilterSearchValue,
  setOverviewAttributeError,
  setSelectedFilterAttributeValues,
  setSharedWithFilter,
  setSortBy,
} from './attributesSlice';

const DEPARTMENT = 800_000;
const SITE = 800_001;
const ROLE = 800_002;
const pathOf = (id: number) => `/api/analytics/12/attribute_title/${id}/`;

const on = withTestApp(authSagaWatcher, attributesSaga, analyticsOverviewSaga);
const attributes = () => on.state().attributes;
const views = (id: number, mode: 'percentage' | 'absolute' = 'percentage') =>
  attributes().viewsAttributesMapById[mode]?.[id];
const pause = (ms: number) => new Promise(resolve => setTimeout(resolve, ms));
const slow = (path: string) => on.backend.rules.add({ path, times: 1, delayMs: 80 });

beforeEach(async () => {
  signInAs(on.app, on.backend);
  on.dispatch(fetchOrgSuccess({ id: 12, features: [] }));
  on.dispatch(prepareAnalytics(304));
  on.dispatch(getOrganizationAttributes({ organizationId: 12 }));
  await until(() => attributes().organizationAttributes.data);
});

test('one attribute asked for again leaves the others of the batch loading', async () => {
  slow(pathOf(SITE));
  slow(pathOf(DEPARTMENT));
  on.dispatch(getViewsAttributes({ attributeIds: [DEPARTMENT, SITE], reset: true }));
  await pause(20);
  on.dispatch(getViewsAttributes({ attributeIds: [DEPARTMENT], reset: true }));
  await until(() => [SITE, DEPARTMENT].every(id => views(id)?.data.values));
  expect(views(SITE)?.data.values).toHaveLength(6);
  expect(views(DEPARTMENT)?.data.values).toHaveLength(10);

  on.dispatch(getViewsAttributes({ attributeIds: [DEPARTMENT] }));
  await until(() => views(DEPARTMENT)?.data.values?.length === 14);
});

test('a page stays in the mode and the order it was asked for', async () => {
  slow(pathOf(ROLE));
  on.dispatch(getViewsAttributes({ attributeIds: [ROLE], reset: true }));
  on.dispatch(setDisplayMode('absolute'));
  await until(() => views(ROLE)?.data.values);
  expect(views(ROLE, 'absolute')?.data.values).toBeNull();

  slow(pathOf(ROLE));
  on.dispatch(getViewsAttributes({ attributeIds: [ROLE], reset: true }));
  await pause(20);
  on.dispatch(setSortBy({ currentTab: 'views', sortBy: 'views', sortDirection: 'asc' }));
  await pause(100);
  expect(views(ROLE, 'absolute')).toMatchObject({ isLoading: false, data: { values: null } });
});

test('a breakdown that fails in one tab closes neither the other tabs nor the filter', () => {
  const place = { attributeId: SITE, displayMode: 'percentage' } as const;
  on.dispatch(setOverviewAttributeError({ ...place, error: 'No answer', reset: true }));
  const site = attributes().organizationAttributes.data?.find(({ id }) => id === SITE);
  expect(site?.values).toBeNull();
});

test('a refresh leaves the values that are shown until new ones come', async () => {
  const all = [DEPARTMENT, SITE];
  on.dispatch(getViewsAttributes({ attributeIds: all, reset: true }));
  await until(() => all.every(id => views(id)?.data.values));
  slow(pathOf(SITE));
  on.dispatch(getViewsAttributes({ attributeIds: [SITE], reset: true, clearAnalyticsCache: true }));
  expect(views(SITE)?.data.values).not.toBeNull();
  expect(views(DEPARTMENT)?.data.values).toBeNull();
  await until(() => !views(SITE)?.isLoading);
});

test('a refresh of the overview ends with the slowest of its figures, those of guests', async () => {
  const guests = on.backend.rules.add({ path: '/api/analytics/12/guests/', delayMs: 60_000 });
  on.dispatch(setIsRefreshing(true));
  on.dispatch(
    getOverviewAttributes({ attributeIds: [SITE], clearAnalyticsCache: true, reset: true }),
  );
  await until(() => attributes().overviewAttributesMapById.percentage?.[SITE]?.data.values);
  expect(on.state().analytics.isRefreshing).toBe(true);
  on.backend.rules.remove(guests);
  await until(() => !on.state().analytics.isRefreshing);
  expect(attributes().guestsAttribute.data).toBeTruthy();
});

test('what is chosen narrows the other attributes, and a reset with filters forgets it', async () => {
  const values = [{ id: 810_000, name: 'Shop floor' }];
  on.dispatch(setSelectedFilterAttributeValues({ attributeId: DEPARTMENT, values }));
  on.dispatch(getSearchList({ attributeId: DEPARTMENT, reset: true }));
  on.dispatch(getViewsAttributes({ attributeIds: [SITE], reset: true }));
  await until(() => views(SITE)?.data.values && attributes().searchValues.data);
  const [own] = on.requests(`/api/organization/12/attribute_title/${DEPARTMENT}/`);
  expect(own.query).toEqual({ search_attribute_value: '', vesk_ids: '[304]', page_size: '20' });
  const [other] = on.requests(pathOf(SITE));
  expect(other.query).toMatchObject({ attribute_value_ids: '[810000]' });

  on.dispatch(resetAnalytics({ withFiltersReset: true }));
  expect(attributes().selectedValueIds).toEqual([]);
});

test('other people to count start the value lists at their first page', async () => {
  const path = `/api/organization/12/attribute_title/${DEPARTMENT}/`;
  const ask = async () => {
    const count = on.requests(path).length;
    on.dispatch(getFilterList({ attributeId: DEPARTMENT }));
    await until(() => !attributes().filterAttributesMapById?.[DEPARTMENT].isLoading);
    return on.requests(path).slice(count)[0].query;
  };
  await ask();
  on.dispatch(setFilterList({ attributeId: DEPARTMENT, values: [], next: '20' }));
  on.dispatch(setSharedWithFilter(['organically']));
  expect(await ask()).not.toHaveProperty('next');
});

test('typing asks once, and what was searched for one attribute never shows for another', async () => {
  for (const text of ['b', 'bo', 'boat']) {
    on.dispatch(setFilterSearchValue(text));
    on.dispatch(getSearchList({ attributeId: DEPARTMENT, reset: true, withDebounce: true }));
  }
  await until(() => attributes().searchValues.data);
  expect(attributes().searchValues.data).toMatchObject([{ name: 'Boat dock' }]);
  const path = `/api/organization/12/attribute_title/${DEPARTMENT}/`;
  expect(on.requests(path)).toHaveLength(1);

  slow(path);
  on.dispatch(getSearchList({ attributeId: DEPARTMENT, reset: true }));
  await pause(20);
  on.dispatch(resetSearchValues());
  await pause(100);
  expect(attributes().searchValues).toMatchObject({ data: null, isLoading: false });
});

test('the totals reach the cards, and the sections decide the first order', async () => {
  const record = { id: 304, discussion_enabled: true, watched: 0 } as VeskRecord;
  on.dispatch(setVesks([record]));
  on.dispatch(getStatsOverview());
  await until(() => on.state().analyticsOverview.comments.data);
  await until(() => on.state().vesk.vesksMap[304].watched === 54);
  expect(attributes().overviewAttributesMapById.sortBy).toBe('comments');

  const intro = { type: 'intro', task_id: null, media: {} };
  on.dispatch(setVesks([{ ...record, vesk_sections: [intro] } as unknown as VeskRecord]));
  expect(attributes().overviewAttributesMapById.sortBy).toBe('views');
});
