import type { Page } from '@playwright/test';
import { chooseFile } from './harness/chooseFile';
import { readClip } from './harness/readClip';
import { storedIntro } from './harness/storedIntro';
import { untilDraftIsKept } from './harness/untilDraftIsKept';
import { expect, test } from './test';

test.skip(({ os }) => os === 'web', 'phones only');

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

/** Three seconds of one tone, 8000 samples a second. */
function tone(name: string) {
  const samples = Buffer.alloc(24_000 * 2);
  for (let at = 0; at < 24_000; at += 1) {
    samples.writeInt16LE(Math.round(20_000 * Math.sin((at * 440 * 2 * Math.PI) / 8000)), at * 2);
  }
  const head = Buffer.alloc(44);
  head.write('RIFF');
  head.writeUInt32LE(36 + samples.length, 4);
  head.write('WAVEfmt ', 8);
  head.writeUInt32LE(16, 16);
  head.writeUInt16LE(1, 20);
  head.writeUInt16LE(1, 22);
  head.writeUInt32LE(8000, 24);
  head.writeUInt32LE(16_000, 28);
  head.writeUInt16LE(2, 32);
  head.writeUInt16LE(16, 34);
  head.write('data', 36);
  head.writeUInt32LE(samples.length, 40);
  return { name, mimeType: 'audio/wav', buffer: Buffer.concat([head, samples]) };
}

test('a film goes up as it was cut, with its own sound and the music under it', async ({
  app,
  backend,
  page,
}) => {
  await app.signIn('ana@acme.test', { action: 'createVesk' });
  await button(page, 'Let’s start').click();
  await page.getByTestId('createIntroButtons-video-btn').click();
  await chooseFile(button(page, 'Gallery'), await readClip(page, 'tour'));
  await button(page, 'Add music').click();
  await chooseFile(button(page, 'Upload music from you local library'), tone('harbour.wav'));
  await button(page, 'Play').last().click();
  await expect(button(page, 'Pause').last()).toBeVisible();
  await chooseFile(button(page, 'Replace'), tone('lantern.wav'));
  await expect(page.getByText('lantern.wav')).toBeVisible();
  await button(page, 'Use').click();

  await expect(button(page, 'lantern.wav')).toBeVisible();
  await button(page, 'Remove the music').click();
  await button(page, 'Add music').click();
  await chooseFile(button(page, 'Upload music from you local library'), tone('lantern.wav'));
  await button(page, 'Use').click();
  const end = page.getByRole('slider', { name: 'End' });
  for (let second = 12; second > 5; second -= 1) await end.press('ArrowLeft');
  await expect(page.getByText('00:00 – 00:05')).toBeVisible();
  await untilDraftIsKept(page, expect.closeTo(5, 0));

  // A phone ends apps unasked.
  await page.reload();
  await button(page, 'Continue').click();
  await page.getByTestId('clip-editor-draft').click();
  await expect(page.getByText('00:00 – 00:05')).toBeVisible();
  await expect(button(page, 'lantern.wav')).toBeVisible();
  await button(page, 'Done').click();

  const stored = () => storedIntro(backend);
  await expect.poll(stored).toMatch(/\.webm$/);
  const heard = await page.evaluate(
    async address => {
      const file = await (await fetch(address)).arrayBuffer();
      const sound = await new OfflineAudioContext(1, 1, 48_000).decodeAudioData(file);
      const second = sound.getChannelData(0).slice(48_000, 96_000);
      const loudness = (hertz: number) => {
        let [x, y] = [0, 0];
        second.forEach((sample, at) => {
          const angle = (2 * Math.PI * hertz * at) / 48_000;
          x += sample * Math.cos(angle);
          y += sample * Math.sin(angle);
        });
        return Math.hypot(x, y) / 24_000;
      };
      // The music is one tone; the film has a chord with another one.
      return { seconds: sound.duration, music: loudness(440), film: loudness(293.7) };
    },
    await stored(),
  );
  expect(Math.abs(heard.seconds - 5)).toBeLessThan(1.3);
  expect(heard.music).toBeGreaterThan(0.1);
  expect(heard.film).toBeGreaterThan(0.01);
});

test('the editor’s files go to support in one archive, however often the button is pressed', async ({
  app,
  backend,
  page,
  problems,
}) => {
  problems.expect(/status of 500/);
  await backend.rule({
    path: '/staticfiles/vesks-ui/config.json',
    method: 'GET',
    status: 200,
    body: await withFlag(page),
  });
  await app.signIn('ana@acme.test');
  const dialog = page.getByRole('dialog', { name: 'Upload video editor files' });
  await expect(dialog).toContainText('Upload video editor files to the cloud');
  // Without such a folder.
  await dialog.getByText('Upload now!').click();
  await expect(dialog).toContainText('Failed to upload. Please try again');

  await page.evaluate(async () => {
    const documents = await navigator.storage.getDirectory();
    const sessions = await documents.getDirectoryHandle('sessions', { create: true });
    const draft = await sessions.getDirectoryHandle('draft 1', { create: true });
    const file = await draft.getFileHandle('track.bin', { create: true });
    const writing = await file.createWritable();
    await writing.write(crypto.getRandomValues(new Uint8Array(60_000)));
    await writing.close();
  });
  await dialog.getByText('Upload now!').dblclick();
  await expect(dialog).toContainText('Successfully uploaded!');
  await expect(dialog.getByText('Upload now!')).toHaveCount(0);
  const { tasks } = await backend.state();
  const task = Object.keys(tasks).at(-1)!;
  await expect(dialog.getByRole('button', { name: task })).toBeVisible();
  expect(await backend.requests('GET', '/api/presign_multi_part_upload_urls/')).toHaveLength(1);
});

/** The app's configuration with the flag on. */
async function withFlag(page: Page) {
  const answer = await page.request.get('/staticfiles/vesks-ui/config.json');
  const config = (await answer.json()) as { featureFlags: object };
  return { ...config, featureFlags: { ...config.featureFlags, uploadBanubaFiles: true } };
}
