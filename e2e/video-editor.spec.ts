import type { Page } from '@playwright/test';
import type { AppPage } from './harness/AppPage';
import type { LocalBackend } from './harness/LocalBackend';
import { readClip } from './harness/readClip';
import { expect, test } from './test';

const createCard = (page: Page) => page.getByTestId('createIntroButtons-video-btn').first();
const editor = (page: Page) => page.getByTestId('video-editor');
const clips = (page: Page) => page.locator('.tl-clip');
const goOn = (page: Page) => page.getByTestId('editor-continue');
const saved = (page: Page) => page.getByTestId('save-saved');

async function openIntroStep(app: AppPage, page: Page) {
  await app.signIn('ana@acme.test', { action: 'createVesk' });
  await page.getByTestId('CreateVeskInfo-continue-btn').click();
}

async function openNewVideo(app: AppPage, page: Page) {
  await openIntroStep(app, page);
  await createCard(page).click();
  await expect(editor(page)).toBeVisible();
}

async function addText(page: Page, text: string) {
  await page.getByTestId('panel-text').click();
  await page.getByTestId('text-title').click();
  await expect(page.getByRole('textbox', { name: 'Text' })).toBeFocused();
  await page.keyboard.type(text);
  await page.keyboard.press('Escape');
}

interface Item {
  type: string;
  text?: string;
  start: number;
  end: number;
  cloudAssetId?: string;
}

/** The newest film that was sent to be rendered, by its items. */
async function exportedItems(backend: LocalBackend) {
  const path = '/api/common_services/content/exported_video';
  const sent = (await backend.requests('POST', path)).at(-1)?.body as
    { exportedVideo: { config: { itemsMap: Record<string, Item> } } } | undefined;
  return Object.values(sent?.exportedVideo.config.itemsMap ?? {});
}

test.beforeEach(({ os, problems }) => {
  test.skip(os !== 'web', 'phones have an editor of their own');
  // A card of the demo has lost its cover.
  problems.expect(/no-longer-there/);
});

test('two clips and a title become the intro of a vesk', async ({ app, backend, page }) => {
  await openNewVideo(app, page);
  await expect(goOn(page)).toHaveAccessibleName(/^Use in vesk: Add something/);
  const clip = await readClip(page);
  const files = page.getByTestId('editor-files');
  await files.setInputFiles(clip);
  await expect(clips(page)).toHaveCount(1);
  await files.setInputFiles({ ...clip, name: 'second.webm' });
  await expect(clips(page)).toHaveCount(2);
  await addText(page, 'Fire drill');
  await expect(clips(page)).toHaveCount(3);

  await expect(goOn(page)).toHaveAccessibleName('Use in vesk');
  await goOn(page).click();
  await expect(
    page.getByRole('heading', { name: 'Your video is getting a little magic' }),
  ).toBeVisible();
  await expect.poll(() => exportedItems(backend)).toHaveLength(3);
  const items = await exportedItems(backend);
  const films = items.filter(({ type }) => type === 'video').sort((a, b) => a.start - b.start);
  expect(films.map(({ cloudAssetId }) => typeof cloudAssetId)).toEqual(['string', 'string']);
  expect(films[1].start).toBe(films[0].end);
  expect(items).toContainEqual(expect.objectContaining({ type: 'text', text: 'Fire drill' }));
});

test('music that is added when the film was watched to its end plays with it', async ({
  app,
  page,
}) => {
  await openNewVideo(app, page);
  const clip = await readClip(page);
  await page.getByTestId('editor-files').setInputFiles(clip);
  await expect(clips(page)).toHaveCount(1);
  await page.keyboard.press('End');
  const time = page.getByTestId('playhead-time');
  await expect(time).not.toContainText('0:00.0');
  const endOfFilm = (await time.textContent())!;
  await page.getByTestId('panel-sound').click();
  const music = { ...clip, name: 'music.weba', mimeType: 'audio/webm' };
  await page.getByTestId('sound-files').setInputFiles(music);
  await expect(clips(page)).toHaveCount(2);
  await expect(time).toHaveText(endOfFilm);
});

test('an intro that was made here opens as it was, is changed and sent again', async ({
  app,
  backend,
  page,
}) => {
  const link = { action: 'editVesk', vesk_id: '306', section: 'intro' };
  await app.signIn('ana@acme.test', link);
  await page.getByTestId('edit-button-intro').click();
  await expect(clips(page)).toHaveCount(4);
  await addText(page, 'New in this version');
  await goOn(page).click();
  await expect(page.getByText('Your video is on its way')).toBeVisible();
  await expect.poll(() => exportedItems(backend)).toHaveLength(5);
});

