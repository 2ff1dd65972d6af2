import { beforeEach, expect, jest, test } from '@jest/globals';
import {
  logout,
  refreshUserSuccess,
  switchActiveOrganization,
} from '@/data/accounts/auth/authSlice';
import {
  fetchOrgFailure,
  fetchOrgSuccess,
  switchOrganization,
} from '@/data/accounts/organizations/organizationSlice';
import { draftsSagaWatcher } from '@/data/content/drafts/draftsSagaWatcher';
import { feedSagaWatcher } from '@/data/content/feed/feedSagaWatcher';
import { loadNextPage } from '@/data/content/feed/feedSlice';
import { type Cover, uploadCover } from '@/data/uploads/media_files/uploadCover';
import {
  veskNameSelector,
  veskSettingsSelector,
} from '@/data/content/open_vesk/createVeskSelectors';
import { setQuestionContent } from '@/data/content/question/veskQuestionSlice';
import { signInAs } from '@/test/signInAs';
import { until } from '@/test/startTestApp';
import { ORGANIZATION, withCreator } from '@/test/withCreator';
import { showToast } from '@/ui/toasts/showToast';
import * as actions from './veskActions';
import { veskSagaWatcher } from './veskSagaWatcher';
import { veskItemSelector } from './veskSelectors';

jest.mock('@/ui/toasts/showToast');
jest.mock('@/data/uploads/media_files/uploadCover');

const OTHER = 77;

const on = withCreator(veskSagaWatcher, feedSagaWatcher, draftsSagaWatcher);
const { dispatch, state, sent, quiet } = on;

beforeEach(() => {
  on.addVesk(1, { subject: 'Fire drill' });
  on.addVesk(2, { subject: 'Returns' });
});

const shown = () => state().feed.results.map(({ id }) => id);

async function showFeed() {
  dispatch(loadNextPage({}));
  await until(() => shown().length === 2 && !state().feed.isLoading);
  await quiet();
}

function joinOther() {
  const user = state().auth.user!;
  const other = { ...user.organizations[0], id: OTHER, name: 'Elsewhere' };
  const organizations = [...user.organizations, other];
  dispatch(refreshUserSuccess({ user: { ...user, organizations }, isSignup: false }));
}

test('a full fetch stores what came, and says of the rest that it failed', async () => {
  dispatch(actions.fetchFullVesks([1, 99]));
  expect(state().vesk.vesksLoadingStateMap[1]).toEqual({ isLoading: true, error: null });
  await until(() => state().vesk.vesksMap[1]);
  expect(state().vesk.vesksMap[1].extend).toEqual({ enhancements: [], subtitles: [] });
  expect(state().vesk.vesksLoadingStateMap).toEqual({
    99: { isLoading: false, error: expect.any(String) },
  });
});

test('what was saved during a full fetch is not taken back by its answer', async () => {
  dispatch(actions.setVesks([{ id: 1 }]));
  // The request is answered as of now, the answer comes late.
  const stale = { ...on.backend.store.vesks.get(1), extend: { enhancements: [], subtitles: [] } };
  on.backend.rules.add({ path: '/api/vesks/1/', times: 1, delayMs: 40, status: 200, body: stale });
  dispatch(actions.fetchFullVesks([1]));
  on.backend.store.vesks.change(1, { subject: 'Renamed' });
  dispatch(actions.setVesks([{ id: 1, subject: 'Renamed' }]));
  await until(() => state().vesk.vesksMap[1].extend);
  expect(state().vesk.vesksMap[1].subject).toBe('Renamed');
});

test('a deleted vesk is gone at once; if the server keeps it, it comes back with a notice', async () => {
  await showFeed();
  for (const id of [1, 2, 2]) dispatch(actions.deleteVesk(id));
  expect(shown()).toEqual([]);
  await until(() => on.backend.store.vesks.all().length === 0);
  await until(() => sent('POST', /knowledge/).length >= 2);

  on.addVesk(3);
  dispatch(loadNextPage({ reset: true }));
  await until(() => shown().length);
  on.backend.rules.add({ method: 'DELETE', path: '/api/vesks/3/', status: 500 });
  dispatch(actions.deleteVesk(3));
  await until(() => shown().length);
  expect(Object.values(state().keptSaves)).toMatchObject([{ isDeletion: true }]);
  expect(state().vesk.vesksMap[3]).toBeDefined();
});

test('a copy stands first in the feed; a second tap makes no second one', async () => {
  await showFeed();
  const vesk = state().vesk.vesksMap[1];
  dispatch(actions.copyVesk({ vesk }));
  dispatch(actions.copyVesk({ vesk }));
  await until(() => shown().length === 3);
  expect(state().vesk.vesksMap[shown()[0]].subject).toBe('Copy of Fire drill');
  expect(showToast).toHaveBeenCalledWith('copySuccess', { veskName: 'Fire drill' });

  for (const id of [ORGANIZATION, OTHER]) {
    dispatch(actions.copyVesk({ vesk, org: { id, name: 'Elsewhere' } }));
  }
  await quiet();
  const targets = sent('POST', /clone/).map(
    ({ body }) => (body as { organization: number }).organization,
  );
  expect(targets).toEqual([ORGANIZATION, ORGANIZATION, OTHER]);
  expect(shown()).toHaveLength(4);
});

