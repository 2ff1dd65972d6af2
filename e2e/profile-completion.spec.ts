import type { Page } from '@playwright/test';
import { expect, test } from './test';

const FINALIZE = '/api/accounts/finalize_registration/*/';
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const field = (page: Page, name: string) => page.getByLabel(name, { exact: true });
const home = (page: Page) => page.getByTestId('home');

test('an e-mail address signs up with a code and a name', async ({
  app,
  backend,
  page,
  problems,
}) => {
  problems.expect(/status of 401/);
  await app.open({ action: 'signup' });
  await field(page, 'E-mail').fill('wren@acme.test');
  await field(page, 'Password').fill('Harbour-Lantern-58');
  await press(page, 'Continue');
  await expect(page.getByText('wren@acme.test')).toBeVisible();
  const code = (await backend.outbox()).at(-1)!.code;
  await field(page, 'Code').fill(code === '111111' ? '222222' : '111111');
  await expect(page.getByText('That code isn’t right or has expired')).toBeVisible();
  await field(page, 'Code').fill(code);

  await field(page, 'First name').fill('Wren');
  await expect(page.getByRole('button', { name: 'Continue' })).toBeDisabled();
  await field(page, 'Last name').fill('Tallowmere');
  await field(page, 'Last name').press('Enter');
  await expect(home(page)).toBeVisible();
  const { users } = await backend.state();
  const [wren] = Object.values(users).filter(user => user.email === 'wren@acme.test');
  expect(wren).toMatchObject({ first_name: 'Wren', last_name: 'Tallowmere', phone: '' });
});

test('a profile says what is wrong with it, field by field, and opens the app once it is right', async ({
  app,
  backend,
  page,
  problems,
}) => {
  problems.expect(/status of (400|503)/);
  await backend.changeState({
    users: { 102: { email: 'ben@acme.test', first_name: 'Ben', last_name: '', phone: '' } },
  });
  const token = await backend.signIn('ben@acme.test');
  await backend.changeState({ users: { 102: { email: '' } } });
  await app.open({ token });

  await expect(field(page, 'First name')).toHaveValue('Ben');
  await field(page, 'Last name').fill('Wrenhollow');
  await field(page, 'E-mail').fill('ben');
  const phone = field(page, 'Phone number (optional)');
  await phone.press('End');
  await phone.pressSequentially('20255');
  await press(page, 'Continue');
  await expect(page.getByText('This doesn’t look like an e-mail address')).toBeVisible();
  await expect(page.getByText('This phone number isn’t valid')).toBeVisible();

  await field(page, 'E-mail').fill('ana@acme.test');
  await phone.pressSequentially('50117');
  await press(page, 'Continue');
  await expect(page.getByText('Another account uses this e-mail address')).toBeVisible();
  await expect(page.getByText('Another account uses this number')).toBeVisible();
  await field(page, 'E-mail').fill('ben.w@acme.test');
  await expect(page.getByText('Another account uses this e-mail address')).toHaveCount(0);
  await expect(page.getByText('Another account uses this number')).toBeVisible();

  await phone.press('End');
  await phone.press('Backspace');
  await phone.pressSequentially('8');
  await backend.rule({ path: FINALIZE, status: 503, times: 1 });
  await press(page, 'Continue');
  await expect(page.getByTestId('toasts').getByText('It’s our server')).toBeVisible();
  await press(page, 'Continue');
  await expect(home(page)).toBeVisible();
  await page.reload();
  await expect(home(page)).toBeVisible();
});

test('the way back from an unfinished profile signs out, whatever is under way', async ({
  app,
  backend,
  page,
}) => {
  const token = await backend.signIn('ben@acme.test');
  await backend.changeState({ users: { 102: { first_name: '', last_name: '' } } });
  await app.open({ token });
  await field(page, 'First name').fill('Ben');
  await field(page, 'Last name').fill('Wrenhollow');
  const letGo = await backend.hold({ path: FINALIZE });
  const answer = page.waitForResponse(response => response.url().includes('finalize_registration'));
  await press(page, 'Continue');
  await press(page, 'Back');
  await letGo();
  await answer;
  await page.waitForTimeout(300);
  await expect(page.getByText('Welcome back')).toBeVisible();
  await page.reload();
  await expect(page.getByText(/^(Sign in|Create an account)$/).first()).toBeVisible();
});
