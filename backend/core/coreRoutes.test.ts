import { afterAll, beforeAll, expect, test } from '@jest/globals';
import axios, { type AxiosInstance } from 'axios';
import { signInAs } from '../accounts/sessions';
import { createServer } from '../server/createServer';

let server: Awaited<ReturnType<typeof createServer>>;
let api: AxiosInstance;

beforeAll(async () => {
  server = await createServer();
  const baseURL = await server.app.listen({ port: 0, host: '127.0.0.1' });
  api = axios.create({ baseURL, validateStatus: null });
});
afterAll(() => server.app.close());

const as = (user: number) => ({
  headers: { authorization: `Bearer ${signInAs(user, server.backend.store)}` },
});

const PNG = '\x89PNG\r\n\x1a\n and so on';
const pictureForm = (content = PNG, name = 'x7Gk2.png') => {
  const form = new FormData();
  form.append('image', new Blob([Buffer.from(content, 'latin1')], { type: 'image/png' }), name);
  return form;
};

test('preferences are merged, and kept for one user in one organization', async () => {
  const path = '/api/accounts/user/preferences/?organization=';
  const changes = { skip_create_vesk_flow_overview_screen: true, other: 1 };
  const unset = {
    skip_create_vesk_flow_overview_screen: null,
    skip_create_playlist_flow_overview_screen: null,
    skip_edit_media_overview_modal: null,
  };
  const changed = { ...unset, skip_create_vesk_flow_overview_screen: true };
  expect((await api.patch(`${path}12`, changes, as(101))).data).toEqual(changed);
  expect((await api.get(`${path}12`, as(101))).data).toEqual(changed);
  expect((await api.get(`${path}14`, as(101))).data).toEqual(unset);
  expect((await api.get(`${path}12`, as(102))).data).toEqual(unset);
  expect((await api.get(`${path}14`, as(102))).status).toBe(403);
});

test('an uploaded picture can be read at once, under the address by which the server was asked', async () => {
  const { data } = await api.post('/api/upload_cover/', pictureForm(), as(101));
  expect(data).toEqual({ id: expect.any(Number), image: expect.stringContaining('.png') });
  const picture = await api.get(data.image, { responseEncoding: 'latin1' });
  expect([picture.data, picture.headers['content-type']]).toEqual([PNG, 'image/png']);

  const otherName = api.defaults.baseURL?.replace('127.0.0.1', 'localhost') ?? '';
  const { data: state } = await api.get(`${otherName}/__dev/state`);
  expect(state.images[data.id].image).toBe(data.image.replace('127.0.0.1', 'localhost'));
});

test.each([
  ['a page that calls itself a picture', () => pictureForm('<html>'), 101, 400],
  ['nobody signed in', () => pictureForm(), undefined, 401],
  ['a name that leads elsewhere', () => pictureForm(PNG, '../../../a.b/c'), 101, 200],
])('an upload with %s', async (_what, form, user, status) => {
  const answer = await api.post('/api/upload_cover/', form(), user ? as(user) : {});
  expect(answer.status).toBe(status);
  if (status === 200) expect(answer.data.image).toMatch(/\/files\/images\/[\w-]{21}\.png$/);
});

test('pages on this machine may call the API, other sites may only read files', async () => {
  const allowed = async (path: string, origin: string) =>
    (await api.get(path, { headers: { origin } })).headers['access-control-allow-origin'];
  expect(await allowed('/__dev/state', 'http://localhost:8081')).toBe('http://localhost:8081');
  expect(await allowed('/drawings/logos/vesks.svg', 'https://elsewhere.example')).toBe(
    'https://elsewhere.example',
  );
  // A browser only hides the answer of such a call; it must not be carried out either.
  for (const origin of ['https://elsewhere.example', 'null']) {
    const vesks = server.backend.store.vesks.all().length;
    const reset = await api.post('/__dev/reset', 'scenario=empty', { headers: { origin } });
    expect([reset.status, server.backend.store.vesks.all().length]).toEqual([403, vesks]);
  }
});

test('texts of all languages come in one file', async () => {
  const { data } = await api.get('/staticfiles/vesks-ui/translations/staging.json?r=1');
  expect(Object.keys(data).sort()).toEqual(['de', 'en', 'es', 'fr', 'he', 'pt']);
  expect(data.en.translation.common.cancel).toBe('Cancel');
});

test('a device belongs to whoever registered it last', async () => {
  const path = '/api/push-notifications/register/ios/';
  const device = () => server.backend.store.devices.get('device-1');
  await api.post(path, { registration_id: 'device-1' }, as(101));
  expect(device()).toEqual({ os: 'ios', user: 101 });
  await api.post(path, { registration_id: 'device-1' });
  expect(device()).toEqual({ os: 'ios', user: null });
});
