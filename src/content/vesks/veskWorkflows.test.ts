/*
 * Runs the vesk, feed and drafts sagas in a test app against a test backend, and follows the
 * workflows from the dispatched action to the store, the request log and the notices. Each test
 * begins with vesks 1 and 2 and a signed-in user. Overlapping work is produced by backend rules
 * that delay or replace an answer, after which the test dispatches something else and waits for
 * the outcome.
 */
import { afterAll, afterEach, beforeAll, beforeEach, expect, jest, test } from '@jest/globals';
import { blankVesk } from '../../../backend/content/newVesk';
import { fillScenario } from '../../../backend/scenarios/scenarios';
import { logout, refreshUserSuccess, switchActiveOrganization } from '@/accounts/auth/authSlice';
import {
  fetchOrgFailure,
  fetchOrgSuccess,
  switchOrganization,
} from '@/accounts/organizations/organizationSlice';
import { draftsSagaWatcher } from '@/content/drafts/draftsSagaWatcher';
import { feedSagaWatcher } from '@/content/feed/feedSagaWatcher';
import { loadNextPage } from '@/content/feed/feedSlice';
import { uploadCover } from '@/content/item_tasks/uploadCover';
import { signInAs } from '@/test/signInAs';
import { startTestApp, startTestBackend, until } from '@/test/startTestApp';
import { showToast } from '@/ui/toasts/showToast';
import * as actions from './veskActions';
import { veskSagaWatcher } from './veskSagaWatcher';

// Mocked so that the notices can be counted, and so that a test can decide when each upload
// finishes.
jest.mock('@/ui/toasts/showToast');
jest.mock('@/content/item_tasks/uploadCover');

const ORGANIZATION = 12;
const OTHER = 77;

let backend: Awaited<ReturnType<typeof startTestBackend>>;
let app: ReturnType<typeof startTestApp>;

beforeAll(async () => {
  backend = await startTestBackend();
});
afterAll(() => backend.stop());
// The scenario is filled first, because addVesk looks up user 101 in the backend's store. Rules
// and log are emptied so that no test sees the requests or delays of the one before.
beforeEach(() => {
  jest.mocked(showToast).mockClear();
  fillScenario('empty', backend);
  backend.rules.remove();
  backend.requestLog.clear();
  addVesk(1, 'Fire drill');
  addVesk(2, 'Returns');
  app = startTestApp(veskSagaWatcher, feedSagaWatcher, draftsSagaWatcher);
  signInAs(app, backend);
});
afterEach(() => {
  app.dispatch(logout());
  app.stop();
});

const state = () => app.getState();
const shown = () => state().feed.results.map(({ id }) => id);
const sent = (method: string, path: RegExp) =>
  backend.requestLog.after(0).filter(each => each.method === method && path.test(each.path));
/**
 * A request has a status once it is answered. With an empty log this holds at once, so it does not
 * wait for requests that are still to be sent.
 */
const quiet = () => until(() => backend.requestLog.after(0).every(({ status }) => status));

/**
 * Writes straight into the backend's store, so the app learns of the vesk only by asking, and the
 * log stays empty.
 */
function addVesk(id: number, subject: string, organization = ORGANIZATION) {
  const vesk = blankVesk(id, organization, backend.store.users.get(101), backend.store);
  backend.store.vesks.put(id, { ...vesk, subject });
}

/**
 * Waits for exactly two vesks, so it suits only tests that still have the two from the setup. The
 * follow-up requests are waited out as well, to keep them from mixing with those of the test.
 */
async function showFeed() {
  app.dispatch(loadNextPage({}));
  await until(() => shown().length === 2 && !state().feed.isLoading);
  await quiet();
}

/**
 * The new organization is a copy of the first under another id, and goes to the end of the list,
 * where the link test picks it up at index 1.
 */
function joinOther() {
  const user = state().auth.user!;
  const other = { ...user.organizations[0], id: OTHER, name: 'Elsewhere' };
  const organizations = [...user.organizations, other];
  app.dispatch(refreshUserSuccess({ user: { ...user, organizations }, isSignup: false }));
}

test('a full fetch stores what came, and says of the rest that it failed', async () => {
  app.dispatch(actions.fetchFullVesks([1, 99]));
  // Read straight after the dispatch: the loading mark has to be there before any answer.
  expect(state().vesk.vesksLoadingStateMap[1]).toEqual({ isLoading: true, error: null });
  await until(() => state().vesk.vesksMap[1]);
  expect(state().vesk.vesksMap[1].extend).toEqual({ enhancements: [], subtitles: [] });
  // Vesk 1 has left the map because it came; 99 does not exist and stays with its error.
  expect(state().vesk.vesksLoadingStateMap).toEqual({
    99: { isLoading: false, error: expect.any(String) },
  });
});

