import { afterEach, beforeEach, expect, jest, test } from '@jest/globals';
import { setPlaylistToEdit } from '@/data/content/open_playlist/createPlaylistSlice';
import { setPlaylists } from '@/data/content/playlists/playlistActions';
import { fetchPlaylist } from '@/data/content/playlists/playlistApi';
import { EShareMode } from '@/data/content/records/shareMode';
import { veskSagaWatcher } from '@/data/content/vesks/veskSagaWatcher';
import { setVesks } from '@/data/content/vesks/veskActions';
import { fetchVesk } from '@/data/content/vesks/veskApi';
import { tellOverwritten } from '@/data/content/saving/tellOverwritten';
import { until } from '@/test/startTestApp';
import { withCreator } from '@/test/withCreator';
import { showToast } from '@/ui/toasts/showToast';
import { EShareItemType, ESharePanelCallbackType } from './sharePanelRecords';
import { sharePanelSaga } from './sharePanelSaga';
import {
  changePlaylistShareMode,
  changeVeskShareMode,
  clearSharePanelState,
  hideSharePanel,
  sharePanelModeSelector,
  showSharePanel,
} from './sharePanelSlice';

jest.mock('@/ui/toasts/showToast', () => ({ showToast: jest.fn() }));
jest.mock('@/data/content/saving/tellOverwritten', () => ({ tellOverwritten: jest.fn() }));

const VESK = 7;
// Vesks and playlists may have the same id.
const QUIZ = 7;
const { ANYONE, NO_ONE, TEAM_ONLY } = EShareMode;

const on = withCreator(sharePanelSaga, veskSagaWatcher);
const { dispatch, state } = on;
const panel = () => state().sharePanel;
const mode = () => sharePanelModeSelector(state());
const reindexed = () =>
  on.backend.requestLog.after(0).filter(({ path }) => path.endsWith('/knowledge/vesks/index'));

const changeVesk = (sharing_mode: EShareMode) =>
  dispatch(
    changeVeskShareMode({
      itemId: VESK,
      callbackType: ESharePanelCallbackType.VESK_IN_LIST,
      body: { sharing_mode },
    }),
  );

async function showQuiz() {
  const { data } = await fetchPlaylist(QUIZ);
  dispatch(setPlaylists([data]));
  dispatch(setPlaylistToEdit({ playlist: data }));
  const callbackType = ESharePanelCallbackType.NEW_PLAYLIST;
  dispatch(showSharePanel({ data, itemType: EShareItemType.PLAYLIST, callbackType }));
}

// What a test has set off must not count for the next one.
afterEach(() => on.quiet());
beforeEach(async () => {
  on.addVesk(VESK, { sharing_mode: ANYONE });
  on.addPlaylist(QUIZ, { is_quiz: true, sharing_mode: ANYONE });
  const { data } = await fetchVesk(VESK);
  dispatch(clearSharePanelState());
  dispatch(setVesks([data]));
  const callbackType = ESharePanelCallbackType.VESK_IN_LIST;
  dispatch(showSharePanel({ data, itemType: EShareItemType.VESK, callbackType }));
});

test('a closed vesk leaves the search, an open one comes back', async () => {
  changeVesk(NO_ONE);
  expect(mode()).toBe(NO_ONE);
  await until(() => panel().data?.sharing_mode === NO_ONE);
  expect(state().vesk.vesksMap[VESK].sharing_mode).toBe(NO_ONE);
  changeVesk(TEAM_ONLY);
  await until(() => panel().data?.sharing_mode === TEAM_ONLY);
  changeVesk(ANYONE);
  await until(() => panel().data?.sharing_mode === ANYONE);
  expect(reindexed().map(({ body }) => body)).toEqual([{ veskIds: [VESK] }, { veskIds: [VESK] }]);
});

test('a refused change shows what the server has, an earlier change included', async () => {
  on.backend.rules.add({ method: 'PATCH', path: '/api/vesks/*/', skip: 1, status: 500 });
  changeVesk(TEAM_ONLY);
  await until(() => on.sent('PATCH', /vesks/).length);
  changeVesk(NO_ONE);
  await until(() => jest.mocked(showToast).mock.calls.length);
  await until(() => mode() === TEAM_ONLY);
  expect(state().vesk.vesksMap[VESK].sharing_mode).toBe(TEAM_ONLY);
});

test('only a mode that was changed elsewhere is told of', async () => {
  changeVesk(TEAM_ONLY);
  await until(() => on.sent('PATCH', /vesks/).length);
  changeVesk(NO_ONE);
  await until(() => panel().data?.sharing_mode === NO_ONE);
  expect(tellOverwritten).not.toHaveBeenCalled();
  on.addVesk(VESK, { sharing_mode: ANYONE });
  changeVesk(TEAM_ONLY);
  await until(() => panel().data?.sharing_mode === TEAM_ONLY);
  expect(tellOverwritten).toHaveBeenCalledWith(expect.any(String), ['viewers']);
});

test('a refused change is told although another item was changed meanwhile', async () => {
  on.backend.rules.add({
    method: 'PATCH',
    path: '/api/vesks/*/',
    times: 1,
    delayMs: 50,
    status: 500,
  });
  changeVesk(NO_ONE);
  const other = VESK + 1;
  on.addVesk(other, { sharing_mode: ANYONE });
  const callbackType = ESharePanelCallbackType.VESK_IN_LIST;
  const { data } = await fetchVesk(other);
  dispatch(setVesks([data]));
  dispatch(showSharePanel({ data, itemType: EShareItemType.VESK, callbackType }));
  dispatch(changeVeskShareMode({ itemId: other, callbackType, body: { sharing_mode: TEAM_ONLY } }));
  await until(() => jest.mocked(showToast).mock.calls.length);
  await on.quiet();
  expect(mode()).toBe(TEAM_ONLY);
  expect(state().vesk.vesksMap[VESK].sharing_mode).toBe(ANYONE);
  expect(state().vesk.vesksMap[other].sharing_mode).toBe(TEAM_ONLY);
});

test('a late answer leaves the item alone that the panel shows by then', async () => {
  on.backend.rules.add({ method: 'PATCH', path: '/api/vesks/*/', delayMs: 60 });
  changeVesk(NO_ONE);
  await showQuiz();
  await until(() => state().vesk.vesksMap[VESK].sharing_mode === NO_ONE);
  expect(panel().data).toHaveProperty('is_quiz', true);
  expect(mode()).toBe(ANYONE);
});

test('the quiz being edited follows its share mode', async () => {
  await showQuiz();
  const callbackType = ESharePanelCallbackType.NEW_PLAYLIST;
  const body = { sharing_mode: NO_ONE };
  dispatch(changePlaylistShareMode({ itemId: QUIZ, callbackType, body }));
  await until(() => state().createPlaylist.editedPlaylist?.sharing_mode === NO_ONE);
  expect(state().playlist.playlistsMap[QUIZ].sharing_mode).toBe(NO_ONE);
  expect(reindexed()).toHaveLength(0);
});

test('only a panel that was shown has a way out', () => {
  dispatch(hideSharePanel());
  expect(panel()).toMatchObject({ isVisible: false, isHiding: true });
  dispatch(clearSharePanelState());
  dispatch(hideSharePanel());
  expect(panel()).toMatchObject({ isVisible: false, isHiding: false });
});
