import type { Page } from '@playwright/test';
import { expect, test } from './test';

const FIRST_WEEK = 301;

const panel = (page: Page) => page.getByRole('dialog', { name: 'First week at Quillfern' });
const mode = (page: Page, name: RegExp) => page.getByRole('radio', { name });
const copyButton = (page: Page, os: string) =>
  panel(page).getByRole('button', { name: os === 'web' ? 'Copy link' : 'Share', exact: true });

/** From its card to the ways to share it, with all share modes in view. */
async function openSharing(page: Page) {
  await page.getByTestId('select-playlist-item').filter({ hasText: 'First week' }).click();
  await page.getByTestId('share-button').click();
  await panel(page).getByRole('button', { name: 'Change' }).click();
}

test.beforeEach(({ context }) => context.grantPermissions(['clipboard-read', 'clipboard-write']));

test('the link of a playlist is shared, and counts who follows it', async ({
  app,
  backend,
  browser,
  os,
  page,
}) => {
  await app.signIn('ana@acme.test');
  await openSharing(page);
  await mode(page, /^Anyone with the link/).click();
  await expect
    .poll(async () => (await backend.state()).playlists[FIRST_WEEK].sharing_mode)
    .toBe('anyone');
  await copyButton(page, os).click();
  await expect(page.getByText('Link to the playlist copied')).toBeVisible();
  await expect(panel(page)).toHaveCount(0);
  const copied = await page.evaluate(() => navigator.clipboard.readText());
  const link = copied.split('\n').at(-1)!;
  expect(link).toMatch(/\/playlists\/301\?timestamp=\d+$/);
  // Phones hand on the name, too.
  if (os !== 'web') expect(copied).toMatch(/^First week at Quillfern\n/);

  const before = (await backend.state()).playlists[FIRST_WEEK];
  const learner = await (await browser.newContext()).newPage();
  await learner.goto(link);
  await learner.getByRole('button', { name: 'Start' }).click();
  await expect(learner.getByRole('heading', { name: 'Welcome to Quillfern' })).toBeVisible();
  await expect
    .poll(async () => (await backend.state()).playlists[FIRST_WEEK].watched)
    .toBe(Number(before.watched) + 1);
  await learner.context().close();
});

test('a closed link can not be shared, and opens nothing', async ({ app, backend, os, page }) => {
  await app.signIn('ana@acme.test');
  await openSharing(page);
  await mode(page, /^No one/).click();
  await expect(copyButton(page, os)).toBeDisabled();
  await expect
    .poll(async () => (await backend.state()).playlists[FIRST_WEEK].sharing_mode)
    .toBe('no_one');
  const answer = await page.request.get(`/playlists/${FIRST_WEEK}`);
  expect(answer.status()).toBe(403);
  expect(await answer.text()).toContain('This link is closed');
});

test('a change that the server refuses is taken back', async ({
  app,
  backend,
  os,
  page,
  problems,
}) => {
  await app.signIn('ana@acme.test');
  await openSharing(page);
  const before = mode(page, /^Anyone who signs in/);
  await expect(before).toBeChecked();
  problems.expect(/status of 500/);
  const letGo = await backend.hold({ method: 'PATCH', path: '/api/playlists/*/', status: 500 });
  await mode(page, /^No one/).click();
  await expect(mode(page, /^No one/)).toBeChecked();
  await letGo();
  await expect(before).toBeChecked();
  await expect(
    page
      .getByRole('alert')
      .or(page.getByText(/connection/i))
      .first(),
  ).toBeVisible();
  await expect(copyButton(page, os)).toBeEnabled();
});

test('the access code is asked for, explained and copied', async ({ app, backend, page }) => {
  await app.signIn('ana@acme.test');
  await openSharing(page);
  await panel(page).getByRole('button', { name: 'Advanced' }).click();
  await page.getByRole('button', { name: 'What is the access code?' }).click();
  await expect(page.getByText('join your organization and can watch')).toBeVisible();
  await page.getByRole('button', { name: 'Close' }).click();
  // The panel is back as it was.
  const checkbox = panel(page).getByRole('checkbox', { name: 'Require an access code' });
  await checkbox.click();
  await expect(checkbox).toBeChecked();
  await page.getByTestId('access-code').click();
  await expect(page.getByRole('button', { name: 'Access code copied' })).toBeVisible();
  const { codes } = await backend.state();
  const code = await page.evaluate(() => navigator.clipboard.readText());
  expect(codes).toHaveProperty(code);
});

test('Teams colleagues get it, and are marked the next time', async ({
  app,
  backend,
  os,
  page,
  problems,
}) => {
  problems.expect(/status of 500/);
  await app.signIn('ana@acme.test');
  await openSharing(page);
  const open = () => page.getByRole('button', { name: 'Share with Teams' }).click();
  const teams = page.getByRole('dialog', { name: 'Share with Teams' });
  await open();
  await expect(teams.getByRole('button', { name: 'Share' })).toBeDisabled();
  await teams.getByRole('textbox', { name: 'Search' }).fill('ben');
  await teams.getByRole('checkbox', { name: /^Ben/ }).click();
  await teams.getByRole('textbox', { name: 'Search' }).fill('nobody');
  // Refused, it keeps whom one has chosen.
  const refused = { method: 'POST', path: '/api/distribution/share/', status: 500, times: 1 };
  await backend.rule(refused);
  await teams.getByRole('button', { name: 'Share' }).click();
  await page.getByRole('button', { name: 'OK' }).click();
  await teams.getByRole('button', { name: 'Share' }).click();
  await expect(page.getByText('Shared', { exact: true }).first()).toBeVisible();
  const [, { body }] = await backend.requests('POST', '/api/distribution/share/');
  expect(body).toEqual({ playlist: FIRST_WEEK, users: [102], integration: 'teams' });
  if (os !== 'web') {
    await page.getByRole('button', { name: 'OK' }).click();
    await page.getByRole('button', { name: 'Not now' }).click();
  }

  await page.getByTestId('share-button').click();
  await open();
  await expect(teams.getByRole('checkbox', { name: /^Ben.*Shared with before/ })).toBeVisible();
});