test('what was saved during a full fetch is not taken back by its answer', async () => {
  app.dispatch(actions.setVesks([{ id: 1 }]));
  // The request is answered as of now, the answer comes late.
  const stale = { ...backend.store.vesks.get(1), extend: { enhancements: [], subtitles: [] } };
  backend.rules.add({ path: '/api/vesks/1/', times: 1, delayMs: 40, status: 200, body: stale });
  app.dispatch(actions.fetchFullVesks([1]));
  backend.store.vesks.change(1, { subject: 'Renamed' });
  app.dispatch(actions.setVesks([{ id: 1, subject: 'Renamed' }]));
  // The stored record has no extend until the late answer is merged, so this wait ends only then.
  // The answer still carries the subject "Fire drill", which must not replace the newer one.
  await until(() => state().vesk.vesksMap[1].extend);
  expect(state().vesk.vesksMap[1].subject).toBe('Renamed');
});

test('a deleted vesk is gone at once; if the server keeps it, it comes back with a notice', async () => {
  await showFeed();
  app.dispatch(actions.deleteVesk(1));
  app.dispatch(actions.deleteVesk(2));
  // Both are gone before the server has answered either request.
  expect(shown()).toEqual([]);
  // One such request is awaited for each deleted vesk; by then the backend must have removed both.
  await until(() => sent('POST', /knowledge/).length === 2);
  expect(backend.store.vesks.all()).toEqual([]);

  addVesk(3, 'Kept');
  app.dispatch(loadNextPage({ reset: true }));
  await until(() => shown().length);
  backend.rules.add({ method: 'DELETE', path: '/api/vesks/3/', status: 500 });
  app.dispatch(actions.deleteVesk(3));
  // The dispatch has just emptied the list, so this wait ends only when vesk 3 has been put back.
  await until(() => shown().length);
  expect(showToast).toHaveBeenCalledTimes(1);
  expect(state().vesk.vesksMap[3]).toBeDefined();
});

test('a copy stands first in the feed; a second tap makes no second one', async () => {
  await showFeed();
  const vesk = state().vesk.vesksMap[1];
  app.dispatch(actions.copyVesk({ vesk }));
  app.dispatch(actions.copyVesk({ vesk }));
  expect(state().vesk.vesksInProgress[1].CLONE).toMatchObject({ status: 'IN_PROGRESS' });
  // The two from the setup and one copy make three.
  await until(() => shown().length === 3);
  expect(state().vesk.vesksMap[shown()[0]].subject).toBe('Copy of Fire drill');
  expect(state().vesk.vesksInProgress[1].CLONE).toMatchObject({ status: 'SUCCESS' });
  expect(showToast).toHaveBeenCalledWith('copySuccess', { veskName: 'Fire drill' });
});

test('of two covers chosen in a row the second one stays', async () => {
  await showFeed();
  const [first, second] = ['https://pictures.test/1.png', 'https://pictures.test/2.png'];
  // Holds up only the first save. If the two ran side by side, the second would be stored first
  // and then overwritten by the first.
  backend.rules.add({ method: 'PATCH', path: '/api/vesks/1/', times: 1, delayMs: 30 });
  app.dispatch(actions.updateVeskCover({ veskId: 1, uri: first }));
  app.dispatch(actions.updateVeskCover({ veskId: 1, uri: second }));
  await until(() => state().vesk.vesksInProgress[1].COVER?.status === 'SUCCESS');
  // The success seen above may be that of the first cover, so the remaining requests are waited
  // for before the result is read.
  await quiet();
  expect(state().vesk.vesksMap[1].linked_cover_url).toBe(second);
  expect(backend.store.vesks.get(1)?.linked_cover_url).toBe(second);
});

test('an uploaded picture becomes the cover unless another was chosen during the upload', async () => {
  await showFeed();
  const images = [1, 2].map(id => ({ id, image: `https://pictures.test/${id}.png` }));
  images.forEach(image => backend.store.images.put(image.id, image));
  const uploads: Array<(image: (typeof images)[0]) => void> = [];
  // Each upload hands its resolve function to the list, so the test can finish them in whatever
  // order it likes.
  jest.mocked(uploadCover).mockImplementation(() => new Promise(resolve => uploads.push(resolve)));
  app.dispatch(actions.uploadVeskCoverImage({ veskId: 1, uri: 'file:///1.png' }));
  app.dispatch(actions.uploadVeskCoverImage({ veskId: 1, uri: 'file:///2.png' }));
  // The second upload finishes first and becomes the cover. The first one finishes later and must
  // send nothing, hence a single PATCH and cover 2.
  uploads[1](images[1]);
  await until(() => state().vesk.vesksInProgress[1].COVER?.status === 'SUCCESS');
  uploads[0](images[0]);
  await quiet();
  expect(sent('PATCH', /vesks/)).toHaveLength(1);
  expect(state().vesk.vesksMap[1].linked_cover_url).toBe(images[1].image);
  expect(backend.store.vesks.get(1)?.cover).toBe(2);
});

