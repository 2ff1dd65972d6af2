import { expect, test } from './test';

test('an address that names a screen opens the home', async ({ app, page }) => {
  await app.signIn('ana@acme.test', {
    screen: 'Dashboard',
    path: '.evil.example',
    action: 'constructor',
  });
  await expect(page.getByText('Quillfern Outdoor Supply').first()).toBeVisible();
  await expect(page.locator('iframe')).toHaveCount(0);
});

test('the framed phone passes its query on and keeps no token', async ({ backend, os, page }) => {
  test.skip(os === 'web', 'the frame is for phones');
  const token = await backend.signIn('ana@acme.test');
  await page.goto(`/phone?lang=he&token=${token}`);
  const phone = page.frameLocator('iframe');
  await expect(phone.locator('[dir=rtl]').first()).toBeVisible();
  await expect(phone.getByText('Quillfern Outdoor Supply').first()).toBeVisible();
  expect(
    page
      .frames()
      .map(frame => frame.url())
      .join(),
  ).not.toContain(token);
});

test('an address that leads nowhere opens the app', async ({ page }) => {
  await page.goto('/MainStack/HomeStack?x=1');
  await expect(page.getByTestId('sign-in-button')).toBeVisible();
});
