import type { Page } from '@playwright/test';
import type { Os } from './harness/AppPage';
import { expect, test } from './test';

const EXCHANGE = '/teams/get_auth_token/';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const home = (page: Page) => page.getByText('Quillfern Outdoor Supply').first();

/** The provider's page: a window of its own, but the web app itself goes to Apple. */
async function openProvider(page: Page, provider: string, os: Os) {
  const button = page.getByRole('button', { name: new RegExp(`with ${provider}`) });
  if (provider === 'Apple' && os === 'web') {
    await button.click();
    return page;
  }
  const [window] = await Promise.all([page.waitForEvent('popup'), button.click()]);
  return window;
}

for (const provider of ['Microsoft', 'Google', 'Apple']) {
  test(`${provider} signs in somebody who has an account`, async ({ app, backend, os, page }) => {
    await app.open();
    await press(page, 'Sign in');
    const window = await openProvider(page, provider, os);
    await window.getByRole('button', { name: 'Ana Oldenfell' }).click();
    await expect(home(page)).toBeAttached();
    expect(page.url()).not.toContain('token');

    // What the provider and the server handed out stands in no record of the app.
    const requests = await backend.requests();
    const secrets = requests.flatMap(({ path, body }) =>
      path.startsWith('/teams/') ? [(body as { token?: string }).token ?? []].flat() : [],
    );
    const records = requests.filter(({ path }) => /events|crm/.test(path));
    for (const secret of secrets) expect(JSON.stringify(records)).not.toContain(secret);
  });
}

const signUpsWithApple = {
  'the access code joins its organization': ['QUILL7', 'Quillfern Outdoor Supply'],
  'who has no access code begins in an organization of their own': ['', 'Otto’s organization'],
};
for (const [title, [code, organization]] of Object.entries(signUpsWithApple)) {
  test(`after a sign-up with Apple ${title}`, async ({ app, backend, os, page }) => {
    await app.open();
    await press(page, 'Create an account');
    await page.getByTestId('access-code').fill(code);
    await press(page, code ? 'Continue' : 'I don’t have a code');
    const window = await openProvider(page, 'Apple', os);
    await window.getByText('Use another account').click();
    await window.getByLabel('E-mail address', { exact: true }).fill('otto@example.test');
    await window.getByLabel('First name').fill('Otto');
    await press(window, 'Continue');
    await expect(page.getByRole('dialog', { name: 'A few questions' })).toBeVisible();
    await expect
      .poll(async () => {
        const { users } = await backend.state();
        return Object.values(users).find(({ email }) => email === 'otto@example.test')
          ?.organizations;
      })
      .toEqual([expect.objectContaining({ name: organization })]);
  });
}

test('who turns back at the provider can go on signing in', async ({
  app,
  backend,
  page,
  problems,
}) => {
  await app.open();
  await press(page, 'Sign in');
  const refused = await openProvider(page, 'Google', 'ios');
  await press(refused, 'Cancel');
  await expect(page.getByRole('alert').getByText('Something went wrong')).toBeVisible();

  const closed = await openProvider(page, 'Microsoft', 'ios');
  await closed.close();
  await expect(page.getByRole('alert').getByText('Something went wrong')).toBeVisible();

  // The window may lie hidden behind the app's.
  const hidden = await openProvider(page, 'Google', 'ios');
  await press(page, 'Cancel');
  await expect(page.getByRole('heading', { name: 'Welcome back' })).toBeVisible();
  await expect.poll(() => hidden.isClosed()).toBe(true);
  await expect(page.getByText('Something went wrong')).toHaveCount(0);

  problems.expect(/status of 503/);
  await backend.rule({ path: EXCHANGE, status: 503, times: 1 });
  const failing = await openProvider(page, 'Google', 'ios');
  await failing.getByRole('button', { name: 'Ana Oldenfell' }).click();
  await expect(page.getByRole('alert').getByText('Something went wrong')).toBeVisible();

  const window = await openProvider(page, 'Google', 'ios');
  await window.getByRole('button', { name: 'Ana Oldenfell' }).click();
  await expect(home(page)).toBeAttached();
});