test('a late answer does not replace the vesk that was begun meanwhile', async () => {
  // The delay leaves time to clear the state and begin a new vesk before the answer comes.
  backend.rules.add({ path: '/api/vesks/1/', delayMs: 30 });
  const [callback, onError] = [jest.fn(), jest.fn()];
  app.dispatch(actions.fetchVeskToEditRequest(1, callback, onError));
  app.dispatch(actions.cleanEditAndCreateVeskState());
  app.dispatch(actions.setSelectedVeskName('New one'));
  await until(() => onError.mock.calls.length);
  expect(state().vesk.selectedVesk).toEqual({ subject: 'New one' });
  expect(callback).not.toHaveBeenCalled();
});

test('a template is copied once, and becomes the vesk being created', async () => {
  const callback = jest.fn();
  app.dispatch(actions.cloneAndFetchVesk(1, callback));
  // Sent while the first copy is still running, so it is dropped together with its callback.
  app.dispatch(actions.cloneAndFetchVesk(1, callback));
  await until(() => callback.mock.calls.length);
  await quiet();
  expect(backend.store.vesks.all()).toHaveLength(3);
  expect(state().vesk.selectedVesk).toMatchObject({ subject: 'Fire drill' });
  // The ids 1 and 2 were taken before, so a greater one shows that the copy was opened and not the
  // template.
  expect(state().vesk.selectedVesk?.id).toBeGreaterThan(2);
});

test('a user without organizations asks for nothing', async () => {
  const user = state().auth.user!;
  app.dispatch(refreshUserSuccess({ user: { ...user, organizations: [] }, isSignup: false }));
  // Set to true first, so that the false below can come only from the fetch. It is checked without
  // waiting, since no request should be sent.
  app.dispatch(actions.setHasVesks(true));
  app.dispatch(actions.fetchHasVesks());
  expect(state().vesk.hasVesks).toBe(false);
  expect(backend.requestLog.after(0)).toEqual([]);
});

test('whether there is content is asked for the organization that is open', async () => {
  joinOther();
  backend.rules.add({
    path: '/api/vesks/',
    times: 1,
    delayMs: 30,
    status: 200,
    body: { results: [{}] },
  });
  app.dispatch(actions.fetchHasVesks());
  app.dispatch(switchActiveOrganization(OTHER));
  await until(() => backend.requestLog.after(0)[0]?.status);
  // That nothing happens can't be waited for, so the app gets 10 ms to handle the answer before
  // the check.
  await new Promise(resolve => setTimeout(resolve, 10));
  expect(state().vesk.hasVesks).toBe(false);
});

test('a vesk opened by a link leads to its organization, or says that it can not', async () => {
  joinOther();
  addVesk(5, 'There', OTHER);
  backend.rules.add({ path: '/api/vesks/5/', status: 200, body: backend.store.vesks.get(5) });
  const callback = jest.fn();
  const open = (veskId: number) => app.dispatch(actions.onAttributes({ veskId, callback }));
  const organization = state().auth.user!.organizations[1];
  // Plays the two steps that follow a link into another organization: the switch itself, then the
  // outcome of loading that organization.
  const switched = (action: Parameters<typeof app.dispatch>[0]) => {
    app.dispatch(switchActiveOrganization(OTHER));
    app.dispatch(action);
  };

  open(5);
  await until(() => state().vesk.vesksMap[5]);
  await new Promise(resolve => setTimeout(resolve, 5));
  // The vesk is known, but its organization is not open yet, so the callback has to wait.
  expect(callback).not.toHaveBeenCalled();
  switched(fetchOrgSuccess({ id: OTHER }));
  expect(callback).toHaveBeenCalledTimes(1);
  expect(state().vesk.vesksMap[5].subject).toBe('There');

  app.dispatch(switchActiveOrganization(ORGANIZATION));
  open(5);
  await until(() => state().vesk.vesksMap[5]);
  await new Promise(resolve => setTimeout(resolve, 5));
  // After a failed load the link is given up: a later successful switch to the same organization
  // must not call the callback again, so the count stays at 1.
  switched(fetchOrgFailure());
  app.dispatch(switchOrganization({ organization }));
  app.dispatch(fetchOrgSuccess({ id: OTHER }));
  expect(callback).toHaveBeenCalledTimes(1);

  open(404);
  await until(() => jest.mocked(showToast).mock.calls.length);
  expect(callback).toHaveBeenCalledTimes(1);
});
