import { spawnSync } from 'node:child_process';
import { afterAll, beforeAll, expect, test } from '@jest/globals';
import axios, { type AxiosInstance } from 'axios';
import { signInAs } from '../accounts/sessions';
import { ffmpegPath, runFfmpeg } from '../media/ffmpeg';
import { demoUsers } from '../scenarios/demoIds';
import { createServer } from '../server/createServer';
import { localAddress } from '../server/localAddress';
import { canvasPackage } from './render/canvas';

let server: Awaited<ReturnType<typeof createServer>>;
let api: AxiosInstance;
let token: string;

const COMMON = '/api/common_services';

beforeAll(async () => {
  server = await createServer();
  const baseURL = await server.app.listen({ port: 0, host: '127.0.0.1' });
  token = signInAs(demoUsers.ana, server.backend.store);
  api = axios.create({ baseURL, headers: { authorization: `Bearer ${token}` } });
});
afterAll(() => server.app.close());

/** Asks until the answer is another one than "not yet". */
async function poll<Answer>(ask: () => Promise<Answer | false | undefined>): Promise<Answer> {
  for (;;) {
    const answer = await ask();
    if (answer) return answer;
    await new Promise(resolve => setTimeout(resolve, 100));
  }
}

test('an exported video becomes an upload that is processed, with a picture of its start', async () => {
  const video = server.backend.store.videos.get('lost-clip')!;
  const config = { ...video.config, duration: 1 };
  const { data: slot } = await api.post('/api/s3_upload_url/', {
    filename: 'video.mp4',
    organization: 12,
  });
  const storage = { type: 's3', key: slot.fields.key, taskId: slot.task_id };
  const exportedVideo = { ...video, config, videoId: video.id, storage, exportStatus: 'PENDING' };
  const made = await api.post(`${COMMON}/content/exported_video`, { exportedVideo, token });
  const { id } = made.data.exportedVideo;

  const done = await poll(async () => {
    const { data } = await api.get(`${COMMON}/content/exported_video/${id}`);
    return data.exportedVideo.exportStatus !== 'PENDING' && data.exportedVideo;
  });
  expect(done.exportStatus).toBe('DONE');
  const picture = await api.get(done.thumbnail.url, { responseType: 'arraybuffer' });
  expect(picture.headers['content-type']).toBe('image/jpeg');
  const task = server.backend.store.tasks.get(slot.task_id)!;
  expect(task.video).toMatchObject({ width: 1080, height: 1920 });
  expect(task.video!.duration).toBeCloseTo(1, 1);
});

/** The address of a copy, once it is made. */
async function resize(cloudAssetId: string, resolution: object): Promise<string> {
  const request = { cloudAssetId, resolution };
  const { taskId } = (await api.post('/api/cloud_assets_processing/resize', request)).data;
  const status = await poll(async () => {
    const answer = await api.get(`/api/cloud_assets_processing/resize/task?taskId=${taskId}`);
    const { status: now } = answer.data.cloudAssetProcessingTask;
    return now !== 'RUNNING' && now;
  });
  expect(status).toBe('DONE');
  const { cloudAsset } = (await api.get(`${COMMON}/cloud_asset?id=${cloudAssetId}`)).data;
  const [copy] = cloudAsset.storageByResolution;
  expect(copy.resolution).toEqual(resolution);
  return copy.storage.url;
}

test('a copy of a picture stands under the side that was asked for', async () => {
  const url = await resize('harbour-12', { height: 300 });
  expect((await api.get(url)).headers['content-type']).toBe('image/jpeg');
});

test('a photo that a phone has stored on its side is copied upright', async () => {
  const { createCanvas, loadImage } = canvasPackage();
  const photo = await createCanvas(200, 100).encode('jpeg', 90);
  // "Turn it by a quarter."
  const turn = '4d4d002a00000008000101120003000000010006000000000000';
  const note = Buffer.concat([Buffer.from('Exif\0\0', 'latin1'), Buffer.from(turn, 'hex')]);
  const head = Buffer.from([0xff, 0xe1, 0, note.length + 2]);
  const turned = Buffer.concat([photo.subarray(0, 2), head, note, photo.subarray(2)]);
  const { store, files } = server.backend;
  files.write('cloud-assets-staging/turned', turned);
  const harbour = store.cloudAssets.get('harbour-12')!;
  const storage = { ...harbour.storage, url: localAddress('/cloud-assets-staging/turned') };
  store.cloudAssets.put('turned', { ...harbour, id: 'turned', storage, storageByResolution: [] });

  const url = await resize('turned', { width: 50 });
  const { data } = await api.get(url, { responseType: 'arraybuffer' });
  const { width, height } = await loadImage(Buffer.from(data));
  expect([width, height]).toEqual([50, 100]);
});

test('a copy that is no HD film any more says that it has the colours of one', async () => {
  const { store, files } = server.backend;
  const name = 'cloud-assets-staging/wide';
  files.write(name, '');
  const green = '-f lavfi -i color=green:s=1280x720:d=0.1 -c:v libx264 -f mp4'.split(' ');
  await runFfmpeg([...green, files.path(name)]);
  const { storage, ...asset } = store.cloudAssets.get('harbour-12')!;
  const wide = { ...asset, id: 'wide', fileType: 'video' as const, storageByResolution: [] };
  store.cloudAssets.put('wide', {
    ...wide,
    storage: { ...storage, url: localAddress(`/${name}`) },
  });
  const copy = new URL(await resize('wide', { width: 640 })).pathname.slice(1);
  // Browsers would else read it as one of the older, smaller kind.
  const { stderr } = spawnSync(ffmpegPath()!, ['-i', files.path(copy)]);
  expect(stderr.toString()).toMatch(/Video: h264.*bt709.*640x360/);
});

test('a picture learns to speak', async () => {
  const { cloudAsset } = (await api.get(`${COMMON}/cloud_asset?id=harbour-12`)).data;
  const talk = { text: 'Hello there', avatar: cloudAsset.storage.url, token };
  const { id } = (await api.post(`${COMMON}/d-id/talk`, talk)).data;
  const { result_url, status } = await poll(async () => {
    const { data } = await api.get(`${COMMON}/d-id/talk/${id}`);
    return data.status !== 'started' && data;
  });
  expect(status).toBe('done');
  expect((await api.get(result_url)).headers['content-type']).toBe('video/webm');
});
