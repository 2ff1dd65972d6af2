import type { Page } from '@playwright/test';
import { expect, test } from './test';

const plus = (page: Page) => page.getByRole('button', { name: 'Create', exact: true });
const myFeed = (page: Page) => page.getByRole('tab', { name: 'My feed' });
const organizations = (page: Page) => page.getByRole('group', { name: 'Switch organization' });
const newThings = (page: Page) => page.getByRole('group', { name: 'Create' });
const backdrop = (page: Page) => page.getByTestId('panels-backdrop');

test('a panel opens on its choice, and gives the keyboard back', async ({ app, page }) => {
  await app.signIn('ana@acme.test');
  const control = page.getByRole('button', { name: /^Sort by/ });
  await control.press('Enter');
  await expect(page.getByRole('radio', { name: 'Newest first' })).toBeFocused();
  // What lies behind is out of reach, what waits below the edge too.
  await expect(page.getByRole('radio')).toHaveCount(2);
  await page.keyboard.press('Escape');
  await expect(backdrop(page)).toHaveCount(0);
  await expect(control).toBeFocused();

  await control.press('Enter');
  await page.keyboard.press('ArrowDown');
  await page.keyboard.press('Space');
  await expect(page.getByRole('button', { name: 'Sort by: Name' })).toBeFocused();
  await expect(page.getByRole('radio')).toHaveCount(0);
});

test('on a wide window the choices stand at their control, on a narrow one at the lower edge', async ({
  app,
  os,
  page,
}) => {
  test.skip(os !== 'web', 'Phones have sheets alone.');
  await app.signIn('ana@acme.test');
  const control = page.getByRole('button', { name: /^Type/ });
  const choice = page.getByRole('radio', { name: 'Quizzes' });
  const distance = async () => {
    await control.click();
    await expect(choice).toBeInViewport();
    // Once the sheet has come to rest.
    await choice.hover();
    const [from, to] = [(await control.boundingBox())!, (await choice.boundingBox())!];
    await backdrop(page).click({ position: { x: 5, y: 5 } });
    await expect(backdrop(page)).toHaveCount(0);
    return to.y - from.y;
  };
  expect(await distance()).toBeLessThan(250);
  await page.setViewportSize({ width: 700, height: 800 });
  expect(await distance()).toBeGreaterThan(400);
});

test.describe('phones', () => {
  test.skip(({ os }) => os === 'web', 'The web app has no tab bar.');

  test('of panels asked for in a hurry the last one stays', async ({ app, backend, page }) => {
    await app.signIn('ana@acme.test');
    const title = page.getByTestId('home').getByRole('button', { name: /^Quillfern/ });
    await plus(page).click();
    for (const opener of [title, plus(page), title, plus(page), title]) {
      await opener.dispatchEvent('click');
    }
    await expect(organizations(page)).toBeVisible();
    await expect(newThings(page)).toBeHidden();
    await expect(organizations(page)).toBeInViewport({ ratio: 0.9 });
    await backdrop(page).click({ position: { x: 20, y: 20 } });
    await expect(organizations(page)).toBeHidden();

    const count = async (name: string) =>
      (await backend.reports()).filter(({ event }) => event === name).length;
    await expect.poll(() => count('create_click')).toBe(3);
    // Once at first, when none was open, and once for all that was open since.
    await expect.poll(() => count('close_panel')).toBe(2);
  });

  test('a long press on the feed tab offers the organizations', async ({ app, page }) => {
    await app.signIn('ana@acme.test');
    await myFeed(page).click({ delay: 800 });
    await expect(organizations(page)).toBeVisible();
    await myFeed(page).click();
    await expect(organizations(page)).toBeHidden();
  });

  test('creators begin something new, others are told who may', async ({ app, backend, page }) => {
    await app.signIn('ben@acme.test');
    await plus(page).click();
    await expect(page.getByRole('alert')).toContainText('Only creators');
    await expect(newThings(page)).toBeHidden();

    await app.signIn('maximiliana@acme.test');
    await plus(page).click();
    // Her organization has a playlist that was made for it, and no vesks.
    await newThings(page).getByRole('button', { name: 'New playlist' }).click();
    await expect(page.getByRole('alert')).toContainText('Make a vesk first');
    await expect(newThings(page)).toBeVisible();
    await newThings(page).getByRole('button', { name: 'New vesk' }).click();
    await expect(newThings(page)).toBeHidden();
    await expect.poll(async () => JSON.stringify(await backend.reports())).toContain('"new_vesk"');
  });
});

test('the second half of a double tap hits no card below the choice', async ({ app, page }) => {
  await app.signIn('ana@acme.test');
  await page.getByRole('button', { name: /^Sort by/ }).click();
  const choice = page.getByRole('radio', { name: 'Name' });
  // Comes when the panel has stopped.
  await choice.hover();
  const place = await choice.boundingBox();
  await page.mouse.dblclick(place!.x + 20, place!.y + 10, { delay: 60 });
  await expect(page.getByRole('button', { name: 'Sort by: Name' })).toBeVisible();
  await expect(page.getByTestId('feed-list')).toBeVisible();
});

test('the browser leads back home from what was begun there', async ({ app, os, page }) => {
  test.skip(os !== 'web', 'phones have a plus in the tab bar');
  await app.signIn('ana@acme.test');
  await page.getByRole('button', { name: 'Create', exact: true }).click();
  await page.getByTestId('drawer-content-create-vesk-btn').click();
  await expect(page.getByRole('heading', { name: 'Create a vesk' })).toBeVisible();
  // A press of Back would still be for the popup while it goes.
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await page.goBack();
  await page.getByRole('button', { name: /^Fitting a rucksack/ }).click();
  // The card is gone, and the focus with it: the screen begins at its heading.
  await expect(
    page.getByRole('heading', { name: 'Fitting a rucksack in five steps' }),
  ).toBeFocused();
});
