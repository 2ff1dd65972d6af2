import type { Page } from '@playwright/test';
import type { AppPage } from './harness/AppPage';
import type { LocalBackend } from './harness/LocalBackend';
import { expect, test } from './test';

const LOGIN = '/api/accounts/login_v2/';
const ANA = '2025550117';

// For the clock, which can't be put back.
test.use({ isFirstVisit: true });

test.beforeEach(({ problems }) => {
  // A code that is asked for or refused comes as a refusal of the sign-in.
  problems.expect(/status of 40[014]/);
});

async function openPhoneForm(app: AppPage, page: Page, action = 'signin') {
  await app.open({ action });
  await page.getByRole('button', { name: /with phone/ }).click();
  await expect(page.getByRole('textbox', { name: 'Phone number' })).toBeVisible();
}

async function typePhone(page: Page, digits: string) {
  const field = page.getByRole('textbox', { name: 'Phone number' });
  await field.press('End');
  await field.pressSequentially(digits);
}

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const codeField = (page: Page) => page.getByRole('textbox', { name: 'Code', exact: true });
const lastCode = async (backend: LocalBackend) => (await backend.outbox()).at(-1)?.code ?? '';
/** Ana's code is on its way. */
async function askForCode(app: AppPage, page: Page) {
  await openPhoneForm(app, page);
  await typePhone(page, ANA);
  await press(page, 'Continue');
  await expect(codeField(page)).toBeVisible();
}
const otherThan = (code: string) => (code === '111111' ? '222222' : '111111');

test('a phone number and the code it is sent sign in; impatient taps send one request', async ({
  app,
  backend,
  page,
}) => {
  await openPhoneForm(app, page);
  await typePhone(page, '20255');
  await press(page, 'Continue');
  await expect(page.getByText('This phone number isn’t valid')).toBeVisible();
  await typePhone(page, '50117');
  await expect(page.getByText('This phone number isn’t valid')).toHaveCount(0);

  const letGo = await backend.hold({ path: LOGIN });
  await page.getByRole('button', { name: 'Continue' }).dblclick();
  await letGo();
  await expect(codeField(page)).toBeFocused();
  expect(await backend.requests('POST', LOGIN)).toHaveLength(1);

  const code = await lastCode(backend);
  await page.keyboard.insertText(`${code.slice(0, 3)} ${code.slice(3)}`);
  await expect(page.getByTestId('home')).toBeVisible();
  expect(await backend.requests('POST', LOGIN)).toHaveLength(2);
});

test('who came by phone number is asked for no password when the session has ended', async ({
  app,
  backend,
  page,
}) => {
  await askForCode(app, page);
  await codeField(page).fill(await lastCode(backend));
  await expect(page.getByTestId('home')).toBeVisible();

  // The cards of the home ask for their vesks, too.
  await page.goto('about:blank');
  await backend.rule({ path: '/api/vesks/301/', status: 401, times: 1 });
  // The start itself still finds the session.
  await backend.rule({ path: '/api/accounts/user/', status: 401, skip: 1, times: 1 });
  await app.open({ action: 'editVesk', vesk_id: '301', section: 'question' });
  await expect(page.getByRole('heading', { name: 'Please sign in again' })).toBeVisible();
  await expect(page.getByRole('textbox', { name: 'Phone number' })).toHaveValue('+1 202 555 0117');
  await press(page, 'Continue');
  await expect.poll(() => backend.outbox()).toHaveLength(2);
  await codeField(page).fill(await lastCode(backend));
  await expect(page.getByTestId('QuestionSticker-input')).toBeVisible();
});

test('a page that was closed while its user read the code takes it all the same', async ({
  app,
  backend,
  page,
}) => {
  await askForCode(app, page);
  await page.reload();
  await codeField(page).fill(await lastCode(backend));
  await expect(page.getByTestId('home')).toBeVisible();
});