const saved = () => until(() => Object.keys(state().keptSaves).length === 0);

test('a cover shows at once, goes up once more by itself, and of two the second one stays', async () => {
  await showFeed();
  const covers = [1, 2].map(cover => {
    const linked_cover_url = `https://pictures.test/${cover}.png`;
    on.backend.store.images.put(cover, { id: cover, image: linked_cover_url });
    return { cover, linked_cover_url };
  });
  const uploads: Array<(cover: Cover) => void> = [];
  jest.mocked(uploadCover).mockImplementation(() => new Promise(resolve => uploads.push(resolve)));
  const choose = (uri: string) =>
    dispatch(actions.updateVeskData(1, { picture: { uri }, linked_cover_url: uri }));
  choose('file:///1.png');
  await until(() => uploads.length);
  choose('file:///2.png');
  uploads[0](covers[0]);
  await until(() => uploads[1]);
  expect(veskItemSelector(1)(state())?.linked_cover_url).toBe('file:///2.png');
  uploads[1](covers[1]);
  await saved();
  expect(state().vesk.vesksMap[1].linked_cover_url).toBe(covers[1].linked_cover_url);
  expect(on.backend.store.vesks.get(1)?.cover).toBe(2);
});

test('a refused name is kept, shows wherever the vesk does, and takes nothing from another device', async () => {
  await showFeed();
  on.backend.rules.add({ method: 'PATCH', path: '/api/vesks/1/', times: 1, status: 500 });
  dispatch(actions.fetchVeskToEditRequest(1));
  await until(() => state().vesk.selectedVesk?.id === 1);
  dispatch(actions.updateVeskData(1, { subject: 'Fire drills' }));
  const refused = await until(() => Object.values(state().keptSaves).find(each => each.failure));
  on.backend.store.vesks.change(1, { is_private: true });

  dispatch(actions.fetchVeskToEditRequest(2));
  await until(() => state().vesk.selectedVesk?.id === 2);
  expect(veskNameSelector(state())).toBe('Returns');
  dispatch(actions.fetchVeskToEditRequest(1));
  await until(() => state().vesk.selectedVesk?.id === 1);
  expect(veskNameSelector(state())).toBe('Fire drills');

  dispatch(refused.again);
  await saved();
  expect(veskNameSelector(state())).toBe('Fire drills');
  expect(veskSettingsSelector(state()).is_private).toBe(true);
  expect(on.backend.store.vesks.get(1)).toMatchObject({ subject: 'Fire drills', is_private: true });
});

test('a vesk that is loaded once more keeps what is being written in it; opened anew it has none of that', async () => {
  const isLoaded = () => until(() => state().vesk.selectedVesk?.subject === 'Renamed');
  dispatch(actions.prepareVeskEditScreen(1));
  await until(() => state().vesk.selectedVesk?.id === 1);
  dispatch(setQuestionContent('Where do we meet?'));
  on.backend.store.vesks.change(1, { subject: 'Renamed' });
  dispatch(actions.fetchVeskToEditRequest(1));
  await isLoaded();
  expect(state().veskQuestion.text).toBe('Where do we meet?');

  dispatch(actions.prepareVeskEditScreen(1));
  await until(() => state().veskQuestion.text === '');
});

test('a late answer does not replace the vesk that was begun meanwhile', async () => {
  on.backend.rules.add({ path: '/api/vesks/1/', delayMs: 30 });
  const [callback, onError] = [jest.fn(), jest.fn()];
  dispatch(actions.fetchVeskToEditRequest(1, callback, onError));
  dispatch(actions.cleanEditAndCreateVeskState());
  dispatch(actions.setSelectedVeskName('New one'));
  await until(() => onError.mock.calls.length);
  expect(state().vesk.selectedVesk).toEqual({ subject: 'New one' });
});

test('of two vesks opened in a row the second one counts, and nobody waits for the first', async () => {
  on.backend.rules.add({ path: '/api/vesks/1/', delayMs: 30 });
  const [callback, onError] = [jest.fn(), jest.fn()];
  dispatch(actions.fetchVeskToEditRequest(1, callback, onError));
  dispatch(actions.fetchVeskToEditRequest(2, () => callback(2)));
  await until(() => onError.mock.calls.length && callback.mock.calls.length);
  expect(callback.mock.calls).toEqual([[2]]);
  await quiet();
  expect(state().vesk.selectedVesk?.id).toBe(2);

  // The screen that waits for a vesk must not offer the one before it, nor when the load fails.
  on.backend.rules.add({ path: '/api/vesks/1/', status: 500 });
  dispatch(actions.fetchVeskToEditRequest(1));
  expect(state().vesk.selectedVesk).toBeNull();
  await quiet();
  expect(state().vesk.selectedVesk).toBeNull();
});

