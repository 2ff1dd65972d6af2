import type { Page } from '@playwright/test';
import type { AppPage } from './harness/AppPage';
import type { LocalBackend } from './harness/LocalBackend';
import { expect, test } from './test';

const RESET = '/api/accounts/password_reset/';
const CONFIRM = '/api/accounts/password_reset/confirm/';
const NEW_PASSWORD = 'Harbour-Lantern-58';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const field = (page: Page, name: string) => page.getByLabel(name, { exact: true });
const home = (page: Page) => page.getByTestId('home');

async function askForLink(app: AppPage, page: Page, email: string) {
  await app.open({ action: 'signin' });
  await press(page, 'Forgot your password?');
  await expect(page.getByText('we’ll send you a link')).toBeVisible();
  await field(page, 'E-mail').fill(email);
  await press(page, 'Continue');
}

async function openMailedLink(page: Page, backend: LocalBackend) {
  const mail = (await backend.outbox()).at(-1)!;
  expect(mail.to).toBe('ana@acme.test');
  await page.goto(mail.link);
  await expect(field(page, 'New password')).toBeVisible();
}

test('a forgotten password is replaced through the mailed link, which works once', async ({
  app,
  backend,
  page,
  problems,
}) => {
  problems.expect(/status of 40[01]/);
  await askForLink(app, page, 'ana@acme');
  await expect(page.getByText('This doesn’t look like an e-mail address')).toBeVisible();
  await field(page, 'E-mail').fill(' ana@acme.test ');
  await page.getByRole('button', { name: 'Continue' }).dblclick();
  await expect(page.getByText('a message is on its way')).toBeVisible();
  expect(await backend.outbox()).toHaveLength(1);

  await openMailedLink(page, backend);
  expect(page.url()).not.toContain('recovery_token');
  const password = field(page, 'New password');
  for (const [tried, refusal] of [
    ['short', 'Password must contain at least 8 characters'],
    ['Password1', 'This password is too easy to guess'],
  ]) {
    await password.fill(tried);
    await password.press('Enter');
    await expect(page.getByText(refusal)).toBeVisible();
  }
  await password.fill(NEW_PASSWORD);
  await expect(page.getByText('too easy to guess')).toHaveCount(0);
  await press(page, 'Continue');

  await field(page, 'E-mail').fill('ana@acme.test');
  await field(page, 'Password').fill('canoe-lift-7');
  await press(page, 'Continue');
  await expect(page.getByText('Wrong e-mail address or password')).toBeVisible();
  await field(page, 'Password').fill(NEW_PASSWORD);
  await press(page, 'Continue');
  await expect(home(page)).toBeVisible();
});

test('a used link says so, and leads to a new one', async ({ app, backend, page, problems }) => {
  problems.expect(/status of 400/);
  await askForLink(app, page, 'ana@acme.test');
  await expect(page.getByText('a message is on its way')).toBeVisible();
  for (const outcome of ['Welcome back', 'This link has expired']) {
    await openMailedLink(page, backend);
    await field(page, 'New password').fill(NEW_PASSWORD);
    await press(page, 'Continue');
    await expect(page.getByText(outcome)).toBeVisible();
  }
  await press(page, 'Send a new link');
  await expect(page.getByText('we’ll send you a link')).toBeVisible();
});

test('slow and failing answers: the form stays usable, and nobody is brought back to it', async ({
  app,
  backend,
  page,
  problems,
}) => {
  problems.expect(/status of 503/);
  await backend.rule({ path: RESET, status: 503, times: 1 });
  await askForLink(app, page, 'ana@acme.test');
  await expect(page.getByRole('alert').filter({ hasText: 'Something went wrong' })).toBeVisible();
  let letGo = await backend.hold({ path: RESET });
  let answer = page.waitForResponse(response => response.url().endsWith(RESET));
  await press(page, 'Continue');
  await press(page, 'Back');
  await letGo();
  await answer;
  await page.waitForTimeout(300);
  await expect(page.getByText('Welcome back')).toBeVisible();

  await openMailedLink(page, backend);
  await field(page, 'New password').fill(NEW_PASSWORD);
  letGo = await backend.hold({ path: CONFIRM });
  answer = page.waitForResponse(response => response.url().endsWith(CONFIRM));
  await press(page, 'Continue');
  await press(page, 'Back');
  await press(page, 'Forgot your password?');
  await letGo();
  await answer;
  await page.waitForTimeout(300);
  await expect(page.getByText('we’ll send you a link')).toBeVisible();
});

test('a mailed link serves whoever is signed in, too', async ({ app, backend, page, problems }) => {
  problems.expect(/status of 400/);
  await app.signIn('ana@acme.test', { action: 'createNewPassword', recovery_token: 'old' });
  const dialog = page.getByRole('dialog', { name: 'Reset your password' });
  await dialog.getByLabel('New password').fill('Canoe-lift-8');
  await dialog.getByRole('button', { name: 'Continue' }).click();
  await expect(dialog.getByText('This link has expired. Please ask for a new one.')).toBeVisible();
  await dialog.getByRole('button', { name: 'Cancel' }).click();
  await expect(page.getByTestId('home')).toBeVisible();
  expect(await backend.requests('POST', '/api/accounts/logout/')).toHaveLength(0);
});
