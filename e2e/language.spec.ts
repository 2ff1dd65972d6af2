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
