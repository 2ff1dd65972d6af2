import { readFileSync, writeFileSync } from 'node:fs';
import type { Page } from '@playwright/test';
import { openSideMenu } from './harness/openSideMenu';
import { expect, test } from './test';

const profile = (page: Page) => page.getByRole('dialog', { name: 'Profile', exact: true });
const button = (page: Page, name: string) => profile(page).getByRole('button', { name });
const avatar = 'src/assets/avatar/default_avatar.png';
const MEMBERSHIP = '/api/user_organization/*/';

test.beforeEach(async ({ app, page }) => {
  await app.signIn('ana@acme.test');
  await openSideMenu(page);
  await page.getByTestId('drawer-content-profile-btn').click();
});

test('a save that fails keeps what was typed, and says what is wrong', async ({
  page,
  backend,
  problems,
}) => {
  await button(page, 'Edit details').click();
  const [firstName, email] = [
    profile(page).getByLabel('First name'),
    profile(page).getByLabel('E-mail'),
  ];
  await firstName.fill('');
  await expect(button(page, 'Save')).toBeDisabled();
  await firstName.fill('Anna');

  problems.expect(/status of (400|503)/);
  await email.fill('ben@acme.test');
  await button(page, 'Save').click();
  await expect(page.getByText('Another account uses this e-mail address')).toBeVisible();
  await email.fill('anna@acme.test');
  await backend.rule({ path: MEMBERSHIP, status: 503, times: 1 });
  await button(page, 'Save').click();
  await expect(page.getByText('Something went wrong')).toBeVisible();
  await expect(firstName).toHaveValue('Anna');

  await button(page, 'Save').click();
  await expect(profile(page).getByText('Anna Oldenfell')).toBeVisible();
  await expect(profile(page).getByText('anna@acme.test')).toBeVisible();
});

test('what was typed is dropped with the panel, by who agrees', async ({ page }) => {
  await button(page, 'Edit details').click();
  await profile(page).getByLabel('Last name').fill('Nobody');
  await button(page, 'Close').click();
  await page.getByRole('button', { name: 'Keep', exact: true }).click();
  await expect(profile(page).getByLabel('Last name')).toHaveValue('Nobody');
  await button(page, 'Close').click();
  await page.getByRole('button', { name: 'Discard', exact: true }).click();
  await expect(profile(page)).toBeHidden();
  await page.getByTestId('drawer-content-profile-btn').click();
  await expect(profile(page).getByText('Ana Oldenfell')).toBeVisible();
});

test('a new picture is saved with the profile, or given up with it', async ({
  os,
  page,
  backend,
}, testInfo) => {
  const pick = async (file: string) => {
    const chooser = page.waitForEvent('filechooser');
    await button(page, 'Change picture').click();
    // Phones have a camera, too.
    if (os !== 'web') await page.getByRole('button', { name: 'Gallery' }).click();
    await (await chooser).setFiles(file);
  };
  // Phones make their pictures smaller by themselves.
  if (os === 'web') {
    const large = testInfo.outputPath('large.png');
    writeFileSync(large, Buffer.concat([readFileSync(avatar), Buffer.alloc(10_000_000)]));
    await pick(large);
    const notice = page.getByRole('dialog').filter({ hasText: 'larger than 10 MB' });
    await notice.getByRole('button', { name: 'OK' }).click();
  }

  await pick(avatar);
  if (os !== 'web') await page.getByRole('button', { name: 'Done' }).click();
  await expect(button(page, 'Save')).toBeEnabled();
  // Who gives up keeps the old picture.
  await button(page, 'Cancel').click();
  await button(page, 'Edit details').click();
  await button(page, 'Save').click();
  await expect(button(page, 'Edit details')).toBeVisible();
  expect((await backend.state()).users[101].profile_image).not.toMatch(/\/files\//);

  await pick(avatar);
  if (os !== 'web') await page.getByRole('button', { name: 'Done' }).click();
  await button(page, 'Save').click();
  await expect(button(page, 'Edit details')).toBeVisible();
  const uploads = await backend.requests('POST', '/api/upload_user_profile_image/');
  expect(uploads.map(({ parts }) => parts?.map(({ name }) => name))).toEqual([
    ['image'],
    ['image'],
  ]);
  const { users } = await backend.state();
  expect(users[101].profile_image).toMatch(/\/files\//);
});

test('the language changes at once and stays', async ({ page }) => {
  await button(page, 'Change language').click();
  await page.getByRole('button', { name: 'Español' }).click();
  await expect(page.getByRole('dialog', { name: 'Perfil', exact: true })).toBeVisible();
  // The browser may still be going back through the entry of the closed menu.
  await expect(() => page.reload()).toPass();
  await expect(page.getByText('Más recientes').filter({ visible: true })).toBeVisible();
});

test('who signs out is out, after being asked', async ({ page }) => {
  await button(page, 'Log out').click();
  const question = page.getByRole('dialog').filter({ hasText: 'Do you want to log out?' });
  await question.getByRole('button', { name: 'Cancel' }).click();
  await expect(question).toBeHidden();
  await button(page, 'Log out').click();
  await question.getByRole('button', { name: 'Log out' }).click();
  await expect(profile(page)).toHaveCount(0);
  // The browser is still going back through the entries of the closed dialogs.
  await page.waitForFunction(() => history.state === null);
  await page.reload();
  await expect(page.locator('#splash')).toHaveCount(0);
  await expect(page.getByTestId('my-vesks-tab-button')).toHaveCount(0);
});

test('an account is deleted once; when that fails, it is still there', async ({
  page,
  backend,
  problems,
}) => {
  const path = '/api/accounts/user/delete_me/';
  // Cards ask for the state of their videos, also in the moment of the deletion.
  problems.expect(/status of 503/, /status of 401 .*\/api\/vesks\//);
  await backend.rule({ path, status: 503, times: 1 });
  await button(page, 'Delete account').click();
  const remove = page
    .getByRole('dialog')
    .filter({ hasText: 'gone for good' })
    .getByRole('button', { name: 'Delete' });
  await remove.click();
  await expect(page.getByText('Something went wrong')).toBeVisible();

  const letGo = await backend.hold({ path });
  await remove.click();
  await remove.click();
  await letGo();
  await expect(page.getByTestId('my-vesks-tab-button')).toHaveCount(0);
  expect(await backend.requests('POST', path)).toHaveLength(2);
  const { users } = await backend.state();
  expect(users[101]).toBeUndefined();
});
