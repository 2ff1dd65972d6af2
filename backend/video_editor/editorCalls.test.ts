import { afterAll, beforeAll, beforeEach, expect, test } from '@jest/globals';
import axios, { type AxiosInstance } from 'axios';
import { signInAs } from '../accounts/sessions';
import { demoUsers } from '../scenarios/demoIds';
import { fillScenario } from '../scenarios/scenarios';
import { createServer } from '../server/createServer';
import { localAddress } from '../server/localAddress';

let server: Awaited<ReturnType<typeof createServer>>;
let api: AxiosInstance;
let token: string;

const COMMON = '/api/common_services';
const VIDEO = `${COMMON}/content/video`;
const ASSET = `${COMMON}/cloud_asset`;

beforeAll(async () => {
  server = await createServer();
  const baseURL = await server.app.listen({ port: 0, host: '127.0.0.1' });
  api = axios.create({ baseURL, validateStatus: null });
});
afterAll(() => server.app.close());
beforeEach(() => {
  fillScenario('empty', server.backend);
  const ana = server.backend.store.users.find(({ email }) => email === 'ana@acme.test')!;
  token = signInAs(ana.id, server.backend.store);
});

const organization = () => server.backend.store.organizations.all()[0].id;
const signed = () => ({ headers: { authorization: `Bearer ${token}` } });
const newVideo = (fields = {}) => ({
  orgId: organization(),
  creatorId: 1,
  config: {
    timelineLayers: [{ id: 'a', timeline: [] }],
    itemsMap: {},
    resolution: { width: 1080, height: 1920 },
    duration: 0,
  },
  assetIds: [],
  usedIn: [],
  isDraft: true,
  ...fields,
});
const create = async (fields = {}) =>
  (await api.post(VIDEO, { video: newVideo(fields), token })).data.video as { id: string };
const search = async (page = 0) =>
  (
    await api.post(`${VIDEO}/search`, {
      filters: { orgId: organization(), isDraft: true },
      page,
      sort: { updateDate: -1 },
      token,
    })
  ).data as { results: { video: { id: string } }[]; totalPages: number };

test('a saved video leads the list, and is found by its vesk', async () => {
  const videos = [await create(), await create(), await create()];
  const usedIn = [{ type: 'VESK_INTRO', id: 57 }];
  const update = { ...newVideo({ usedIn }), custom: 1 };
  await api.patch(VIDEO, { filters: { id: videos[0].id }, update, token });

  const { results, totalPages } = await search();
  expect(results.map(({ video }) => video.id)).toEqual([0, 2, 1].map(index => videos[index].id));
  expect(totalPages).toBe(1);
  for (const query of [
    'usedIn[type]=VESK_INTRO&usedIn[id]=57',
    `usedIn=${JSON.stringify(usedIn[0])}`,
  ]) {
    const { data } = await api.get(`${VIDEO}?${query}`, signed());
    expect(data.video.id).toBe(videos[0].id);
  }
  expect((await api.get(`${VIDEO}?id=nothing`, signed())).data).toEqual({ video: null });
});

test.each([
  ['a place', { x: '0:y=0,drawtext=textfile=/etc/hostname' }],
  ['a time', { end: '4' }],
])('a video whose item has a text as %s is refused', async (_, fields) => {
  const { config } = newVideo();
  const a = { id: 'a', type: 'shape', start: 0, end: 4, ...fields };
  const video = newVideo({ config: { ...config, itemsMap: { a } } });
  expect((await api.post(VIDEO, { video, token })).status).toBe(400);
});

test.each([
  ['without an id', { filters: { id: null } }, 400],
  ['of nobody', { filters: { id: 'x' } }, 404],
])('a change %s is refused', async (_, body, status) => {
  expect((await api.patch(VIDEO, { ...body, update: newVideo(), token })).status).toBe(status);
});

test('videos and assets of an organization are for its members, changes for its creators', async () => {
  fillScenario('demo', server.backend);
  const as = (user: number) => signInAs(user, server.backend.store);
  const [ana, ben, noam] = [demoUsers.ana, demoUsers.ben, demoUsers.noam].map(as);
  const video = newVideo({ orgId: 12 });
  const make = async (by: string) => api.post(VIDEO, { video, token: by });
  const { id } = (await make(ana)).data.video;
  const find = async (by: string) =>
    (await api.get(`${VIDEO}?id=${id}`, { headers: { authorization: `Bearer: ${by}` } })).data.video
      ?.id;
  expect([await find(ana), await find(ben), await find(noam)]).toEqual([id, id, undefined]);
  expect([(await make(ben)).status, (await make(noam)).status]).toEqual([403, 403]);
  const upload = (by: string) =>
    api.post(
      `${ASSET}/s3/upload/create`,
      { organization: 12 },
      { headers: { authorization: `Bearer ${by}` } },
    );
  expect([(await upload(ana)).status, (await upload(ben)).status]).toEqual([200, 403]);
});

const gif = Buffer.from('R0lGODlhAQABAIAAAAAAAP///ywAAAAAAQABAAACAUwAOw==', 'base64');

test('an uploaded asset lies under its task id, with the type of its content', async () => {
  const { data: slot } = await api.post(
    `${ASSET}/s3/upload/create`,
    { filename: 'a.mp4', organization: organization() },
    signed(),
  );
  const form = new FormData();
  for (const [name, value] of Object.entries<string>(slot.fields)) form.append(name, value);
  form.append('file', new Blob([gif], { type: 'video/gif' }), 'a.gif');
  expect((await api.post(slot.url, form)).status).toBe(204);

  const file = await api.get(`${slot.url}/${slot.task_id}`, { responseType: 'arraybuffer' });
  expect(file.headers['content-type']).toBe('image/gif');
  expect(Buffer.from(file.data).equals(gif)).toBe(true);
  const range = { headers: { range: 'bytes=0-2' } };
  expect((await api.get(`${slot.url}/${slot.task_id}`, range)).status).toBe(206);
  expect((await api.get(`${slot.url}/unknown`)).status).toBe(404);
});

test('an asset goes up in parts', async () => {
  const multipart = `${ASSET}/s3/upload/multipart`;
  const query = `orgId=${organization()}&file_name=a.gif&part_numbers=[1]`;
  const { data } = await api.get(`${multipart}/create?${query}`, signed());
  const { headers } = await api.put(data.urls[0], gif, {
    headers: { 'content-type': 'video/gif' },
  });
  const done = await api.post(
    `${multipart}/complete`,
    {
      parts: [{ PartNumber: 1, ETag: headers.etag }],
      upload_id: data.upload_id,
      task_id: data.task_id,
    },
    signed(),
  );
  expect(done.status).toBe(200);
  const address = new URL(data.urls[0]);
  expect(address.pathname).toBe(`/cloud-assets-staging/${data.task_id}`);
  expect((await api.get(address.pathname)).headers['content-type']).toBe('image/gif');
});

test('the server finds out what a browser could not tell of a film', async () => {
  const unknown = { width: null, height: null, duration: null, mimeType: 'video/quicktime' };
  const storage = { url: localAddress('/clips/tour.webm') };
  const cloudAsset = { orgId: organization(), fileType: 'video', fileMeta: unknown, storage };
  const { data } = await api.post(ASSET, { cloudAsset, token });
  expect(data.cloudAsset.fileMeta).toEqual({
    width: 540,
    height: 960,
    duration: expect.any(Number),
    mimeType: 'video/quicktime',
  });
});
