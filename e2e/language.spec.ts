import { expect, test } from './test';

test('Hebrew mirrors the page and stays after a restart', async ({ app, os, page }) => {
  await app.open();
  const signIn = (name: string) => page.getByRole('button', { name, exact: true });
  await expect(signIn('Sign in')).toBeVisible();
  if (os !== 'web') await page.getByText('English').click();
  await page.getByText('עברית').click();
  await expect(signIn('כניסה')).toBeVisible();
  await expect(page.locator('#root [dir=rtl]').first()).toBeVisible();
  await page.reload();
  await expect(signIn('כניסה')).toBeVisible();
});
