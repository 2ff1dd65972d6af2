import type { Page } from '@playwright/test';
import { expect, test } from './test';

const FEED = '/api/feed/';
const FIRST = 'Packing the demo kayak';
const LAST = 'Stocktaking, a first idea';

interface Paged {
  page: number;
}

/** One of the demo's covers is gone. */
const MISSING_COVER = /status of 404 .*no-longer-there/;

const list = (page: Page) => page.getByTestId('feed-list');
const card = (page: Page, name: string) => list(page).getByRole('button', { name });
const tryAgain = (page: Page) => page.getByRole('button', { name: 'Try again' });

async function scrollUntil(page: Page, isThere: () => Promise<boolean>, step = 1500) {
  await list(page).hover();
  await expect(async () => {
    await page.mouse.wheel(0, step);
    expect(await isThere()).toBe(true);
  }).toPass({ intervals: [100] });
}

test('the end of the list brings the next page, once each, and no card moves', async ({
  app,
  backend,
  page,
  problems,
}) => {
  problems.expect(MISSING_COVER);
  await app.signIn('ana@acme.test');
  await expect(card(page, FIRST)).toBeVisible();
  const letGo = await backend.hold({ path: FEED, times: 1 });
  await scrollUntil(page, () => page.getByRole('progressbar', { name: 'Loading' }).isVisible());
  // One that stands still while the page arrives, once the wheel has come to rest.
  const shown = card(page, 'When the fire alarm rings');
  await shown.hover();
  const place = await shown.boundingBox();
  await expect.poll(async () => (await backend.requests('POST', FEED)).length).toBe(2);
  await letGo();
  await expect(page.getByRole('progressbar', { name: 'Loading' })).toHaveCount(0);
  expect(await shown.boundingBox()).toEqual(place);

  await scrollUntil(page, () => card(page, LAST).isVisible());
  const pages = (await backend.requests('POST', FEED)).map(({ body }) => (body as Paged).page);
  expect(pages).toEqual([1, 2, 3]);
});

test('a page that failed is asked for when the user comes back to the end, once each time', async ({
  app,
  backend,
  page,
  problems,
}) => {
  problems.expect(MISSING_COVER, /status of 500/, /loadNextPageSaga/);
  const failure = { path: FEED, skip: 1, times: 1, status: 500 };
  await backend.rule(failure);
  // Whoever reaches the end only after the failure has it tried again, too.
  const letFail = await backend.hold(failure);
  await app.signIn('ana@acme.test');
  await list(page).hover();
  await expect(async () => {
    await page.mouse.wheel(0, 1500);
    await expect(page.getByRole('progressbar', { name: 'Loading' })).toBeInViewport({
      timeout: 100,
    });
  }).toPass({ intervals: [100] });
  await letFail();
  await expect(tryAgain(page)).toBeInViewport();
  expect(await backend.requests('POST', FEED)).toHaveLength(2);
  await page.mouse.wheel(0, -600);
  await expect(tryAgain(page)).not.toBeInViewport();
  await page.mouse.wheel(0, 600);
  await expect.poll(() => backend.requests('POST', FEED)).toHaveLength(3);
  await expect(tryAgain(page)).toBeVisible();
  await tryAgain(page).click();
  await scrollUntil(page, () => card(page, LAST).isVisible());
});

test('a search without a match says so, and its end brings everything back', async ({
  app,
  page,
}) => {
  await app.signIn('ana@acme.test');
  await page.getByRole('button', { name: 'Search' }).click();
  await page.getByRole('textbox', { name: 'Search' }).fill('submarine');
  await expect(page.getByText('Nothing matches your search.')).toBeVisible();
  await expect(page.getByTestId('create-first-vesk')).toHaveCount(0);
  await page.getByRole('button', { name: 'Cancel' }).click();
  await expect(card(page, FIRST)).toBeVisible();
});

