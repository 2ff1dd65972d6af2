import type { Page } from '@playwright/test';
import { openSideMenu } from './harness/openSideMenu';
import { expect, test } from './test';

const panel = (page: Page, name: string) => page.getByRole('dialog', { name, exact: true });
const profileLink = (page: Page) => page.getByTestId('drawer-content-profile-btn');
const organizationLink = (page: Page) => page.getByRole('button', { name: /^Organization/ });
/** Longer than a panel takes to slide. */
const settle = (page: Page) => page.waitForTimeout(500);

test.beforeEach(async ({ app, page }) => {
  await app.signIn('ana@acme.test');
  await openSideMenu(page);
});

test('panels replace one another, however fast they are asked for', async ({ page }) => {
  await profileLink(page).click();
  const close = panel(page, 'Profile').getByRole('button', { name: 'Close' });
  await close.click();
  // While the profile slides out.
  await organizationLink(page).dispatchEvent('click');
  await settle(page);
  await expect(panel(page, 'Organizations')).toBeVisible();
  await expect(panel(page, 'Profile')).toBeHidden();

  await panel(page, 'Organizations').getByRole('button', { name: 'Close' }).click();
  await organizationLink(page).dispatchEvent('click');
  await settle(page);
  await expect(panel(page, 'Organizations')).toBeVisible();
});

test('the keyboard opens a panel, stays in it, and comes back', async ({ page }) => {
  await profileLink(page).focus();
  await page.keyboard.press('Enter');
  await expect(panel(page, 'Profile')).toBeFocused();
  await page.keyboard.press('Tab');
  await expect(panel(page, 'Profile').getByRole('button', { name: 'Close' })).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(panel(page, 'Profile')).toBeHidden();
  await expect(profileLink(page)).toBeFocused();

  // The browser's Back leaves it as well, and nothing else.
  await page.keyboard.press('Enter');
  await expect(panel(page, 'Profile')).toBeFocused();
  await page.goBack();
  await expect(panel(page, 'Profile')).toBeHidden();
  await expect(profileLink(page)).toBeVisible();
});

test('a finger pushes a panel away, without pressing what is under it', async ({ page, os }) => {
  test.skip(os === 'web', 'there a mouse selects texts');
  await organizationLink(page).click();
  const entry = panel(page, 'Organizations').getByRole('button', {
    name: 'מרפאות קשתון',
    exact: true,
  });
  // Once the panel has come to rest.
  await entry.hover();
  const { x, y } = (await entry.boundingBox())!;
  const swipe = async (distance: number) => {
    await page.mouse.move(x + 60, y + 20);
    await page.mouse.down();
    await page.mouse.move(x + 60 + distance, y + 22, { steps: 4 });
    await page.mouse.up();
    await settle(page);
  };
  await swipe(-50);
  await expect(panel(page, 'Organizations')).toBeVisible();
  await swipe(60);
  await expect(panel(page, 'Organizations')).toBeHidden();
  await expect(organizationLink(page)).toContainText('Quillfern');
});

test('a closed drawer opens again with the menu', async ({ page, os }) => {
  test.skip(os === 'web', 'there the menu stays');
  await profileLink(page).click();
  await page.mouse.click(370, 400);
  await expect(panel(page, 'Profile')).toBeHidden();
  await openSideMenu(page);
  await expect(panel(page, 'Profile')).toBeHidden();
});

test('the dashboard opens signed in, and its address stays out of all records', async ({
  page,
  os,
  backend,
  context,
}) => {
  test.skip(os !== 'web', 'phones have a screen for it');
  const opened = context.waitForEvent('page');
  await page.getByRole('button', { name: 'Dashboard' }).click();
  const dashboard = await opened;
  await expect(dashboard.getByText('Ana Oldenfell')).toBeVisible();
  const token = new URL(dashboard.url()).searchParams.get('token')!;
  const records = await backend.requests('POST', '/api/events/');
  expect(records.length).toBeGreaterThan(0);
  expect(JSON.stringify(records.map(({ body }) => body))).not.toContain(token);
});

test('help answers questions, and opens over the menu', async ({ page }) => {
  await page.getByRole('button', { name: 'Help', exact: true }).click();
  const help = panel(page, 'Help');
  await help.getByRole('button', { name: 'How do I share a vesk?' }).click();
  await expect(help.getByText('You decide who may see it')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(help).toHaveCount(0);
  await expect(profileLink(page)).toBeVisible();
});

test('who is no creator hears why nothing can be made', async ({ app, page, os }) => {
  test.skip(os !== 'web', 'phones begin at the tab bar');
  await app.signIn('ben@acme.test');
  await page.getByTestId('drawer-content-create-btn').click();
  await expect(page.getByRole('alert').filter({ hasText: 'Only creators' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Invite collaborators' })).toHaveCount(0);
});
