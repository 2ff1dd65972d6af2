import { beforeEach, expect, jest, test } from '@jest/globals';
import { authSagaWatcher } from '@/data/accounts/session/authSagaWatcher';
import { navigate } from '@/core/navigation/navigate';
import { setConfig } from '@/core/activity/appActivitySlice';
import { signInAs } from '@/test/signInAs';
import { until, withTestApp } from '@/test/startTestApp';
import { showToast } from '@/ui/toasts/showToast';
import { exploreSagaWatcher } from './exploreSagaWatcher';
import { fetchExploreVesksRequest, previewExploreVeskById } from './exploreVesksSlice';

jest.mock('@/ui/toasts/showToast', () => ({ showToast: jest.fn() }));
jest.mock('@/core/navigation/navigate', () => ({ navigate: jest.fn() }));

const PLAYLIST = '/api/playlists/900/';

const on = withTestApp(authSagaWatcher, exploreSagaWatcher);
const explore = () => on.app.getState().exploreVesks;

beforeEach(() => {
  signInAs(on.app, on.backend);
  on.app.dispatch(setConfig({ exploreVesks: { playlistId: 900 } }));
});

test('a list stays when it can not be loaded again, and the newest load counts', async () => {
  on.app.dispatch(fetchExploreVesksRequest());
  const length = await until(() => explore().vesks.length);
  on.backend.rules.add({ path: PLAYLIST, times: 1, status: 500 });
  on.app.dispatch(fetchExploreVesksRequest());
  await until(() => !explore().isFetching);
  expect(explore()).toMatchObject({ isFailed: true });
  expect(explore().vesks).toHaveLength(length);

  on.backend.rules.add({ path: PLAYLIST, times: 1, delayMs: 60, status: 500 });
  on.app.dispatch(fetchExploreVesksRequest());
  on.app.dispatch(fetchExploreVesksRequest());
  await until(() => !explore().isFetching);
  await new Promise(resolve => setTimeout(resolve, 100));
  expect(explore().isFailed).toBe(false);
});

test('of two previews asked for the last one opens', async () => {
  on.backend.rules.add({ path: '/api/vesks/931/', times: 1, delayMs: 60 });
  on.app.dispatch(previewExploreVeskById(931));
  on.app.dispatch(previewExploreVeskById(932));
  await until(() => jest.mocked(navigate).mock.calls.length);
  await on.quiet();
  expect(jest.mocked(navigate).mock.calls).toEqual([
    [
      'PreviewStack',
      { screen: 'PreviewExploreVesk', params: { vesk: expect.objectContaining({ id: 932 }) } },
    ],
  ]);
});

test('a link to no vesk opens nothing, says so and asks nobody', async () => {
  on.app.dispatch(previewExploreVeskById(Number('none')));
  const [, details] = await until(() => jest.mocked(showToast).mock.lastCall);
  expect(details).toMatchObject({ failure: 'gone' });
  expect(navigate).not.toHaveBeenCalled();
  expect(on.backend.requestLog.after(0).some(({ path }) => path.includes('/vesks/'))).toBe(false);
});