test('a wrong code and one that a newer one replaced are refused; the newest works', async ({
  app,
  backend,
  page,
}) => {
  await page.clock.install();
  await askForCode(app, page);
  const firstCode = await lastCode(backend);

  const refusal = page.getByText('That code isn’t right or has expired');
  await codeField(page).pressSequentially(otherThan(firstCode));
  await expect(refusal).toBeVisible();
  await expect(codeField(page)).toHaveValue('');
  await expect(codeField(page)).toBeFocused();
  await page.keyboard.type('1');
  await expect(refusal).toHaveCount(0);

  const newCode = page.getByRole('button', { name: 'Send a new code' });
  await expect(newCode).toHaveCount(0);
  await page.clock.fastForward(61_000);
  await newCode.click();
  await expect(page.getByText(/You can get a new code in/)).toBeVisible();
  expect(await backend.outbox()).toHaveLength(2);

  await codeField(page).pressSequentially(firstCode);
  await expect(refusal).toBeVisible();
  await codeField(page).pressSequentially(await lastCode(backend));
  await expect(page.getByTestId('home')).toBeVisible();
});

test('a new number signs up, a known one is told to sign in', async ({ app, backend, page }) => {
  await openPhoneForm(app, page, 'signup');
  const sms = page.getByRole('checkbox', { name: /text messages/ });
  await sms.click();
  await expect(sms).toBeChecked();
  await typePhone(page, ANA);
  await press(page, 'Continue');
  await expect(page.getByText(/This number already has an account/)).toBeVisible();

  const field = page.getByRole('textbox', { name: 'Phone number' });
  await field.selectText();
  await page.keyboard.insertText('+44 7400 123456');
  await expect(page.getByText(/This number already has an account/)).toHaveCount(0);
  await press(page, 'Continue');
  await expect(codeField(page)).toBeVisible();
  await codeField(page).fill(await lastCode(backend));
  await expect(page.getByRole('textbox', { name: 'First name' })).toBeVisible();
});

test('without an answer both steps can be taken again', async ({
  app,
  backend,
  page,
  problems,
}) => {
  problems.expect(/ERR_EMPTY_RESPONSE|ERR_FAILED|ERR_CONNECTION|status of 503/);
  await openPhoneForm(app, page);
  await typePhone(page, ANA);
  await backend.rule({ path: LOGIN, drop: true });
  await press(page, 'Continue');
  await expect(page.getByRole('alert').filter({ hasText: 'Something went wrong' })).toBeVisible();
  await backend.dropRules();
  await press(page, 'Continue');
  await expect(codeField(page)).toBeVisible();

  await backend.rule({ path: LOGIN, status: 503, times: 1 });
  await codeField(page).fill(await lastCode(backend));
  await press(page, 'Continue');
  await expect(page.getByTestId('home')).toBeVisible();
});

test('who leaves a form is not brought back to it, nor signed in', async ({
  app,
  backend,
  page,
}) => {
  const answered = () => page.waitForResponse(response => response.url().endsWith(LOGIN));
  await openPhoneForm(app, page);
  await typePhone(page, ANA);
  let letGo = await backend.hold({ path: LOGIN });
  let answer = answered();
  await press(page, 'Continue');
  await press(page, 'Back');
  await letGo();
  await answer;
  await page.waitForTimeout(300);
  await expect(page.getByText('Welcome back')).toBeVisible();

  await page.getByRole('button', { name: /with phone/ }).click();
  await press(page, 'Continue');
  await expect(codeField(page)).toBeVisible();
  answer = answered();
  letGo = await backend.hold({ path: LOGIN });
  await codeField(page).fill(await lastCode(backend));
  await expect(page.getByText('Checking…')).toBeVisible();
  await press(page, 'Back');
  await letGo();
  await answer;
  await page.waitForTimeout(300);
  await expect(page.getByRole('textbox', { name: 'Phone number' })).toHaveValue('+1 202 555 0117');
  await page.reload();
  await expect(page.getByRole('button', { name: 'Sign in' }).first()).toBeVisible();
});
