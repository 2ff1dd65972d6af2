import type { Page } from '@playwright/test';
import { openSideMenu } from './harness/openSideMenu';
import { expect, test } from './test';

const USER = '/api/accounts/user/';
const LOGOUT = '/api/accounts/logout/';

test('a link signs in once and leaves the address at once; a bad one changes nothing', async ({
  app,
  page,
  problems,
}) => {
  await app.signIn('ana@acme.test');
  await expect(page.getByText('Quillfern Outdoor Supply').first()).toBeVisible();
  expect(page.url()).not.toContain('token');
  await page.reload();
  await expect(page.getByText('Quillfern Outdoor Supply').first()).toBeVisible();
  problems.expect(/status of 401/);
  await app.open({ token: 'forged' });
  await expect(page.getByText('Quillfern Outdoor Supply').first()).toBeVisible();
});

test('a start while the server is down keeps the session', async ({
  app,
  backend,
  page,
  problems,
}) => {
  await app.signIn('ana@acme.test');
  await expect(page.getByText('Quillfern Outdoor Supply').first()).toBeVisible();
  problems.expect(/status of 503/);
  await backend.rule({ path: USER, status: 503, times: 2 });
  await page.reload();
  await expect(page.getByText('Quillfern Outdoor Supply').first()).toBeVisible();
});

test('who signs out stays signed out, also when the server never heard of it', async ({
  app,
  backend,
  page,
  problems,
}) => {
  await app.open();
  // As the sign-in form does it: the web app gets a cookie session beside the token.
  await page.evaluate(async () => {
    const platform = '__VESKS_OS__' in globalThis ? 'ios' : 'web';
    const answer = await fetch('/api/accounts/login_v2/?mobile=true', {
      method: 'POST',
      headers: { 'content-type': 'application/json', 'x-platform': platform },
      body: JSON.stringify({ username: 'ana@acme.test', password: 'canoe-lift-7' }),
    });
    const { token } = await answer.json();
    localStorage.setItem(platform === 'web' ? 'token' : 'phone:token', token);
  });
  await page.reload();
  problems.expect(/status of 503/);
  await backend.rule({ path: LOGOUT, status: 503, times: 1 });
  await openSideMenu(page);
  await page.getByTestId('drawer-content-profile-btn').click();
  await page.getByRole('button', { name: 'Log out' }).click();
  await page.getByRole('dialog').last().getByRole('button', { name: 'Log out' }).click();
  await expect(page.getByRole('button', { name: 'Sign in' }).first()).toBeVisible();
  // The browser is still going back through the entries of the closed dialogs.
  await page.waitForFunction(() => history.state === null);
  await page.reload();
  await expect(page.locator('#splash')).toHaveCount(0);
  await expect(page.getByTestId('home')).toHaveCount(0);
});

const signInForm = (page: Page) => ({
  email: page.getByLabel('E-mail'),
  password: page.getByLabel('Password', { exact: true }),
  send: page.getByRole('button', { name: 'Continue', exact: true }),
});

test('an expired session asks to sign in over the screen; the refused save goes on by itself', async ({
  app,
  backend,
  page,
  problems,
}) => {
  await app.signIn('ana@acme.test', { action: 'editVesk', vesk_id: '301', section: 'question' });
  const question = page.getByTestId('QuestionSticker-input');
  await question.fill('Where does the weight rest?');
  problems.expect(/status of 401/);
  for (const path of ['/api/vesks/301/question/', USER]) {
    await backend.rule({ path, status: 401, times: 1 });
  }
  await page.getByRole('button', { name: 'Save' }).click();
  const form = signInForm(page);
  await expect(form.email).toHaveValue('ana@acme.test');
  await form.password.fill('canoe-lift-7');
  await form.send.click();
  await expect(page.getByRole('heading', { name: 'Please sign in again' })).toHaveCount(0);
  await expect
    .poll(async () => JSON.stringify((await backend.state()).vesks[301]))
    .toContain('Where does the weight rest?');
});

test('tabs follow each other out and in', async ({ app, context, page }) => {
  await app.signIn('ana@acme.test');
  await openSideMenu(page);
  const other = await context.newPage();
  await other.goto(page.url());
  await openSideMenu(other);
  await page.getByTestId('drawer-content-profile-btn').click();
  await page.getByRole('button', { name: 'Log out' }).click();
  await page.getByRole('dialog').last().getByRole('button', { name: 'Log out' }).click();
  await expect(other.getByRole('button', { name: 'Sign in' }).first()).toBeVisible();
  await expect(other.getByText('You have logged out in another tab.')).toBeVisible();
  await page.getByRole('button', { name: 'Sign in' }).first().click();
  const form = signInForm(page);
  await form.email.fill('ben@acme.test');
  await form.password.fill('canoe-lift-7');
  await form.send.click();
  await openSideMenu(other);
  await expect(other.getByText('ben@acme.test').first()).toBeVisible();
});

test('an invitation outlives a reload', async ({ app, page }) => {
  await app.open({ action: 'joinOrganization', code: 'QUILL7' });
  await expect(page.getByRole('button', { name: 'Create an account' })).toBeVisible();
  await page.reload();
  await page.getByRole('button', { name: 'Create an account' }).click();
  // Without the invitation the access code is asked for first.
  await expect(page.getByLabel('E-mail')).toBeVisible();
});
