import type { Locator, Page } from '@playwright/test';
import { expect, test } from './test';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const bubble = (page: Page, text: string) => page.getByRole('alert').filter({ hasText: text });

test('a hint closes by a tap beside it, by Escape, or only by its close mark', async ({
  app,
  page,
}) => {
  await app.open({ gallery: 'tooltip' });
  const below = bubble(page, 'Code copied');
  await button(page, 'Below').click();
  await expect(below).toBeVisible();
  await page.mouse.click(5, 5);
  await expect(below).toHaveCount(0);
  await button(page, 'Below').click();
  await page.keyboard.press('Escape');
  await expect(below).toHaveCount(0);

  const kept = bubble(page, 'Open from the start');
  await button(page, 'Above').click();
  await page.mouse.click(5, 5);
  await expect(kept).toBeVisible();
  await kept.getByRole('button', { name: 'Close' }).click();
  await expect(kept).toHaveCount(0);
});

test('a hint follows its anchor', async ({ app, page }) => {
  await page.setViewportSize({ width: 390, height: 400 });
  await app.open({ gallery: 'tooltip' });
  const hint = bubble(page, 'Open from the start');
  const top = async (element: Locator) => (await element.boundingBox())!.y;
  const anchor = button(page, 'Start');
  await anchor.scrollIntoViewIfNeeded();
  const before = await top(anchor);
  const distance = async () => (await top(anchor)) - (await top(hint));
  // Its height and that of its arrow.
  await expect.poll(distance).toBe(48);
  await anchor.hover();
  await page.mouse.wheel(0, -60);
  await expect.poll(() => top(anchor)).not.toBe(before);
  await expect.poll(distance).toBe(48);
});

test('a text is copied, and the notice of it read out', async ({ app, page, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await app.open({ gallery: 'icon button' });
  const region = page.locator('[aria-live=polite]').and(page.getByTestId('toasts'));
  await expect(region).toHaveText('');
  await button(page, 'Copy the code').click();
  await expect(region).toHaveText('Code copied');
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('VESKS-2041');
});
