import { expect, test } from './test';

test('starts without an error', async ({ app, page }) => {
  await app.open();
  await expect(page.getByRole('button').first()).toBeVisible();
  await expect(page.locator('#splash')).toHaveCount(0);
});
