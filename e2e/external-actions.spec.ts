import type { Page } from '@playwright/test';
import type { PushMessage } from '../src/platform/push/pushRecords';
import { expect, test } from './test';

const JOIN = '/api/accounts/attach_organization_v2/';
const invitation = { action: 'joinOrganization', code: 'TANSY9' };
const joined = (page: Page) => page.getByText('Tansyholt Printworks').first();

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
  const tap = (data: PushMessage['data']) =>
    page.evaluate(
      message => {
        const { __VESKS_PUSH__: push } = globalThis as unknown as {
          __VESKS_PUSH__: { open: (message: PushMessage) => void };
        };
        push.open(message);
      },
      { data },
    );
  await app.open();
  await page.waitForFunction(() => '__VESKS_PUSH__' in globalThis);
  await tap({ action: 'signup' });
  await expect(page.getByRole('heading', { name: 'Create your account' })).toBeVisible();
  await tap(invitation);
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await signIn(page);
  await expect(joined(page)).toBeAttached();
  await tap({ ...invitation, code: 'KESHET4' });
  await expect(page.getByText('מרפאות קשתון').first()).toBeAttached();
});
