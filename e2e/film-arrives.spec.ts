import type { Page } from '@playwright/test';
import type { TimelineVideoConfig } from '@/data/video_editor/timelineVideoRecords';
import type { LocalBackend } from './harness/LocalBackend';
import { expect, test } from './test';

const EXPORTS = '/api/common_services/content/exported_video';
/** The server draws a whole film, on a busy machine beside other work. */
const made = { timeout: 120_000 };
const goOn = (page: Page) => page.getByTestId('editor-continue');

test.beforeEach(({ os, problems }) => {
  test.slow();
  test.skip(os !== 'web', 'phones have an editor of their own');
  // A card of the demo has lost its cover.
  problems.expect(/no-longer-there/);
});

async function addText(page: Page, text: string) {
  await page.getByTestId('panel-text').click();
  await page.getByTestId('text-title').click();
  await expect(page.getByRole('textbox', { name: 'Text' })).toBeFocused();
  await page.keyboard.type(text);
  await page.keyboard.press('Escape');
}

/** The task of the newest film that was ordered. */
const orderedTask = async (backend: LocalBackend) =>
  (
    (await backend.requests('POST', EXPORTS)).at(-1)?.body as
      { exportedVideo: { storage: { taskId: string } } } | undefined
  )?.exportedVideo.storage.taskId;

/** Of all vesks: those whose intro is the newest film. */
async function veskOfFilm(backend: LocalBackend) {
  const task = await orderedTask(backend);
  const vesks = Object.values((await backend.state()).vesks);
  return vesks.find(({ vesk_sections }) =>
    (vesk_sections as { task_id?: string }[]).some(({ task_id }) => task_id === task),
  );
}

test('a film arrives through reloads while it is cut, made and put into its vesk', async ({
  app,
  backend,
  page,
  problems,
}) => {
  problems.expect(/ERR_CONTENT_LENGTH_MISMATCH/);
  await app.signIn('ana@acme.test', { action: 'createVesk' });
  await page.getByTestId('CreateVeskInfo-continue-btn').click();
  await page.getByTestId('createIntroButtons-video-btn').first().click();
  await addText(page, 'Fire drill');
  await expect(page.getByTestId('save-saved')).toBeVisible();

  await page.reload();
  await page.getByRole('button', { name: 'Continue' }).click();
  await expect(page.locator('.tl-clip')).toHaveCount(1);

  const finish = await backend.hold({ method: 'GET', path: `${EXPORTS}/*` });
  await goOn(page).click();
  await expect.poll(() => orderedTask(backend)).toBeTruthy();
  await page.reload();
  await backend.rule({ method: 'POST', path: '/api/vesks/*/intro/', drop: 'answer' });
  await finish();
  await expect.poll(() => veskOfFilm(backend), made).toBeTruthy();
  await page.reload();
  await backend.dropRules();

  await expect(page.getByText('Your video is on its way')).toBeHidden();
  expect((await veskOfFilm(backend))?.linked_cover_url).toBeTruthy();
  expect(await backend.requests('POST', EXPORTS)).toHaveLength(1);
});

test('another device puts the film into its vesk', async ({ app, backend, page }) => {
  const finish = await backend.hold({ method: 'GET', path: `${EXPORTS}/*` });
  await app.signIn('ana@acme.test', { action: 'editVesk', vesk_id: '306', section: 'intro' });
  await page.getByTestId('edit-button-intro').click();
  await addText(page, 'New in this version');
  await goOn(page).click();
  const isNoted = async () =>
    Object.values((await backend.state()).videos).some(
      ({ config }) => (config as TimelineVideoConfig).film?.introBefore,
    );
  await expect.poll(isNoted).toBe(true);
  const cover = '/clips/harbour.jpg';
  await backend.changeState({ vesks: { 306: { linked_cover_url: cover } } });

  await page.evaluate(() => localStorage.clear());
  await app.signIn('ana@acme.test', { action: 'editVesk', vesk_id: '306' });
  await finish();
  await expect.poll(async () => (await veskOfFilm(backend))?.id, made).toBe(306);
  expect((await veskOfFilm(backend))?.linked_cover_url).toBe(cover);
});

test('changes that are left by Back are told, and taken into the vesk', async ({
  app,
  backend,
  page,
}) => {
  await app.signIn('ana@acme.test', { action: 'editVesk', vesk_id: '306', section: 'intro' });
  const notice = page.getByText('Your latest changes aren’t in this vesk yet');
  const edit = page.getByTestId('edit-button-intro');
  await edit.click();
  await addText(page, 'New in this version');
  await page.goBack();
  await expect(notice).toBeVisible();
  await page.getByRole('button', { name: 'Update the video' }).click();
  await expect(notice).toBeHidden();
  await expect.poll(async () => (await veskOfFilm(backend))?.id, made).toBe(306);

  await app.signIn('ana@acme.test', { action: 'editVesk', vesk_id: '306', section: 'intro' });
  await expect(edit).toBeEnabled();
  await expect(notice).toBeHidden();
});
