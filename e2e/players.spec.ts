import type { Page } from '@playwright/test';
import { expect, test } from './test';

const LINKS = '/api/media/video_links/';
const intro = { action: 'editVesk', vesk_id: '301', section: 'intro' };

const video = (page: Page) => page.getByLabel('Video', { exact: true });
const isPlaying = (page: Page) =>
  page.evaluate(() => [...document.querySelectorAll('video')].some(({ paused }) => !paused));

test('an intro plays with its subtitles, silent until it is asked, and stops with its screen', async ({
  app,
  page,
}) => {
  await app.signIn('ana@acme.test', intro);
  await expect(page.getByText('Pull firmly over the instep, and gently at the top.')).toBeVisible();
  await expect(video(page)).toHaveJSProperty('muted', true);

  await video(page).hover({ force: true });
  await page.getByRole('button', { name: 'Pause' }).click();
  expect(await isPlaying(page)).toBe(false);
  await page.getByRole('button', { name: 'Play', exact: true }).click();
  await expect.poll(() => isPlaying(page)).toBe(true);
  await expect(video(page)).toHaveJSProperty('muted', false);

  await page.getByTestId('back-button-header').click();
  await expect.poll(() => isPlaying(page)).toBe(false);
});

test('a video without a playable form says why', async ({ app, backend, page, problems }) => {
  await backend.rule({ path: LINKS, times: 1, status: 200, body: [] });
  await app.signIn('ana@acme.test', intro);
  await expect(page.getByText('This video is still being processed.')).toBeVisible();

  problems.expect(/status of 503/);
  await backend.rule({ path: LINKS, times: 1, status: 503 });
  await app.signIn('ana@acme.test', intro);
  await expect(page.getByText('Error Loading the required video')).toBeVisible();
});

test('leaving the intro video tells how far it was watched', async ({ app, backend, page }) => {
  await app.open({ gallery: 'Notices' });
  await page.getByRole('button', { name: 'Intro video' }).click();
  const dialog = page.getByRole('dialog');
  await expect(dialog.getByText(/^00:02/)).toBeVisible();
  await dialog.getByRole('button', { name: 'Skip' }).click();
  await expect(dialog).toHaveCount(0);
  const left = async () =>
    (await backend.reports()).find(({ event }) => event === 'app_intro_video_exit');
  await expect.poll(left).toMatchObject({ is_skipped: true });
  // A moment passes between the look at the time and the click.
  expect((await left())?.progress_seconds).toBeGreaterThanOrEqual(2);
});
