import type { Page } from '@playwright/test';
import { expect, test } from './test';
import type { Os } from './harness/AppPage';

const PLAYLIST = '/api/playlists/900/';

const list = (page: Page) => page.getByTestId('feed-list');
const tile = (page: Page, name: string) => list(page).getByRole('button', { name });
const label = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

async function openExplore(page: Page, os: Os) {
  if (os === 'web') await page.getByText('Explore', { exact: true }).first().click();
  else await page.getByRole('tab', { name: 'explore' }).click();
}

test.beforeEach(async ({ os, page }, { title }) => {
  if (title.includes('first visit')) return;
  const key = `${os === 'web' ? '' : 'phone:'}exploreTutorialWatched`;
  await page.addInitScript(watched => {
    if (window === window.top) localStorage.setItem(watched, 'true');
  }, key);
});

test('a video tells at the first visit what the list is for, and at no later one', async ({
  app,
  os,
  page,
}) => {
  await app.signIn('ana@acme.test');
  await openExplore(page, os);
  await page.getByRole('dialog').getByRole('button', { name: 'Skip' }).click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await page.reload();
  await openExplore(page, os);
  await expect(tile(page, 'Your first day, hour by hour')).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('the list begins with what the user once asked for, and follows the tabs', async ({
  app,
  os,
  page,
}) => {
  await app.signIn('ana@acme.test');
  await openExplore(page, os);
  for (const name of ['Featured', 'Customer service', 'Product knowledge', 'Retail']) {
    await expect(label(page, name)).toHaveAttribute('aria-pressed', 'true');
  }
  await expect(label(page, 'All')).toHaveAttribute('aria-pressed', 'false');

  await label(page, 'Featured').click();
  await label(page, 'Wellbeing').click();
  const first = list(page).getByRole('button').first();
  await expect(first).toHaveAccessibleName('A break that is one');
  await label(page, 'All').click();
  await expect(first).toHaveAccessibleName('Your first day, hour by hour');
  await expect(label(page, 'Wellbeing')).toHaveAttribute('aria-pressed', 'false');
});

test('no row covers the names of the one above', async ({ app, os, page }) => {
  await app.signIn('ana@acme.test');
  await openExplore(page, os);
  await expect(tile(page, 'Your first day, hour by hour')).toBeVisible();
  const cards = await list(page)
    .getByRole('button')
    .evaluateAll(all => all.map(card => card.getBoundingClientRect().toJSON() as DOMRect));
  const column = cards.filter(({ x }) => x === cards[0].x);
  expect(column.length).toBeGreaterThan(1);
  column.slice(1).forEach(({ y }, above) => expect(y).toBeGreaterThan(column[above].bottom));
});

test('search looks through all vesks, and leaves the feed alone', async ({ app, os, page }) => {
  await app.signIn('ana@acme.test');
  await openExplore(page, os);
  await page.getByRole('button', { name: 'Search' }).click();
  await page.keyboard.type('FORKLIFT');
  await expect(tile(page, 'The forklift and you')).toBeVisible();
  await expect(list(page).getByRole('button')).toHaveCount(1);
  await page.keyboard.type(' x');
  await expect(list(page)).toHaveCount(0);
  await page.keyboard.press('Escape');
  await expect(tile(page, 'Your first day, hour by hour')).toBeVisible();
});

test('a list that did not come is asked for again; who has no content lands there', async ({
  app,
  backend,
  page,
  problems,
}) => {
  problems.expect(/status of 500/);
  await backend.rule({ path: PLAYLIST, times: 1, status: 500 });
  await app.signIn('maximiliana@acme.test');
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(tile(page, 'Your first day, hour by hour')).toBeVisible();
});
