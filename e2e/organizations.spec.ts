import type { Page } from '@playwright/test';
import { openSideMenu } from './harness/openSideMenu';
import { expect, test } from './test';

const panel = (page: Page, name: string) => page.getByRole('dialog', { name, exact: true });
const list = (page: Page) => panel(page, 'Organizations').first();
const organizationLink = (page: Page) => page.getByRole('button', { name: /^Organization/ });
/** On the home: the closed menu has the name, too. */
const shown = (page: Page, text: string) => page.getByText(text).filter({ visible: true }).first();
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

async function openList(page: Page) {
  await openSideMenu(page);
  await organizationLink(page).click();
  await expect(list(page)).toBeVisible();
}

async function choose(page: Page, organization: string, entry: string) {
  await button(page, `Settings of ${organization}`).click();
  await page.getByRole('menuitem', { name: entry }).click();
}

test('switches to another organization, for good', async ({ app, page }) => {
  await app.signIn('ana@acme.test');
  await openList(page);
  await list(page).getByRole('button', { name: 'מרפאות קשתון', exact: true }).click();
  await expect(list(page)).toBeHidden();
  await expect(shown(page, 'מרפאות קשתון')).toBeVisible();
  await page.reload();
  await openSideMenu(page);
  await expect(organizationLink(page)).toContainText('מרפאות קשתון');
});

test('an owner renames; what the server refuses stands in the dialog', async ({
  app,
  page,
  problems,
}) => {
  await app.signIn('ana@acme.test');
  await openList(page);
  await choose(page, 'Quillfern Outdoor Supply', 'Rename organization');
  const dialog = panel(page, 'Organization name');
  const name = dialog.getByRole('textbox', { name: 'Organization name' });
  await expect(name).toHaveValue('Quillfern Outdoor Supply');

  problems.expect(/status of 400/);
  await name.fill(' ');
  await dialog.getByRole('button', { name: 'OK' }).click();
  await expect(dialog.getByRole('alert')).toHaveText('An organization needs a name.');

  await name.fill('Quillfern Rentals');
  await page.keyboard.press('Enter');
  await expect(dialog).toBeHidden();
  await expect(list(page)).toBeHidden();
  await expect(organizationLink(page)).toContainText('Quillfern Rentals');
});

test('who leaves the active organization goes on in another one', async ({
  app,
  page,
  backend,
  problems,
}) => {
  await app.signIn('ana@acme.test');
  await openList(page);
  await list(page).getByRole('button', { name: 'מרפאות קשתון', exact: true }).click();
  await expect(list(page)).toBeHidden();
  await openList(page);

  await choose(page, 'מרפאות קשתון', 'Leave organization');
  const dialog = panel(page, 'Leave מרפאות קשתון?');
  problems.expect(/status of 503/);
  await backend.rule({ path: '/api/user_organization/*/', status: 503, times: 1 });
  await dialog.getByRole('button', { name: 'Leave' }).click();
  await expect(dialog.getByRole('alert')).toBeVisible();
  await dialog.getByRole('button', { name: 'Leave' }).click();
  await expect(dialog).toBeHidden();
  await expect(button(page, 'Settings of מרפאות קשתון')).toHaveCount(0);
  await page.keyboard.press('Escape');
  await expect(organizationLink(page)).toContainText('Quillfern Outdoor Supply');
});

test('an access code leads into its organization, a wrong one nowhere', async ({
  app,
  page,
  problems,
}) => {
  await app.signIn('noam@acme.test');
  await openList(page);
  await button(page, 'Join an organization').click();
  const code = page.getByPlaceholder('Access code');
  const join = button(page, 'Join');
  await expect(join).toBeDisabled();

  problems.expect(/status of 404/);
  await code.fill('QUILL8');
  await join.click();
  const refusal = page.getByRole('alert').filter({ hasText: 'This code doesn’t work' });
  await expect(refusal).toBeVisible();
  await code.fill('QUILL7');
  await expect(refusal).toHaveCount(0);
  await join.click();
  await expect(list(page)).toBeHidden();
  await expect(shown(page, 'Quillfern Outdoor Supply')).toBeVisible();

  // The form is gone, and the list knows the new organization.
  await openList(page);
  await expect(code).toBeHidden();
  await expect(button(page, 'Settings of Quillfern Outdoor Supply')).toBeVisible();
});

test('an invitation is copied whole or in part; a failed one can be asked for again', async ({
  app,
  page,
  backend,
  context,
  problems,
}) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  problems.expect(/status of 503/);
  await backend.rule({ path: '/api/organization_code/', status: 503, times: 1 });
  await app.signIn('ana@acme.test');
  await openSideMenu(page);
  await button(page, 'Invite collaborators').click();
  const invitation = panel(page, 'Invite collaborators');
  await invitation.getByRole('button', { name: 'Try again' }).click();

  const copied = () => page.evaluate(() => navigator.clipboard.readText());
  await invitation.getByRole('button', { name: 'Copy: QUILL7' }).click();
  await expect(page.getByText('Code copied').first()).toBeVisible();
  expect(await copied()).toBe('QUILL7');
  await invitation.getByRole('button', { name: 'Invite by link' }).click();
  await expect(page.getByText('Invitation copied')).toBeVisible();
  expect(await copied()).toMatch(/Ana Oldenfell .* Quillfern Outdoor Supply .*code=QUILL7/);
});
