import type { Page } from '@playwright/test';
import { expect, test } from './test';

const LOGIN = '/api/accounts/login_v2/';
const PASSWORD = 'canoe-lift-7';

test.beforeEach(({ problems }) => {
  // A code that is asked for or a refused password comes as a refusal of the request.
  problems.expect(/status of 40[01]/);
});

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const email = (page: Page) => page.getByTestId('email-button');
const password = (page: Page) => page.getByTestId('password-button');
const historyDepth = (page: Page) => page.evaluate<number>(() => history.state?.depth ?? 0);
const home = (page: Page) => page.getByText('Quillfern Outdoor Supply').first();

async function fillIn(page: Page, address: string, secret: string) {
  await email(page).fill(address);
  await password(page).fill(secret);
}

test('e-mail and password sign in; impatient taps send one request', async ({
  app,
  backend,
  page,
}) => {
  await app.open();
  await press(page, 'Sign in');
  await expect(email(page)).toHaveAttribute('autocomplete', 'email');
  await expect(password(page)).toHaveAttribute('autocomplete', 'current-password');

  await fillIn(page, 'ana@', '');
  await page.keyboard.press('Enter');
  await expect(page.getByRole('alert').getByText('This doesn’t look like an e-mail')).toBeVisible();
  await fillIn(page, ' ana@acme.test ', 'wrong');
  await expect(page.getByText('This doesn’t look like an e-mail')).toHaveCount(0);
  expect(await backend.requests('POST', LOGIN)).toHaveLength(0);

  await page.keyboard.press('Enter');
  const refusal = page.getByRole('alert').getByText('Wrong e-mail address or password');
  await expect(refusal).toBeVisible();
  await password(page).fill(PASSWORD);
  await expect(refusal).toHaveCount(0);

  const letGo = await backend.hold({ path: LOGIN });
  await page.keyboard.press('Enter');
  await page.keyboard.press('Enter');
  await letGo();
  await expect(home(page)).toBeAttached();
  const requests = await backend.requests();
  const logins = requests.filter(({ path }) => path === LOGIN);
  expect(logins.map(({ body }) => body)).toEqual([
    expect.objectContaining({ password: 'wrong' }),
    expect.objectContaining({ username: 'ana@acme.test', password: PASSWORD }),
  ]);
  const others = requests.filter(({ path }) => path !== LOGIN);
  expect(JSON.stringify(others)).not.toContain(PASSWORD);
});

test('the sign-in itself asks for the home’s list, which isn’t asked for again', async ({
  app,
  backend,
  page,
}) => {
  await app.open();
  await press(page, 'Sign in');
  await fillIn(page, 'ana@acme.test', PASSWORD);
  await page.keyboard.press('Enter');
  await expect(page.getByRole('button', { name: 'Lifting canoes safely' })).toBeVisible();
  const paths = (await backend.requests()).map(({ path }) => path);
  // The first of the home's own calls.
  const home = paths.indexOf('/api/playlists/900/');
  expect(paths.flatMap((path, at) => (path === '/api/feed/' ? at < home : []))).toEqual([true]);
});

test('a newcomer signs up with an access code and works in its organization', async ({
  app,
  backend,
  page,
}) => {
  await app.open();
  await press(page, 'Create an account');
  await press(page, 'Continue');
  await expect(page.getByRole('alert').getByText('Please enter your access code')).toBeVisible();
  await page.getByTestId('access-code').fill('QUILL7');
  await page.keyboard.press('Enter');

  await expect(password(page)).toHaveAttribute('autocomplete', 'new-password');
  await fillIn(page, 'nora', 'longenough');
  await press(page, 'Continue');
  await expect(page.getByText('This doesn’t look like an e-mail')).toBeVisible();
  await expect(page.getByText('Password must contain number')).toBeVisible();
  await fillIn(page, 'ana@acme.test', 'Tent-peg-4');
  await press(page, 'Continue');
  await expect(page.getByText('This e-mail address already has an account')).toBeVisible();
  await email(page).fill('nora@acme.test');
  await press(page, 'Continue');

  const code = page.getByRole('textbox', { name: 'Code', exact: true });
  await expect(code).toBeFocused();
  const [mail] = await backend.outbox();
  await page.keyboard.insertText(mail.code);
  await page.getByRole('textbox', { name: 'First name' }).fill('Nora');
  await page.getByRole('textbox', { name: 'Last name' }).fill('Pegwell');
  await press(page, 'Continue');
  await expect(home(page)).toBeAttached();
  const { users } = await backend.state();
  const nora = Object.values(users).find(user => user.email === 'nora@acme.test');
  expect(nora).toMatchObject({ organizations: [{ name: 'Quillfern Outdoor Supply' }] });
});

