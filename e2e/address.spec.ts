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

test.describe('in a tab with a long history', () => {
  // Another one would keep its history.
  test.use({ isFirstVisit: true });

  test('a way home from deep inside the app stays in it', async ({ app, os, page, problems }) => {
    test.skip(os !== 'web', 'phones have no history');
    problems.expect(/favicon/);
    for (let visit = 0; visit < 50; visit += 1) await page.goto(`/__dev/outbox?visit=${visit}`);
    await app.signIn('ana@acme.test', { action: 'editVesk', vesk_id: '306', section: 'intro' });
    await expect(page.getByTestId('edit-button-intro')).toBeVisible();
    await page.getByTestId('my-vesks-tab-button').click();
    await expect(page.getByTestId('home')).toBeVisible();
    // The way back through the entries of the screens that were left takes its time.
    await page.waitForFunction(() => !history.state?.depth);
    await expect(page.getByTestId('home')).toBeVisible();
  });
});