test('cards and their buttons are reached by the keyboard, in the order of the list', async ({
  app,
  page,
}) => {
  await app.signIn('ana@acme.test');
  await expect(page.getByRole('button', { name: 'Upload again' })).toBeVisible();
  await card(page, FIRST).focus();
  const focused = page.locator(':focus');
  for (const name of [
    /^Untitled/,
    /^Add cover/,
    /^A good greeting/,
    /^Repairing/,
    /^Upload again/,
  ]) {
    await page.keyboard.press('Tab');
    await expect(focused).toHaveAccessibleName(name);
  }
});

test('what a card says over its cover leaves the press to the card, its buttons do not', async ({
  app,
  page,
}) => {
  await app.signIn('ana@acme.test');
  /** The button that a press in the middle of this text reaches. */
  const pressed = (text: string) =>
    page.getByText(text, { exact: true }).evaluate(element => {
      element.scrollIntoView({ block: 'center' });
      const { x, y, width, height } = element.getBoundingClientRect();
      const hit = document.elementFromPoint(x + width / 2, y + height / 2);
      const button = hit?.closest('[role=button], button');
      return button?.getAttribute('aria-label') ?? button?.textContent;
    });
  await expect(card(page, FIRST)).toBeVisible();
  expect(await pressed('Processing…')).toContain(FIRST);
  expect(await pressed('This video couldn’t be processed')).toContain('Repairing a zip');
  expect(await pressed('Upload again')).toBe('Upload again');
});

test('the user can ask for the list as it is now', async ({ app, backend, os, page, problems }) => {
  problems.expect(MISSING_COVER);
  await app.signIn('ana@acme.test');
  await expect(card(page, FIRST)).toBeVisible();
  await backend.changeState({ vesks: { 304: { subject: 'Paddling in the dark' } } });
  if (os === 'web') await page.getByRole('button', { name: 'Refresh' }).click();
  else {
    const { x, y } = (await list(page).boundingBox())!;
    await page.mouse.move(x + 180, y + 40);
    await page.mouse.down();
    await page.mouse.move(x + 180, y + 300, { steps: 8 });
    await page.mouse.up();
  }
  await expect(card(page, 'Paddling in the dark')).toBeVisible();
  // The pull was no press on the card under it.
  await expect(page.getByTestId('vesk-screen')).toHaveCount(0);
});

test('the home that a link has opened another screen over shows its cards', async ({
  app,
  page,
}) => {
  await app.signIn('ana@acme.test', { action: 'previewPlaylist', playlist_id: '403' });
  await expect(page.getByTestId('share-button').or(page.getByText('Share')).first()).toBeVisible();
  await page.goBack();
  // Each in its own place: one row must not lie over another.
  for (const name of [FIRST, 'Safety basics']) await card(page, name).click({ trial: true });
});

test('who presses a card while the list moves finds it there again afterwards', async ({
  app,
  page,
}) => {
  await app.signIn('ana@acme.test');
  const pressed = card(page, 'Boot sizes: why nobody');
  await scrollUntil(page, async () => (await pressed.count()) > 0, 600);
  await pressed.click();
  await expect(page.getByTestId('share-button').or(page.getByText('Share')).first()).toBeVisible();
  await page.goBack();
  await expect(pressed).toBeInViewport();
  await expect(pressed).toBeFocused();
});

test('keys scroll on from a card that is out of sight, and another window shows the same cards', async ({
  app,
  os,
  page,
  problems,
}) => {
  problems.expect(MISSING_COVER);
  await app.signIn('ana@acme.test');
  await card(page, FIRST).focus();
  await expect(async () => {
    await page.keyboard.press('PageDown');
    await expect(card(page, LAST)).toBeInViewport({ timeout: 100 });
  }).toPass({ intervals: [100] });
  await expect(card(page, FIRST)).toBeFocused();
  const shown = card(page, 'When the fire alarm rings');
  await scrollUntil(page, () => shown.isVisible(), -600);
  // The list hears of it before the window changes.
  await shown.evaluate(async element => {
    const end = new Promise(done =>
      addEventListener('scrollend', done, { capture: true, once: true }),
    );
    element.scrollIntoView();
    await end;
  });
  await page.setViewportSize({ width: os === 'web' ? 900 : 320, height: 800 });
  await expect(shown).toBeInViewport();
});
