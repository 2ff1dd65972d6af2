import { afterAll, afterEach, beforeAll, beforeEach, expect, jest, test } from '@jest/globals';
import axios, { type AxiosInstance } from 'axios';
import type { VeskRecord } from '@/data/content/records/veskRecords';
import { signInAs } from '../accounts/sessions';
import { demoUsers } from '../scenarios/demoIds';
import { fillScenario } from '../scenarios/scenarios';
import { createServer } from '../server/createServer';

let server: Awaited<ReturnType<typeof createServer>>;
let api: AxiosInstance;

beforeAll(async () => {
  server = await createServer();
  const baseURL = await server.app.listen({ port: 0, host: '127.0.0.1' });
  api = axios.create({ baseURL, validateStatus: null, maxBodyLength: Infinity });
});
afterEach(() => void jest.restoreAllMocks());
afterAll(() => server.app.close());
beforeEach(() => {
  fillScenario('demo', server.backend);
  const token = signInAs(demoUsers.ana, server.backend.store);
  api.defaults.headers.common.authorization = `Bearer ${token}`;
});

interface Slot {
  url: string;
  fields: Record<string, string>;
  task_id: string;
}

const openSlot = async (path = '/api/s3_upload_url/') =>
  (
    await api.post<Slot>(path, {
      filename: 'a1.webm',
      name: 'b2',
      description: 'c3',
      organization: 12,
    })
  ).data;

function send({ url, fields }: Slot, content = 'film') {
  const form = new FormData();
  for (const [name, value] of Object.entries(fields)) form.append(name, value);
  form.append('file', new Blob([content], { type: 'video/webm' }), 'a1.webm');
  return api.post(url, form);
}

const plan = (changes: object) => api.put('/__dev/processing', changes);
const asked = async (path: string, task: string) =>
  (await api.get(`/api/${path}/?task_id=${task}`)).data;
const statuses = async (task: string) => [
  ...(await asked('media', task)).map((each: { upload_status: string }) => each.upload_status),
  ...(await asked('subtitles', task)).map((each: { upload_status: string }) => each.upload_status),
];

test('a video runs through the planned steps, and its vesk shows what became of it', async () => {
  await plan({
    original: [
      [0, 'in_progress'],
      [10_000, 'done'],
    ],
    speech_enhancement: [
      [0, 'in_progress'],
      [10_060, 'failed'],
    ],
    subtitles: [[10_030, 'done']],
    suggestions: { name: 'At the dock' },
  });
  const slot = await openSlot();
  await api.post('/api/vesks/329/intro/', { task_id: slot.task_id });
  expect(await statuses(slot.task_id)).toEqual(['in_progress', 'in_progress']);

  expect((await send(slot)).status).toBe(204);
  expect(await statuses(slot.task_id)).toEqual(['in_progress', 'in_progress']);
  const later = Date.now() + 11_000;
  jest.spyOn(Date, 'now').mockReturnValue(later);
  expect(await statuses(slot.task_id)).toEqual(['done', 'failed', 'done']);

  const { data } = await api.get<VeskRecord>('/api/vesks/329/?extend=enhancements,subtitles');
  expect(data.suggestions).toEqual({ name: 'At the dock' });
  expect(data.extend?.enhancements).toHaveLength(2);
  const media = data.vesk_sections[0].media;
  expect((await api.get(media?.s3_video_url ?? '')).data).toBe('film');
  const links = await api.get(`/api/media/video_links/?videoId=${media?.media_url}`);
  expect(links.data).toMatchObject([{ link: media?.s3_video_url }]);
});

test('sound goes ahead of its video, and gives the subtitles', async () => {
  await plan({ original: [[0, 'done']], subtitles: [[0, 'done']] });
  const sound = await openSlot('/api/s3_upload_url/audio/');
  await send(sound);
  const [track] = await asked('subtitles', sound.task_id);
  expect(track).toMatchObject({ locale: 'en', upload_status: 'done' });
  expect(await asked('media', sound.task_id)).toEqual([]);

  const video = await openSlot(`/api/s3_upload_url/?task_id=${sound.task_id}`);
  expect(video.task_id).toBe(sound.task_id);
  await send(video);
  expect((await asked('media', sound.task_id))[0].upload_status).toBe('done');
  expect(await asked('subtitles', sound.task_id)).toEqual([track]);
});

