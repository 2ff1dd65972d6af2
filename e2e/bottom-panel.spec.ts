import type { Page } from '@playwright/test';
import { expect, test } from './test';

const actions = (page: Page) => page.getByTestId('panel-actions');
const dialog = (page: Page) => page.getByRole('dialog');

test.beforeEach(async ({ app }) => app.open({ gallery: 'bottom panel' }));

test('taps on an entry while the menu still opens run its action once', async ({ page }) => {
  await page.getByRole('button', { name: 'LogoutMenu' }).click();
  // Without waiting for the sheet to stand still, as a thumb does.
  const logOut = dialog(page).getByRole('button', { name: 'Log out' });
  await logOut.dispatchEvent('click');
  await logOut.dispatchEvent('click').catch(() => undefined);
  await expect(dialog(page)).toHaveCount(0);
  await expect(actions(page)).toHaveText('Actions: logout');
});

test('a menu closed by its backdrop or by Escape does nothing, also later', async ({ page }) => {
  await page.getByRole('button', { name: 'LogoutMenu' }).click();
  await expect(page.getByTestId('modal-visible')).toBeVisible();
  await page.getByTestId('modal-backdrop').click({ position: { x: 5, y: 5 } });
  await expect(dialog(page)).toHaveCount(0);

  await page.getByRole('button', { name: 'AnalyticsFilter' }).click();
  await expect(page.getByTestId('modal-visible')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(dialog(page)).toHaveCount(0);
  await expect(actions(page)).toHaveText('Actions: hidden');
});

test('the notice of a lost connection waits for a menu', async ({ page, context }) => {
  await page.getByRole('button', { name: 'LogoutMenu' }).click();
  await expect(page.getByTestId('modal-visible')).toBeVisible();
  await context.setOffline(true);
  await page.waitForTimeout(600);
  await expect(page.getByRole('alert')).toHaveCount(0);
  await page.keyboard.press('Escape');
  await expect(page.getByRole('alert')).toBeVisible();
  await context.setOffline(false);
  await expect(page.getByRole('alert')).toHaveCount(0);
  await expect(dialog(page)).toHaveCount(0);
});
