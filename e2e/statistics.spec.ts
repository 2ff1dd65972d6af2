import type { Page } from '@playwright/test';
import { expect, test } from './test';

/** The statistics of a vesk with many learners; a hint stands before them. */
async function openStatistics(page: Page, line: string) {
  const card = { name: 'Lifting canoes safely' };
  await page.getByTestId('feed-list').getByRole('button', card).click();
  await page.getByTestId(line).click();
  const hint = page.getByText('Choose here whose numbers you see');
  await expect(hint).toBeVisible();
  // On a busy machine it is in sight before it listens.
  await expect(async () => {
    await page.keyboard.press('Escape');
    await expect(hint).toHaveCount(0, { timeout: 1000 });
  }).toPass();
}
const tab = (page: Page, name: string) => page.getByTestId(`stats-tab-${name}`);
const list = (page: Page, name: string) => page.getByTestId(`stats-list-${name}`);
const value = (page: Page, name: string, text: string) =>
  list(page, name).getByTestId('stats-value').filter({ hasText: text });
const people = (page: Page, name: string) => list(page, name).getByTestId('stats-user');
const shown = (page: Page, id: string) => page.getByTestId(id).locator('visible=true').first();

test.beforeEach(async ({ app, os, page, problems }) => {
  // The explanation was watched on an earlier day.
  const key = `${os === 'web' ? '' : 'phone:'}mobileStatsIntroVideoWatched`;
  await page.addInitScript(watched => {
    if (window === window.top) localStorage.setItem(watched, 'true');
  }, key);
  // The cover of one vesk.
  problems.expect(/no-longer-there/);
  await app.signIn('ana@acme.test');
});

test('numbers by attribute, and the people behind them', async ({ page }) => {
  await openStatistics(page, 'stats-overview');
  await expect(value(page, 'overview', 'Shop floor')).toHaveText('Shop floor80%60%0%');
  await expect(page.getByTestId('stats-guests')).toContainText('Guests');

  // One attribute on its own, with all its values.
  await page.getByRole('button', { name: 'View all' }).first().click();
  await expect(value(page, 'overview', 'Harbour Street')).toHaveCount(0);
  // Back closes it alone.
  await expect(page.getByRole('button', { name: 'Department', expanded: true })).toBeVisible();
  await page.goBack();
  await expect(value(page, 'overview', 'Harbour Street')).toBeVisible();

  await shown(page, 'stats-users').press('Enter');
  await expect(people(page, 'overview').first()).toBeVisible();
  await expect(shown(page, 'stats-users')).toBeFocused();
  // The choice holds for all tabs.
  await tab(page, 'views').click();
  await expect(people(page, 'views').first()).toBeVisible();
  await shown(page, 'people-filter').click();
  await page.getByRole('button', { name: 'Did not take part' }).click();
  await expect(people(page, 'views').first()).toContainText('---');
});

test('on paper the numbers are whole, and alone', async ({ page }) => {
  await openStatistics(page, 'stats-overview');
  await expect(value(page, 'overview', 'Shop floor')).toBeVisible();
  await page.emulateMedia({ media: 'print' });
  await page.evaluate(() => dispatchEvent(new Event('beforeprint')));
  await expect(page.getByRole('button', { name: 'Shift' })).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Statistics' })).toBeVisible();
  await expect(tab(page, 'views')).toBeHidden();
  const isLonger = () => document.documentElement.scrollHeight > innerHeight;
  expect(await page.evaluate(isLonger)).toBe(true);
});

test('a chosen answer, value or way of counting narrows the numbers', async ({ page }) => {
  await openStatistics(page, 'stats-answers');
  const bars = page.getByTestId('answer-bar');
  await expect(bars).toHaveCount(4);
  await bars.filter({ hasText: 'Bent knees' }).click();
  await expect(bars).toHaveCount(1);
  await shown(page, 'stats-users').click();
  await expect(people(page, 'answers').first()).toContainText('B');
  await bars.click();
  await expect(bars).toHaveCount(4);
  await bars.filter({ hasText: 'Bent knees' }).click();
  await expect(bars).toHaveCount(1);
  await page.goBack();
  await expect(bars).toHaveCount(4);
  await shown(page, 'stats-attributes').click();

  await page.getByTestId('attribute-chip').filter({ hasText: 'Department' }).click();
  await page.getByRole('checkbox', { name: 'Repairs' }).click();
  await page.getByRole('button', { name: 'Done' }).click();
  await tab(page, 'views').click();
  await expect(value(page, 'views', 'Repairs')).toHaveText('Repairs80%');
  await expect(value(page, 'views', 'Shop floor')).toHaveCount(0);

  await page.getByTestId('stats-filter').click();
  await page.getByRole('radio', { name: 'Numbers' }).click();
  await page.getByRole('button', { name: 'Apply' }).click();
  await expect(value(page, 'views', 'Repairs')).toHaveText('Repairs4/5');
  await page.getByTestId('clear-filters').click();
  await expect(value(page, 'views', 'Shop floor')).toHaveText('Shop floor4/5');
});

