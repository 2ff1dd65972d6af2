import type { Page } from '@playwright/test';
import { expect, test } from './test';

const openVesk = (page: Page, name: string) =>
  page.getByTestId('feed-list').getByRole('button', { name }).click();
const screen = (page: Page) => page.getByTestId('vesk-screen');

test.beforeEach(async ({ app, problems }) => {
  // The cover of one vesk.
  problems.expect(/no-longer-there/);
  await app.signIn('ana@acme.test');
});

test('a card opens the screen of its vesk, with what its learners did', async ({ page }) => {
  await openVesk(page, 'Lifting canoes safely');
  await expect(screen(page)).toContainText('Created by Ana Oldenfell');
  await expect(page.getByTestId('stats-views')).toContainText('54');
  await expect(page.getByTestId('stats-answers')).toContainText('45');
  await expect(page.getByTestId('stats-comments')).toContainText('11');

  await page.getByTestId('vesk-preview-line').click();
  const learners = page.frameLocator('iframe').first();
  await expect(learners.getByText('Lifting canoes safely')).toBeVisible();
  await page.getByRole('button', { name: 'Close' }).click();
  await expect(page.getByTestId('stats-views')).toBeVisible();

  await screen(page).getByRole('button', { name: 'Home' }).click();
  await openVesk(page, 'Fitting a rucksack in five steps');
  await expect(screen(page)).toContainText('Fitting a rucksack in five steps');
  await expect(page.getByTestId('stats-views')).toContainText('35');
});

test('a member who has learned finds it in the totals', async ({ app, page }) => {
  await app.signIn('ben@acme.test');
  await openVesk(page, 'Reading a weather map');
  await expect(page.getByTestId('stats-answers')).toContainText('18');
  await page.getByTestId('vesk-preview-line').click();
  const vesk = page.frameLocator('iframe').first();
  await vesk.getByRole('button', { name: 'Continue' }).click();
  await vesk.getByRole('radio', { name: 'strong wind' }).check();
  await vesk.getByRole('button', { name: 'Check' }).click();
  await expect(vesk.getByText('That’s right!')).toBeVisible();
  await page.getByRole('button', { name: 'Close' }).click();
  await expect(page.getByTestId('stats-views')).toContainText('22');
  await expect(page.getByTestId('stats-answers')).toContainText('19');
});

test('totals that fail say so and come on a second try', async ({ backend, page, problems }) => {
  test.slow();
  problems.expect(/status of 500/, /withRetry/);
  await backend.rule({ path: '/api/analytics/*/aggregated/views/', times: 5, status: 500 });
  await openVesk(page, 'Lifting canoes safely');
  const error = page.getByTestId('stats-error');
  await expect(error).toBeVisible();
  await error.getByRole('button', { name: 'Refresh' }).click();
  await expect(page.getByTestId('stats-views')).toContainText('54');
});

test('settings of the vesk are changed from its screen', async ({ backend, page }) => {
  await openVesk(page, 'Lifting canoes safely');
  await screen(page).getByRole('button', { name: 'More options' }).click();
  await page.getByTestId('setting-allowDiscussion').click();
  await page.getByRole('button', { name: 'Done' }).click();
  // Without a discussion there is nothing to count.
  await expect(page.getByTestId('stats-comments')).toHaveCount(0);
  await expect
    .poll(async () => (await backend.requests('PATCH', '/api/vesks/304/')).map(({ body }) => body))
    .toEqual([{ discussion_enabled: false }]);
});
