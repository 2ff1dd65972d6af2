import { expect, test } from './test';

/** Reading a weather map. */
const ODD = 302;

test('a record that can’t be drawn costs its card alone, and a user’s own the app no way out', async ({
  app,
  backend,
  os,
  page,
  problems,
}) => {
  problems.expect(/./);
  const { vesks, users } = await backend.state();
  const body = { ...vesks[ODD], vesk_sections: [null] };
  await backend.rule({ path: `/api/vesks/${ODD}/`, body });
  await app.signIn('ana@acme.test');
  await expect(page.getByText('This can’t be shown', { exact: true })).toBeVisible();
  await expect(page.getByText('A good greeting at the door')).toBeVisible();

  // Phones show the user's name in their menu only.
  if (os !== 'web') return;
  const ana = Object.values(users).find(({ email }) => email === 'ana@acme.test');
  await backend.rule({ path: '/api/accounts/user/', body: { ...ana, first_name: { odd: true } } });
  await page.reload();
  await expect(page.getByRole('button', { name: 'Reload' })).toBeVisible();
  await backend.dropRules();
  await page.getByRole('button', { name: 'Log out' }).click();
  await expect(page.getByRole('button', { name: 'Sign in', exact: true })).toBeVisible();
});
