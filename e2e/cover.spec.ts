import type { Page } from '@playwright/test';
import { chooseFile } from './harness/chooseFile';
import { expect, test } from './test';

const VESK = 329;

const addCover = (page: Page) => page.getByRole('button', { name: 'Add cover' });
const photos = (page: Page) => page.getByTestId('select-cover-photo-image');
const confirm = (page: Page) => page.getByTestId('choose-cover-button');

test.beforeEach(async ({ app, page }) => {
  await app.signIn('ana@acme.test');
  await addCover(page).first().click();
  await expect(photos(page).first()).toBeVisible();
});

test('a stock photo becomes the cover of the card that asked for one', async ({
  backend,
  page,
}) => {
  const missing = await addCover(page).count();
  const field = page.getByRole('textbox', { name: 'Search' });
  await expect(field).toHaveValue('cover');
  await field.fill('coffee & cake');
  await expect.poll(() => backend.requests('GET', '/v1/search')).toHaveLength(2);
  await photos(page).nth(1).click();
  await confirm(page).click();

  await expect(addCover(page)).toHaveCount(missing - 1);
  await expect(photos(page)).toHaveCount(0);
  const [, search] = await backend.requests('GET', '/v1/search');
  expect(search.query).toMatchObject({ query: 'coffee & cake', per_page: '30' });
  await expect
    .poll(async () => (await backend.state()).vesks[VESK].linked_cover_url)
    .toMatch(/\/files\/media\/[\w-]+\.jpg$/);
});

test('more photos come page by page, and none of an earlier search', async ({ backend, page }) => {
  const more = page.getByRole('button', { name: 'Show More' });
  const last = page.getByRole('button', { name: 'Photo 75' });
  await expect(async () => {
    await photos(page).last().scrollIntoViewIfNeeded();
    if (await more.isVisible()) await more.click();
    await expect(last).toBeVisible({ timeout: 1000 });
  }).toPass();
  await expect(more).toHaveCount(0);
  const pages = (await backend.requests('GET', '/v1/search')).map(({ query }) => query.page ?? '1');
  expect(pages).toEqual(['1', '2', '3']);

  await backend.rule({ path: '/v1/search', times: 1, delayMs: 1000 });
  const field = page.getByRole('textbox', { name: 'Search' });
  await field.fill('beach');
  await page.waitForTimeout(400);
  await field.fill('nothing');
  await expect(page.getByText('No results found')).toBeVisible();
  await page.waitForTimeout(800);
  await expect(photos(page)).toHaveCount(0);
});

test('of several previews only the confirmed picture counts', async ({ backend, os, page }) => {
  await photos(page).first().click();
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();

  const fromDevice = page.getByTestId('cover-from-media-update');
  await chooseFile(fromDevice, 'src/assets/avatar/default_avatar.png');
  if (os !== 'web') await page.getByRole('button', { name: 'Done' }).click();
  await confirm(page).click();

  await expect.poll(async () => (await backend.state()).vesks[VESK].cover).not.toBeNull();
  expect(await backend.requests('POST', '/api/media/')).toHaveLength(0);
  expect(await backend.requests('POST', '/api/upload_cover/')).toHaveLength(1);
});