test('subtitles are corrected line by line, translated once and shown one at a time', async () => {
  await plan({ subtitles: [[0, 'done']], translation: [[0, 'done']], locale: null });
  const slot = await openSlot();
  await send(slot);
  const task = slot.task_id;
  const [{ id, locale }] = await asked('subtitles', task);
  expect(locale).toBeNull();
  const define = '/api/common_services/content/subtitles/define_locale';
  expect((await api.post(define, { taskId: task })).data.subtitles[0].locale).toBe('en');

  const { lines } = (await api.get(`/api/subtitles/${id}/get_lines/`)).data;
  const second = { ...lines[1], line: 'Look <b>around</b> & smile' };
  await api.patch(`/api/subtitles/${id}/patch_lines/`, { lines: [second] });
  const after = (await api.get(`/api/subtitles/${id}/get_lines/`)).data;
  expect(after.lines).toEqual([lines[0], second, ...lines.slice(2)]);
  expect((await api.get(after.s3_url)).data).toContain(
    'Look &lt;b&gt;around&lt;/b&gt; &amp; smile',
  );

  const order = `/api/subtitles/translate/?task_id=${task}&locale=fr&source_locale=en`;
  await api.post(order);
  await api.post(order);
  const [, french, ...others] = await asked('subtitles', task);
  expect([french.locale, french.upload_status, others]).toEqual(['fr', 'done', []]);
  for (const track of [id, french.id])
    await api.patch(`/api/subtitles/${track}/`, { enabled: true });
  const enabled = (await asked('subtitles', task)).map(
    (each: { enabled: boolean }) => each.enabled,
  );
  expect(enabled).toEqual([false, true]);
});

test('parts are joined in their order, once; what comes late or wrong changes nothing', async () => {
  const size = 5 * 1024 * 1024;
  const query = { file_name: 'x.mp4', part_numbers: '[1,2]' };
  const { data } = await api.get('/api/presign_multi_part_upload_urls/', { params: query });
  const put = (part: number, letter: string, bytes = size) =>
    api.put(data.urls[part - 1], Buffer.alloc(bytes, letter), {
      headers: { 'content-type': 'video/mp4' },
    });
  const tags = [(await put(2, 'b', 3)).headers.etag, (await put(1, 'a')).headers.etag].reverse();
  const complete = (parts: string[]) =>
    api.post('/api/complete_multi_part_upload/', {
      parts: parts.map((ETag, index) => ({ PartNumber: index + 1, ETag })),
      upload_id: data.upload_id,
      file_name: 'x.mp4',
      task_id: data.task_id,
    });
  expect((await complete([tags[1], tags[0]])).status).toBe(400);
  expect((await complete(tags)).status).toBe(200);
  // The answer may have been lost.
  expect((await complete(tags)).status).toBe(200);
  expect((await put(2, 'c', 3)).headers.etag).toBe(tags[1]);

  const { video } = server.backend.store.tasks.get(data.task_id) ?? {};
  const file = await api.get(new URL(video?.address ?? '').pathname);
  expect([file.data.length, file.data.slice(-4)]).toEqual([size + 3, 'abbb']);
});

test.each([
  ['a form that was not handed out', { 'x-signature': 'guessed' }, 403, 'AccessDenied'],
  ['a form for another object', { key: 'other.mp4' }, 403, 'AccessDenied'],
])('refuses %s', async (_, changed, status, code) => {
  const slot = await openSlot();
  const reply = await send({ ...slot, fields: { ...slot.fields, ...changed } });
  expect([reply.status, reply.data]).toEqual([
    status,
    expect.stringContaining(`<Code>${code}</Code>`),
  ]);
});
