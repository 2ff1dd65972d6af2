import { beforeEach, expect, jest, test } from '@jest/globals';
import { connectCore } from '@/core/host/host';
import { navigate } from '@/core/navigation/navigate';
import { runExternalAction } from './runExternalAction';

jest.mock('@/core/navigation/navigate');

const dispatched: { type: string; payload?: unknown }[] = [];
connectCore({
  getState: () => ({}),
  dispatch: action => void dispatched.push(action),
  getIdentity: () => ({ user: null, organization: {}, activeOrganizationId: 0, leadName: '' }),
});
const effects = () => dispatched.filter(({ type }) => !type.startsWith('appActivity/log'));

beforeEach(() => {
  dispatched.length = 0;
  jest.mocked(navigate).mockReset();
});

test.each([
  [
    { action: 'sharePlaylist', playlist_id: '31' },
    { playlistId: 31, shareOnMount: true },
  ],
  [
    { action: 'quizDashboard', quiz_id: '8', section: '../../login' },
    { path: '/quizzes/8/overview' },
  ],
  [
    { msg_type: 'completed', vesks_content_type: 'playlist', vesks_content_id: '5', action: 'x' },
    { path: '/playlists/5/overview' },
  ],
])('%j opens its preview', (action, params) => {
  runExternalAction(action);
  expect(navigate).toHaveBeenCalledTimes(1);
  expect(navigate).toHaveBeenCalledWith('PreviewStack', expect.objectContaining({ params }));
});

test.each([
  { action: 'constructor' },
  { action: 'editVesk', vesk_id: '5/../..' },
  { action: 'previewVesk' },
  { action: 'previewPlaylist', playlist_id: '1.5' },
  { msg_type: 'toString', vesks_content_type: 'call' },
  { action: 'createNewPassword' },
])('%j does nothing but a record', action => {
  runExternalAction(action);
  expect(navigate).not.toHaveBeenCalled();
  expect(effects()).toEqual([]);
  expect(dispatched.length).toBeGreaterThan(0);
});
