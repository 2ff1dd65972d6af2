import { beforeEach, expect, test } from '@jest/globals';
import { logout } from '@/data/accounts/auth/authSlice';
import { fetchOrgSuccess } from '@/data/accounts/organizations/organizationSlice';
import { signInAs } from '@/test/signInAs';
import { until, withTestApp } from '@/test/startTestApp';
import { authSagaWatcher } from '@/data/accounts/session/authSagaWatcher';
import { analyticsOverviewSaga } from '@/data/stats/counters/analyticsOverviewSaga';
import { getCommentsNum } from '@/data/stats/counters/analyticsOverviewSlice';
import { analyticsSaga } from './analyticsSaga';
import {
  getAnswersData,
  getOverviewData,
  getVeskDistributions,
  getViewsData,
  prepareAnalytics,
  setAnswersIdsFilter,
  setIsRefreshing,
  setViewsFilter,
} from './analyticsSlice';

const LIFTING = 304;
const QUIET = 328;
const VIEWS = '/api/analytics/12/views/vesk/';

const on = withTestApp(authSagaWatcher, analyticsSaga, analyticsOverviewSaga);
const analytics = () => on.state().analytics;
const pause = (ms: number) => new Promise(resolve => setTimeout(resolve, ms));

beforeEach(() => {
  signInAs(on.app, on.backend);
  on.dispatch(fetchOrgSuccess({ id: 12, features: [] }));
  on.dispatch(prepareAnalytics(LIFTING));
});

test('pages are put together, and a refresh drops what the other lists hold', async () => {
  on.dispatch(getOverviewData());
  on.dispatch(getViewsData());
  await until(() => analytics().overview.data && analytics().views.next);
  on.dispatch(getViewsData());
  await until(() => analytics().views.data?.length === 40);
  const names = analytics().views.data?.map(({ user }) => user.id ?? user.guest_id);
  expect(new Set(names).size).toBe(40);

  on.dispatch(setIsRefreshing(true));
  on.dispatch(getViewsData({ reset: true, clearAnalyticsCache: true }));
  expect(analytics().overview.data).toBeNull();
  expect(analytics().views.data).toHaveLength(40);
  await until(() => !analytics().isRefreshing);
  expect(analytics().views.data).toHaveLength(20);
});

test('each comment written meanwhile makes all numbers load anew', async () => {
  const count = () => on.state().analyticsOverview.comments.data;
  const { learners } = on.backend.store;
  const learner = learners.find(({ vesk }) => vesk === LIFTING)!;
  on.dispatch(getCommentsNum());
  const before = Number(await until(count));
  for (const written of [1, 2]) {
    on.dispatch(getOverviewData());
    await until(() => analytics().overview.data);
    const comment = { text: 'Mind the step', at: new Date().toISOString() };
    const { comments } = learners.get(learner.id)!;
    learners.change(learner.id, { comments: [...comments, comment] });
    on.dispatch(getCommentsNum());
    await until(() => count() === before + written);
    expect(analytics()).toMatchObject({ veskId: LIFTING, overview: { data: null } });
  }
});

test('late learners never show under another vesk, another filter or another user', async () => {
  const slow = () => on.backend.rules.add({ path: VIEWS, times: 1, delayMs: 80 });
  slow();
  on.dispatch(getViewsData({ reset: true }));
  await pause(20);
  on.dispatch(prepareAnalytics(QUIET));
  await pause(100);
  expect(analytics().views).toMatchObject({ data: null, isLoading: false });

  slow();
  on.dispatch(getViewsData());
  await pause(20);
  on.dispatch(setViewsFilter('false'));
  await pause(100);
  expect(analytics().views).toMatchObject({ data: null, isLoading: false });

  on.dispatch(getViewsData());
  await until(() => analytics().views.data);
  on.dispatch(logout());
  expect(analytics()).toMatchObject({ veskId: null, views: { data: null } });
});

test('chosen answers take the place of the filter, lists go out as JSON', async () => {
  on.dispatch(setAnswersIdsFilter([600034]));
  on.dispatch(getAnswersData());
  await until(() => analytics().answers.data?.length);
  const [{ query }] = on.requests('/api/analytics/12/answers/vesk/');
  expect(query).toEqual({ vesk_ids: '[304]', answer_ids: '[600034]' });
});

test('only where the details of the organization are known, all data are asked for', async () => {
  on.dispatch(fetchOrgSuccess({ id: 14, features: [] }));
  on.dispatch(getOverviewData());
  await until(() => analytics().overview.data);
  const [{ query }] = on.requests('/api/analytics/12/overview/vesk/');
  expect(query).toMatchObject({ allowed_data_only: 'true', engaged: 'all' });
});

test.each([
  [LIFTING, true, ['communication_hub', 'organically']],
  [308, false, []],
])('of vesk %d it is known whether it was distributed', async (vesk, isDistributed, filter) => {
  on.dispatch(prepareAnalytics(vesk));
  on.dispatch(getVeskDistributions());
  await until(() => analytics().hasDistributions !== null);
  expect(analytics().hasDistributions).toBe(isDistributed);
  expect(on.state().attributes.sharedWithFilter).toEqual(filter);
});