test('each step leads back, by the button and in the browser', async ({ app, os, page }) => {
  await app.open();
  const title = (text: string) => expect(page.getByRole('heading', { name: text })).toBeVisible();
  await press(page, 'Create an account');
  await press(page, 'I don’t have a code');
  await title('Create your account');
  await press(page, 'Back');
  await title('Short lessons people remember');

  await press(page, 'Sign in');
  await email(page).fill('ana@acme.test');
  await press(page, 'Forgot your password?');
  await expect(page.getByRole('textbox', { name: 'E-mail' })).toHaveValue('ana@acme.test');
  await page.goBack();
  await title('Welcome back');
  await expect(email(page)).toHaveValue('ana@acme.test');
  await page.goBack();
  await title('Short lessons people remember');
  // The web landing takes no press of Back: it would keep visitors from leaving.
  if (os === 'web') expect(await historyDepth(page)).toBe(0);
});

test('who leaves the form is not signed in by a late answer', async ({ app, backend, page }) => {
  await app.open();
  await press(page, 'Sign in');
  await fillIn(page, 'ana@acme.test', PASSWORD);
  const letGo = await backend.hold({ path: LOGIN });
  const answer = page.waitForResponse(response => response.url().includes(LOGIN));
  await press(page, 'Continue');
  await press(page, 'Back');
  await letGo();
  await answer;
  await page.waitForTimeout(300);
  await expect(page.getByRole('heading', { name: 'Short lessons' })).toBeVisible();
  // A reload would be given up for the app's own way back in the history.
  await expect.poll(() => historyDepth(page)).toBe(0);
  await page.reload();
  await expect(page.getByRole('heading', { name: 'Short lessons' })).toBeVisible();
});

test('without the server the form says so and works again', async ({
  app,
  backend,
  page,
  problems,
}) => {
  problems.expect(/ERR_EMPTY_RESPONSE|ERR_FAILED|ERR_CONNECTION|status of 503/);
  await app.open();
  await press(page, 'Sign in');
  await fillIn(page, 'ana@acme.test', PASSWORD);
  await backend.rule({ path: LOGIN, drop: true });
  await press(page, 'Continue');
  const alert = page.getByRole('alert');
  await expect(alert.getByText('Check your connection and try again.')).toBeVisible();
  await backend.dropRules();
  await backend.rule({ path: LOGIN, status: 503, times: 1 });
  await press(page, 'Continue');
  await expect(alert.getByText('It’s our server, not your connection.')).toBeVisible();
  await press(page, 'Continue');
  await expect(home(page)).toBeAttached();
});

test('who turns back at the profile form is signed out; the next user is not held there', async ({
  app,
  backend,
  page,
}) => {
  const { users } = await backend.state();
  const [id] = Object.entries(users).find(([, user]) => user.email === 'ben@acme.test')!;
  await backend.changeState({ users: { [id]: { first_name: '', last_name: '' } } });
  await app.signIn('ben@acme.test');
  await expect(page.getByRole('textbox', { name: 'First name' })).toBeVisible();
  await press(page, 'Back');
  await expect(page.getByRole('heading', { name: 'Welcome back' })).toBeVisible();
  await fillIn(page, 'ana@acme.test', PASSWORD);
  await press(page, 'Continue');
  await expect(home(page)).toBeAttached();
});