test('changes that wait at a sign-out are not sent in the name of the next user', async () => {
  on.backend.rules.add({ method: 'PATCH', path: '/api/vesks/1/', times: 1, delayMs: 30 });
  const rename = (subject: string) => dispatch(actions.updateVeskData(1, { subject }));
  rename('First');
  await until(() => sent('PATCH', /vesks/).length);
  rename('Second');
  dispatch(logout());
  signInAs(on.app, on.backend);
  await quiet();
  expect(on.backend.store.vesks.get(1)?.subject).toBe('First');
});

test('a copy of which only the answer was lost is found again', async () => {
  await showFeed();
  on.backend.rules.add({ method: 'POST', path: '/api/clone_vesk/', times: 1, drop: 'answer' });
  dispatch(actions.copyVesk({ vesk: state().vesk.vesksMap[1] }));
  await until(() => jest.mocked(showToast).mock.calls.length);
  expect(showToast).toHaveBeenCalledWith('copySuccess', { veskName: 'Fire drill' });
  expect(on.backend.store.vesks.all()).toHaveLength(3);
});

test('a copy whose answer was lost is not taken for the next one', async () => {
  const copy = async () => {
    const vesk = { id: 1, subject: 'Fire drill' };
    jest.mocked(showToast).mockClear();
    dispatch(actions.copyVesk({ vesk }));
    await until(() => jest.mocked(showToast).mock.calls.length);
    await new Promise(resolve => setTimeout(resolve));
  };
  const lines = ['/api/clone_vesk/', '/api/feed/'].map(path =>
    on.backend.rules.add({ method: 'POST', path, drop: 'answer' }),
  );
  await copy();
  lines.forEach(id => on.backend.rules.remove(id));
  const before = on.backend.store.vesks.all().length;
  await copy();
  expect(on.backend.store.vesks.all()).toHaveLength(before);
  dispatch(logout());
  signInAs(on.app, on.backend);
  await copy();
  expect(on.backend.store.vesks.all()).toHaveLength(before + 1);
});

test('a template is copied once, and becomes the vesk being created', async () => {
  const callback = jest.fn();
  dispatch(actions.cloneAndFetchVesk(1, callback));
  dispatch(actions.cloneAndFetchVesk(1, callback));
  await until(() => callback.mock.calls.length);
  await quiet();
  expect(on.backend.store.vesks.all()).toHaveLength(3);
  expect(state().vesk.selectedVesk).toMatchObject({ subject: 'Fire drill' });
  expect(state().vesk.selectedVesk?.id).toBeGreaterThan(2);
});

test('a user without organizations asks for nothing', async () => {
  const user = state().auth.user!;
  dispatch(refreshUserSuccess({ user: { ...user, organizations: [] }, isSignup: false }));
  dispatch(actions.setHasVesks(true));
  dispatch(actions.fetchHasVesks());
  expect(state().vesk.hasVesks).toBe(false);
  expect(on.backend.requestLog.after(0)).toEqual([]);
});

test('whether there is content is asked for the organization that is open', async () => {
  joinOther();
  on.backend.rules.add({
    path: '/api/vesks/',
    times: 1,
    delayMs: 30,
    status: 200,
    body: { results: [{}] },
  });
  dispatch(actions.fetchHasVesks());
  dispatch(switchActiveOrganization(OTHER));
  await until(() => on.backend.requestLog.after(0)[0]?.status);
  await new Promise(resolve => setTimeout(resolve, 10));
  expect(state().vesk.hasVesks).toBe(false);
});

test('a vesk opened by a link leads to its organization, or says that it can not', async () => {
  joinOther();
  on.addVesk(5, { subject: 'There', organization: OTHER });
  on.backend.rules.add({ path: '/api/vesks/5/', status: 200, body: on.backend.store.vesks.get(5) });
  const callback = jest.fn();
  const open = (veskId: number) => dispatch(actions.onAttributes({ veskId, callback }));
  const organization = state().auth.user!.organizations[1];
  const switched = (action: Parameters<typeof dispatch>[0]) => {
    dispatch(switchActiveOrganization(OTHER));
    dispatch(action);
  };

  open(5);
  await until(() => state().vesk.vesksMap[5]);
  await new Promise(resolve => setTimeout(resolve, 5));
  expect(callback).not.toHaveBeenCalled();
  switched(fetchOrgSuccess({ id: OTHER }));
  expect(callback).toHaveBeenCalledTimes(1);
  expect(state().vesk.vesksMap[5].subject).toBe('There');

  dispatch(switchActiveOrganization(ORGANIZATION));
  open(5);
  await until(() => state().vesk.vesksMap[5]);
  await new Promise(resolve => setTimeout(resolve, 5));
  switched(fetchOrgFailure());
  dispatch(switchOrganization({ organization }));
  dispatch(fetchOrgSuccess({ id: OTHER }));
  expect(callback).toHaveBeenCalledTimes(1);

  open(404);
  await until(() => jest.mocked(showToast).mock.calls.length);
  expect(callback).toHaveBeenCalledTimes(1);
});