test('the way back from the search of values keeps what is ticked', async ({ page }) => {
  await openStatistics(page, 'stats-overview');
  await page.getByTestId('attribute-chip').filter({ hasText: 'Department' }).click();
  const tick = (name: string) => page.getByRole('checkbox', { name });
  await tick('Repairs').click();
  await page.getByTestId('search-values').click();
  await page.keyboard.type('boat');
  await tick('Boat dock').click();
  await page.keyboard.press('Escape');
  await expect(page.getByTestId('search-values')).toBeVisible();
  await expect(tick('Repairs')).toBeChecked();
  await page.getByRole('button', { name: 'Done' }).click();
  await expect(page.getByTestId('attribute-chip').first()).toHaveText('Department2');
});

test('in a low window a filter’s button covers none of its values', async ({ page }) => {
  await openStatistics(page, 'stats-overview');
  await page.setViewportSize({ width: 320, height: 256 });
  await page.getByTestId('attribute-chip').filter({ hasText: 'Department' }).click();
  const value = page.getByRole('checkbox', { name: 'Repairs' });
  const done = page.getByRole('button', { name: 'Done' });
  await value.scrollIntoViewIfNeeded();
  await expect(async () => {
    const { y, height } = (await value.boundingBox())!;
    expect(y + height).toBeLessThanOrEqual((await done.boundingBox())!.y);
  }).toPass({ timeout: 10_000 });
});

test('a late answer of the old filter does not land in the new one', async ({ backend, page }) => {
  await openStatistics(page, 'stats-overview');
  const path = '/api/analytics/*/overview/vesk/';
  const letGo = await backend.hold({ path, query: { engaged: 'all' } });
  await shown(page, 'stats-users').click();
  await expect(page.getByTestId('users-skeleton')).toBeVisible();
  await shown(page, 'people-filter').click();
  await page.getByRole('button', { name: 'Did not take part' }).click();
  await expect(people(page, 'overview').first()).toContainText('---');
  await letGo();
  await page.waitForTimeout(500);
  await expect(people(page, 'overview').first()).toContainText('---');
});

test('people who could not be loaded come on a second try', async ({ backend, page, problems }) => {
  test.slow();
  problems.expect(/status of 500/, /withRetry/);
  await openStatistics(page, 'stats-comments');
  await backend.rule({ path: '/api/analytics/*/comments/vesk/', times: 5, status: 500 });
  await shown(page, 'stats-users').click();
  const again = list(page, 'comments').getByRole('button', { name: 'Try again' });
  await again.click();
  await expect(people(page, 'comments').first()).toBeVisible();
});

test('numbers that could not be loaded are told once, and come together', async ({
  backend,
  page,
  problems,
}) => {
  test.slow();
  problems.expect(/status of 500/, /withRetry/);
  await openStatistics(page, 'stats-overview');
  await backend.rule({ path: '/api/analytics/**', status: 500 });
  await page.getByTestId('stats-filter').click();
  await page.getByRole('radio', { name: 'Numbers' }).click();
  await page.getByRole('button', { name: 'Apply' }).click();
  const again = list(page, 'overview').getByRole('button', { name: 'Try again' });
  await expect(again).toHaveCount(1);
  await backend.dropRules();
  await again.click();
  await expect(value(page, 'overview', 'Shop floor')).toBeVisible();
  await expect(page.getByTestId('stats-guests')).toBeVisible();
  await expect(page.getByTestId('stats-summary')).toBeVisible();
});

test('a comment is written in the discussion and counted', async ({ backend, page }) => {
  await openStatistics(page, 'stats-comments');
  await page.getByTestId('open-discussion').click();
  const discussion = page.frameLocator('iframe');
  await discussion.getByRole('textbox').fill('Mind <b>the</b> step');
  const send = discussion.getByRole('button', { name: 'Send' });
  await expect(send).toBeEnabled();
  // A mouse would miss it: the page is still rising.
  await send.press('Enter');
  await expect(discussion.getByText('Mind <b>the</b> step')).toBeVisible();
  await page.getByRole('button', { name: 'Close' }).click();
  await expect(page.getByTestId('open-discussion')).toBeVisible();
  expect(await backend.requests('POST', '/learner/comments')).toHaveLength(1);
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(page.getByTestId('stats-comments')).toContainText('12');
});

test('a comment that was only begun is there again', async ({ page }) => {
  await openStatistics(page, 'stats-comments');
  await page.getByTestId('open-discussion').click();
  // By itself: private windows, such as this one, keep nothing for pages in other pages.
  await page.goto((await page.locator('iframe').getAttribute('src'))!);
  const field = page.getByRole('textbox');
  await field.fill('Mind the');
  await expect(page.getByRole('button', { name: 'Send' })).toBeEnabled();
  await page.goto(page.url());
  await expect(field).toHaveValue('Mind the');
});
