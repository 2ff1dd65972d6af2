import type { Page } from '@playwright/test';
import { expect, test } from './test';

const FEED = '/api/feed/';

const list = (page: Page) => page.getByTestId('feed-list');
const card = (page: Page, name: string) => list(page).getByRole('button', { name });
const choose = async (page: Page, control: RegExp, choice: string) => {
  await page.getByRole('button', { name: control }).click();
  await page.getByRole('radio', { name: choice, exact: true }).click();
};

test.beforeEach(async ({ app, page }) => {
  await app.signIn('ana@acme.test');
  await expect(card(page, 'Packing the demo kayak')).toBeVisible();
});

test('the list belongs to the last text, however late the answer to an earlier one', async ({
  backend,
  page,
}) => {
  const searches = async () => (await backend.requests('POST', FEED)).slice(1);
  const letGo = await backend.hold({ path: FEED, times: 1 });
  await page.getByRole('button', { name: 'Search' }).click();
  const field = page.getByRole('textbox', { name: 'Search' });
  await expect(field).toBeFocused();
  await field.fill('weather');
  await expect.poll(searches).toHaveLength(1);
  await field.fill('canoe');
  await expect(card(page, 'Lifting canoes safely')).toBeVisible();
  await letGo();
  await page.waitForTimeout(300);
  await expect(card(page, 'Reading a weather map')).toHaveCount(0);

  const texts = (await searches()).map(({ body }) => (body as { filters: object }).filters);
  expect(texts).toMatchObject([{ search: 'weather' }, { search: 'canoe' }]);

  const cancel = page.getByRole('button', { name: 'Cancel' });
  await page.setViewportSize({ width: 360, height: 740 });
  await expect(cancel).toBeInViewport({ ratio: 1 });
  await cancel.click();
  await expect(card(page, 'Packing the demo kayak')).toBeVisible();
});

test('a search that fails says so, and finds what was asked on a second try', async ({
  backend,
  page,
  problems,
}) => {
  problems.expect(/status of 500/, /loadNextPageSaga/);
  await backend.rule({ path: FEED, times: 1, status: 500 });
  await page.getByRole('button', { name: 'Search' }).click();
  await page.keyboard.type('canoe');
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(card(page, 'Lifting canoes safely')).toBeVisible();
  await expect(card(page, 'Packing the demo kayak')).toHaveCount(0);
});

test('sorting and filters hold together and start the list anew', async ({ backend, page }) => {
  await choose(page, /^Type/, 'Quizzes');
  await expect(card(page, 'Packing the demo kayak')).toHaveCount(0);
  await expect(card(page, 'Safety basics')).toBeVisible();
  await choose(page, /^Sort/, 'Name');
  await choose(page, /^Creator/, 'Jonas Pellbrook');
  await expect(page.getByRole('button', { name: 'Creator: Jonas Pellbrook' })).toBeVisible();
  await expect(card(page, 'Safety basics')).toHaveCount(0);

  const { body } = (await backend.requests('POST', FEED)).at(-1)!;
  expect(body).toMatchObject({
    filters: { type: ['quiz'], creatorIds: [103] },
    sort: { field: 'subject', direction: 'asc' },
    page: 1,
  });
  // What is chosen already changes nothing.
  const count = (await backend.requests('POST', FEED)).length;
  await choose(page, /^Type/, 'Quizzes');
  await page.waitForTimeout(300);
  expect(await backend.requests('POST', FEED)).toHaveLength(count);

  await choose(page, /^Creator/, 'Everyone');
  await expect(card(page, 'Safety basics')).toBeVisible();
});

test('another organization never shows what was still on its way for the first', async ({
  backend,
  os,
  page,
}) => {
  await backend.rule({ path: FEED, times: 1, delayMs: 1200 });
  await choose(page, /^Type/, 'Vesks');
  if (os === 'web') {
    await page.getByRole('button', { name: /^Organization/ }).click();
    await page.getByRole('button', { name: 'מרפאות קשתון' }).first().click();
  } else {
    await page
      .getByTestId('home')
      .getByRole('button', { name: /^Quillfern/ })
      .click();
    await page.getByRole('radio', { name: 'מרפאות קשתון' }).click();
  }
  const home = page.getByTestId('home');
  await expect(home.getByText('מרפאות קשתון').first()).toBeVisible();
  await expect(list(page)).toBeVisible();
  await page.waitForTimeout(1500);
  await expect(card(page, 'Packing the demo kayak')).toHaveCount(0);
  await expect(page.getByRole('button', { name: 'Type: All types' })).toBeVisible();
});
