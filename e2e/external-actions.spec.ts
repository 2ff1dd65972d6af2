import type { Page } from '@playwright/test';
import type { PushMessage } from '../src/platform/push/pushRecords';
import { expect, test } from './test';

const JOIN = '/api/accounts/attach_organization_v2/';
const invitation = { action: 'joinOrganization', code: 'TANSY9' };
const joined = (page: Page) => page.getByText('Tansyholt Printworks').first();

/** A message of a phone. */
const tap = (page: Page, data: PushMessage['data']) =>
  page.evaluate(
    message => {
      const { __VESKS_PUSH__: push } = globalThis as unknown as {
        __VESKS_PUSH__: { open: (message: PushMessage) => void };
      };
      push.open(message);
    },
    { data },
  );

async function signIn(page: Page) {
  await page.getByRole('button', { name: 'Sign in', exact: true }).click();
  await page.getByTestId('email-button').fill('ben@acme.test');
  await page.getByTestId('password-button').fill('canoe-lift-7');
  await page.keyboard.press('Enter');
}

test.beforeEach(({ problems }) => problems.expect(/status of 40[14]/));

test('a link waits for the sign-in, is followed once and leaves the address', async ({
  app,
  backend,
  page,
}) => {
  await app.open(invitation);
  await expect(page.getByRole('heading', { name: 'You’re invited' })).toBeVisible();
  await signIn(page);
  await expect(page.getByTestId('toasts')).toContainText('Welcome to Tansyholt Printworks');
  await expect(joined(page)).toBeAttached();
  expect(page.url()).not.toContain('TANSY9');
  await page.reload();
  await expect(joined(page)).toBeAttached();
  expect(await backend.requests('POST', JOIN)).toHaveLength(1);
});

test('a link with a code that is none says so', async ({ app, page }) => {
  await app.signIn('ben@acme.test', { ...invitation, code: '../' });
  await expect(page.getByText('This code doesn’t work')).toBeVisible();
  await expect(page.getByPlaceholder('Access code')).toHaveValue('../');
});

test('a message that was tapped acts without any permission, before and after the sign-in', async ({
  app,
  os,
  page,
}) => {
  test.skip(os === 'web', 'the web app has no push messages');
  await app.open();
  await page.waitForFunction(() => '__VESKS_PUSH__' in globalThis);
  await tap(page, { action: 'signup' });
  await expect(page.getByRole('heading', { name: 'Create your account' })).toBeVisible();
  await tap(page, invitation);
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await signIn(page);
  await expect(joined(page)).toBeAttached();
  await tap(page, { ...invitation, code: 'KESHET4' });
  await expect(page.getByText('מרפאות קשתון').first()).toBeAttached();
});

test('a message opens its place over the dialogs and panels of the place before', async ({
  app,
  os,
  page,
}) => {
  test.skip(os === 'web', 'the web app has no push messages');
  await app.signIn('ana@acme.test');
  await page.getByText('Add cover').first().click();
  const picker = page.getByRole('dialog', { name: 'Choose a picture' });
  await expect(picker).toBeVisible();

  const playlist = { playlist_id: '403' };
  const preview = page.getByTitle('For the rental dock');
  await tap(page, { action: 'previewPlaylist', ...playlist });
  await expect(preview).toBeVisible();
  await expect(picker).toBeHidden();
  const share = page.getByRole('dialog', { name: 'Share: For the rental dock' });
  await tap(page, { action: 'sharePlaylist', ...playlist });
  await expect(share).toBeVisible();
  await tap(page, { action: 'previewPlaylist', ...playlist });
  await expect(share).toBeHidden();

  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(picker).toBeVisible();
});

test('a message that comes in the middle of something is offered afterwards', async ({
  app,
  os,
  page,
}) => {
  test.skip(os === 'web', 'the web app has no push messages');
  await app.signIn('ana@acme.test', { action: 'createVesk' });
  await page.getByRole('button', { name: 'Let’s start' }).click();
  await tap(page, { action: 'previewPlaylist', playlist_id: '403' });
  const toasts = page.getByTestId('toasts');
  await expect(toasts).toContainText('Finish or leave this first');
  await page.getByTestId('back-button-header').last().click();
  await page.getByRole('button', { name: 'Back', exact: true }).last().click();
  await toasts.getByRole('button', { name: 'Open' }).click();
  await expect(page.getByTitle('For the rental dock')).toBeVisible();
});
