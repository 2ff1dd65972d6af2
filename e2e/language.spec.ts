import { openSideMenu } from './harness/openSideMenu';
import { expect, test } from './test';

test('Hebrew mirrors the page and stays after a restart', async ({ app, os, page }) => {
  await app.open();
  const signIn = (name: string) => page.getByRole('button', { name, exact: true });
  await expect(signIn('Sign in')).toBeVisible();
  if (os !== 'web') await page.getByText('English').click();
  await page.getByText('עברית').click();
  await expect(signIn('התחברות')).toBeVisible();
  await expect(page.locator('#root [dir=rtl]').first()).toBeVisible();
  await page.reload();
  await expect(signIn('התחברות')).toBeVisible();
});

test('with unsaved work the app is mirrored without a restart, its menu as well', async ({
  app,
  backend,
  os,
  page,
  problems,
}) => {
  test.skip(os === 'web', 'wide windows have the menu beside the screens');
  problems.expect(/status of 403|no-longer-there/);
  await backend.rule({ method: 'PATCH', path: '/api/vesks/301/', status: 403 });
  await app.signIn('ana@acme.test', { action: 'editVesk', vesk_id: '301' });
  await page.getByTestId('back-button-header').last().click();
  await page.getByTestId('name-input').fill('Rucksacks');
  await page.keyboard.press('Enter');
  await expect(page.getByTestId('refused-saves')).toBeVisible();
  await page.getByRole('button', { name: 'Home', exact: true }).click();

  await openSideMenu(page);
  await page.getByTestId('drawer-content-profile-btn').click();
  await page.getByRole('button', { name: /^Change language/ }).click();
  await page.getByRole('button', { name: 'עברית' }).click();
  const close = page.getByRole('dialog').getByRole('button', { name: 'סגירה' });
  await close.click();
  const end = async () => {
    const box = await page.getByTestId('my-vesks-tab-button').boundingBox();
    return box && box.x + box.width;
  };
  await expect.poll(end).toBeGreaterThan(page.viewportSize()!.width - 30);
  await expect(page.getByTestId('refused-saves')).toBeVisible();
});

test('dates are written in the language of the app', async ({
  app,
  backend,
  os,
  page,
  problems,
}) => {
  // The cover of one vesk.
  problems.expect(/no-longer-there/);
  const vesk = Object.values((await backend.state()).vesks).find(
    ({ subject }) => subject === 'Lifting canoes safely',
  );
  await backend.changeState({ vesks: { [`${vesk?.id}`]: { created_at: '2099-12-24T12:00:00Z' } } });
  await page.addInitScript(
    key => localStorage.setItem(key, 'de'),
    `${os === 'web' ? '' : 'phone:'}language`,
  );
  await app.signIn('ana@acme.test');
  await page
    .getByTestId('feed-list')
    .getByRole('button', { name: 'Lifting canoes safely' })
    .click();
  await expect(page.getByText('24 Dezember, 2099')).toBeVisible();
});

test.describe('in a French browser', () => {
  test.use({ isFirstVisit: true, locale: 'fr-FR' });

  test('a preview speaks the language of the app around it', async ({ app, page }) => {
    await app.signIn('ana@acme.test', { action: 'previewPlaylist', playlist_id: '402' });
    const preview = page.frameLocator('iframe[title="Rain, wind and snow"]');
    await expect(preview.getByText('In this playlist')).toBeVisible();
  });
});
