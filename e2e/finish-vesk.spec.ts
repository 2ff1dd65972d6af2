import type { Page } from '@playwright/test';
import { readClip } from './harness/readClip';
import type { LocalBackend } from './harness/LocalBackend';
import { expect, test } from './test';

const created = (page: Page) => page.getByRole('heading', { name: 'Vesk created' });
const name = (page: Page) => page.getByTestId('name-label');
const toFeed = (page: Page) => page.getByTestId('VeskCreated-continue-btn');
const share = (page: Page) => page.getByTestId('share-button-btn');
const skip = (page: Page) => page.getByRole('button', { name: /^Skip/ }).last();
const card = (page: Page, title: string) =>
  page.getByTestId('feed-list').getByRole('button', { name: title });

/** The vesk that was made last. */
const newest = async (backend: LocalBackend) => Object.values((await backend.state()).vesks).at(-1);

async function writeQuestion(page: Page) {
  await page.getByTestId('QuestionButtons-open-ended-btn').click();
  await page.getByTestId('QuestionSticker-input').fill('What do you ask a guest first?');
  await page
    .getByTestId(/-continue-btn$/)
    .last()
    .click();
  await expect(page.getByTestId('SummaryNotes-continue-btn')).toBeVisible();
}

test.beforeEach(async ({ app, page }) => {
  await app.signIn('ana@acme.test', { action: 'createVesk' });
  await page.getByRole('button', { name: 'Let’s start' }).click();
});

test('a new vesk gets its name, its cover and its settings, and stands first in the feed', async ({
  backend,
  page,
  problems,
}) => {
  problems.expect(/status of 500/);
  await skip(page).click();
  await writeQuestion(page);
  await skip(page).click();
  await expect(created(page)).toBeVisible();
  const feeds = await backend.requests('POST', '/api/feed/');
  expect(feeds, 'nobody sees the home meanwhile').toHaveLength(1);

  await name(page).click();
  await expect(page.getByTestId('name-input')).toBeFocused();
  await page.keyboard.type('First words');
  // Of two names the second stays, though the first is still on its way.
  const saving = { method: 'PATCH', path: '/api/vesks/*/', times: 1 };
  let letGo = await backend.hold(saving);
  await page.keyboard.press('Enter');
  await name(page).click();
  await page.keyboard.press('ControlOrMeta+A');
  await page.keyboard.type('A good first question');
  await page.getByTestId('name-input-accept').dblclick();
  await expect(name(page)).toContainText('A good first question');
  await letGo();
  await expect.poll(async () => (await newest(backend))?.subject).toBe('A good first question');

  const choosePhoto = async () => {
    await page.getByTestId('edit-cover-button').click();
    await page.getByTestId('select-cover-photo-image').first().click();
    await page.getByTestId('choose-cover-button').click();
  };
  await backend.rule({ ...saving, status: 500 });
  await choosePhoto();
  await expect(page.getByTestId('refused-saves')).toContainText('new cover');
  letGo = await backend.hold({ method: 'POST', path: '/api/media/', times: 1 });
  await choosePhoto();
  await expect(page.getByTestId('cover-loader').last()).toBeVisible();
  await letGo();
  await expect(page.getByTestId('edit-cover-button')).toBeVisible();

  await page.getByRole('button', { name: 'More options' }).click();
  await page.getByRole('switch', { name: /comment/ }).click();
  await expect(page.getByRole('switch')).toHaveCount(2);
  await page.getByRole('button', { name: 'Done' }).click();
  await expect
    .poll(() => newest(backend))
    .toMatchObject({
      subject: 'A good first question',
      cover: null,
      linked_cover_url: expect.stringContaining('/files/media/'),
      discussion_enabled: false,
      skip_able: true,
    });

  await toFeed(page).click();
  await expect(card(page, 'A good first question')).toBeVisible();
  const notices = '/api/common_services/transactional/vesk/created';
  await expect.poll(() => backend.requests('POST', notices)).toHaveLength(1);
});

test('a finished vesk is changed once more in its hub', async ({ backend, page }) => {
  await skip(page).click();
  await writeQuestion(page);
  await skip(page).click();
  await page.getByRole('button', { name: 'Edit vesk' }).click();
  await expect(page.getByRole('heading', { name: 'Edit vesk' })).toBeVisible();
  await expect(page.getByRole('button', { name: /^Question/ })).toBeVisible();
  // The creation is over.
  await page.getByRole('button', { name: 'Home', exact: true }).click();
  await expect(page.getByTestId('home')).toBeVisible();
  await expect(created(page)).toHaveCount(0);
  expect(await backend.requests('POST', '/api/vesks/')).toHaveLength(1);
});

test('a video that is still going up is waited for', async ({ backend, os, page }) => {
  test.skip(os !== 'web', 'phones choose files in their video editor');
  await backend.rule({ path: '/api/s3_upload_url/', delayMs: 8000, times: 1 });
  await backend.rule({ path: '/api/presign_multi_part_upload_urls/', delayMs: 8000, times: 1 });
  await page
    .getByTestId('file-dialog')
    .last()
    .setInputFiles(await readClip(page));
  await page.getByTestId('tel-your-story-continue-btn').click();
  const goOn = page.getByTestId('AIExpectation-continue-btn').last();
  await goOn.click();
  await skip(page).click();
  await skip(page).click();
  await goOn.click();
  await expect(page.getByRole('heading', { name: /on its way/ })).toBeVisible();
  await expect(created(page)).toBeVisible();
  await expect(share(page)).toBeEnabled();
});
