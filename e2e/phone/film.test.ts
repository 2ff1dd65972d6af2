import assert from 'node:assert/strict';
import { setTimeout } from 'node:timers/promises';
import type { LocalBackend } from '../harness/LocalBackend';
import { storedIntro } from '../harness/storedIntro';
import { journey, type Given } from './journey';
import { CAMERA_FILE } from './mediaModules';

const MB = 1024 ** 2;

/** A real film, and more than four parts of it: players stop at its end. */
async function film(backend: LocalBackend) {
  const clip = await fetch(`${backend.url}/clips/statistics.webm`);
  const bytes = new Uint8Array(21 * MB);
  bytes.set(await clip.bytes());
  return bytes;
}

async function arrived(backend: LocalBackend) {
  let address = '';
  while (!(address = await storedIntro(backend))) await setTimeout(100);
  return (await fetch(new URL(address, backend.url))).bytes();
}

async function openNewVesk({ phone, backend }: Given) {
  await phone.open({ token: await backend.signIn('ana@acme.test') });
  await phone.press('Create');
  await phone.press('New vesk');
  await phone.press('Let’s start');
}

journey('a film of the gallery goes up in parts and opens its vesk', async given => {
  const { phone, backend } = given;
  phone.device.film = await film(backend);
  await openNewVesk(given);
  await phone.press('createIntroButtons-gallery-btn');

  // The draft outlives the end of the app.
  while (!phone.device.stored.has('clip-drafts')) await setTimeout(50);
  phone.kill();
  await phone.open();
  await phone.press('Continue');
  await phone.press('clip-editor-draft');
  await phone.press('Done');

  const stored = await arrived(backend);
  assert.deepEqual(Buffer.from(stored), Buffer.from(await film(backend)));
  // An iPhone has them all under way at once.
  const parts = phone.device.os === 'ios' ? 4 : 5;
  assert.equal((await backend.requests('PUT')).length, parts);
});

journey(
  'what was filmed after the system had ended the app is among the drafts',
  async given => {
    const { phone, backend } = given;
    const { disk } = phone.device;
    await openNewVesk(given);
    await phone.press('createIntroButtons-video-btn');
    while (!disk.has(CAMERA_FILE)) await setTimeout(50);
    phone.kill();
    disk.set(CAMERA_FILE, await film(backend));
    await phone.open();
    await phone.press('Continue');
    await phone.press('clip-editor-draft');
    await phone.waitFor('Done');
  },
  ['android'],
);

journey('the editor’s files go to support in one archive', async ({ phone, backend }) => {
  const path = '/staticfiles/vesks-ui/config.json';
  const config = await (await fetch(`${backend.url}${path}`)).json();
  const featureFlags = { ...config.featureFlags, uploadBanubaFiles: true };
  await backend.rule({ path, status: 200, body: { ...config, featureFlags } });
  phone.device.disk.set('file:///documents/sessions/draft/track.bin', new Uint8Array(9000));
  await phone.open({ token: await backend.signIn('ana@acme.test') });
  await phone.press('Upload now!');
  await phone.waitFor('Successfully uploaded!');
  assert.equal((await backend.requests('PUT')).length, 1);
});

/** Of one second, and ordered for a vesk as the browser's editor does it. */
async function orderFilm(backend: LocalBackend, token: string, veskId: number) {
  const post = async (path: string, body: object) => {
    const headers = { 'content-type': 'application/json', authorization: `Bearer ${token}` };
    const request = { method: 'POST', headers, body: JSON.stringify(body) };
    return (await fetch(`${backend.url}/api${path}`, request)).json();
  };
  const organization = (await backend.state()).vesks[veskId].organization;
  const slot = await post('/s3_upload_url/', { filename: 'film.mp4', organization });
  const config = {
    timelineLayers: [{ id: 'layer', timeline: [] }],
    itemsMap: {},
    resolution: { width: 270, height: 480 },
    duration: 1,
  };
  const storage = { key: slot.fields.key };
  const { exportedVideo } = await post('/common_services/content/exported_video', {
    exportedVideo: { config, storage, orgId: organization },
  });
  const film = { exportId: exportedVideo.id, taskId: slot.task_id, veskId, introBefore: '' };
  const usedIn = [{ type: 'VESK_INTRO', id: veskId }];
  const video = { orgId: organization, usedIn, config: { ...config, film } };
  await backend.changeState({ videos: { 'made-in-a-browser': video } });
}

journey('a phone takes a browser’s film to its vesk, with its cover', async given => {
  const { phone, backend } = given;
  const token = await backend.signIn('ana@acme.test');
  await orderFilm(backend, token, 326);
  await phone.open({ token, link: 'vesks://open?action=editVesk&vesk_id=326' });
  const cover = async () => (await backend.state()).vesks[326].linked_cover_url;
  while (!(await cover())) await setTimeout(100);
});