test('after a click the space bar plays, and presses nothing again', async ({ app, page }) => {
  await openNewVideo(app, page);
  await page.getByTestId('panel-shapes').click();
  await page.getByTestId('shape-star').click();
  await page.getByRole('button', { name: 'Duplicate' }).click();
  await expect(clips(page)).toHaveCount(2);
  await page.keyboard.press('Home');
  await page.keyboard.press('Space');
  await expect(page.getByRole('button', { name: 'Pause' })).toBeVisible();
  await expect(clips(page)).toHaveCount(2);
});

test('a failed upload is tried again on its clip, while the creator goes on', async ({
  app,
  backend,
  page,
  problems,
}) => {
  problems.expect(/status of 500/);
  await openNewVideo(app, page);
  const path = '/api/common_services/cloud_asset';
  const { id } = await backend.rule({ method: 'POST', path: `${path}/**`, status: 500 });
  await page.getByTestId('editor-files').setInputFiles(await readClip(page));
  await addText(page, 'Meanwhile');
  await expect(page.getByTestId('step-retry')).toBeVisible();
  await goOn(page).click();
  await expect(page.getByText(/A file wasn’t uploaded/).first()).toBeVisible();

  await page.request.delete(`/__dev/rules/${id}`);
  await page.getByTestId('step-retry').click();
  await expect(page.getByTestId('step-failed')).toHaveCount(0);
  await expect(goOn(page)).toHaveAccessibleName('Use in vesk');
});

test('what was changed just before leaving is there again among the drafts', async ({
  app,
  page,
}) => {
  await openNewVideo(app, page);
  await addText(page, 'Left in a hurry');
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await page.getByText('Video drafts').click();
  const draft = page.getByTestId('draft-card').first();
  await expect(draft).toBeVisible();
  await draft.getByRole('button').first().click();
  await expect(clips(page)).toHaveCount(1);
  await expect(clips(page).first()).toContainText('Left in a hurry');
});

test('drafts are reached behind any number of videos that nothing was put into', async ({
  app,
  backend,
  page,
}) => {
  const empty = { orgId: 12, creatorId: 101 };
  const ids = Array.from({ length: 20 }, (_, index) => `empty${index}`);
  await backend.changeState({ videos: Object.fromEntries(ids.map(id => [id, { id, ...empty }])) });
  await openIntroStep(app, page);
  await page.getByText('Video drafts').click();
  // The oldest one.
  await expect(page.getByRole('button', { name: /^Video of 0:20/ })).toBeVisible();
});

test('by the keyboard alone a text is placed, moved, split and cut, and all of it undone', async ({
  app,
  page,
}) => {
  await openNewVideo(app, page);
  await page.getByTestId('panel-text').focus();
  await page.keyboard.press('Enter');
  await page.getByTestId('text-subtitle').focus();
  await page.keyboard.press('Enter');
  await expect(page.getByRole('textbox', { name: 'Text' })).toBeFocused();
  await page.keyboard.type('Keys');
  await page.keyboard.press('Escape');
  const place = page.getByRole('status').filter({ hasText: 'from the left' });
  await expect(place).toContainText('50% from the left, 50% from the top');
  for (let step = 0; step < 11; step++) await page.keyboard.press('Alt+ArrowRight');
  await expect(place).toContainText('60% from the left');
  // The clip has the focus: its text can be changed again.
  await page.keyboard.press('Enter');
  await page.keyboard.press('End');
  await page.keyboard.type(' only');
  await page.keyboard.press('Escape');
  await expect(clips(page)).toContainText('Keys only');

  await page.keyboard.press('Shift+ArrowRight');
  await page.keyboard.press('s');
  await expect(clips(page)).toHaveCount(2);
  await page.keyboard.press('Delete');
  await expect(clips(page)).toHaveCount(1);
  await page.keyboard.press('Control+z');
  await expect(clips(page)).toHaveCount(2);
  await page.keyboard.press('Control+z');
  await expect(clips(page)).toHaveCount(1);
  await page.keyboard.press('Control+Shift+z');
  await expect(clips(page)).toHaveCount(2);
  await expect(saved(page)).toBeVisible();
});

test.describe('in other browsers', () => {
  test.use({
    isFirstVisit: true,
    userAgent: 'Mozilla/5.0 (X11; Linux x86_64; rv:140.0) Gecko/20100101 Firefox/140.0',
  });

  test('the create card says what the editor needs', async ({ app, page }) => {
    await openIntroStep(app, page);
    await createCard(page).click();
    await expect(page.getByText('Google Chrome only')).toBeVisible();
    await expect(editor(page)).toHaveCount(0);
  });
});
