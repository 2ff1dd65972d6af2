import type { Locator } from '@playwright/test';
import { expect, test } from './test';

// A card of the demo has lost its cover.
test.beforeEach(({ problems }) => problems.expect(/no-longer-there/));

/** Nothing lies over its middle. */
const isFree = (control: Locator) =>
  control.evaluate(element => {
    const { x, y, width, height } = element.getBoundingClientRect();
    return element.contains(document.elementFromPoint(x + width / 2, y + height / 2));
  });

for (const [name, width, height] of [
  ['at 400 %', 320, 256],
  ['on a low laptop', 1366, 620],
] as const) {
  test(`${name} the keyboard reaches all ways to a story in sight`, async ({ app, page }) => {
    await page.setViewportSize({ width, height });
    await app.signIn('ana@acme.test', { action: 'createVesk' });
    await page.getByRole('button', { name: 'Let’s start' }).press('Enter');
    await expect(page.getByRole('heading', { name: 'What’s your story?' })).toBeInViewport();
    const skip = page.getByRole('button', { name: 'Skip for now' });
    await skip.focus();
    await expect.poll(() => isFree(skip)).toBe(true);
  });
}

test('forced colours leave switches to be seen', async ({ app, page }) => {
  await page.emulateMedia({ forcedColors: 'active' });
  await app.signIn('ana@acme.test');
  await page.getByRole('button', { name: 'Fitting a rucksack in five steps' }).click();
  await page.getByRole('button', { name: 'Edit', exact: true }).click();
  await page.getByRole('button', { name: 'More options' }).click();
  const track = page.getByRole('switch', { name: 'Learners can comment' }).locator('div').first();
  await expect(track).toHaveCSS('background-color', 'rgb(18, 83, 250)');
});

// As all journeys do.
test('who wants less motion sees panels at their place at once', async ({ app, page }) => {
  await page.setViewportSize({ width: 390, height: 844 });
  await app.signIn('ana@acme.test');
  await page.getByRole('button', { name: 'Menu' }).click();
  const isSliding = () =>
    document.getAnimations().some(animation => animation instanceof CSSTransition);
  expect(await page.evaluate(isSliding)).toBe(false);
});
