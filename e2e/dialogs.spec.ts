import type { Page } from '@playwright/test';
import { expect, test } from './test';

const dialog = (page: Page, name?: string) => page.getByRole('dialog', { name });
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const isOpen = (page: Page) => expect(page.getByTestId('modal-visible')).toBeVisible();
const ends = (page: Page) => page.getByTestId('modal-ends');

test.beforeEach(async ({ app }) => app.open({ gallery: 'modal' }));

test('the keyboard stays inside, Escape leaves, and the focus goes back', async ({ page }) => {
  await button(page, 'Sheet').focus();
  await page.keyboard.press('Enter');
  await isOpen(page);
  await expect(dialog(page, 'Sheet')).toBeFocused();
  for (let press = 0; press < 8; press++) {
    await page.keyboard.press('Tab');
    const isBehind = () => !!document.activeElement?.closest('[inert]');
    expect(await page.evaluate(isBehind)).toBe(false);
  }
  await page.getByPlaceholder('What you type stays').focus();
  await page.keyboard.press('Escape');
  await expect(dialog(page)).toHaveCount(0);
  await expect(button(page, 'Sheet')).toBeFocused();
});

test('one pushed aside comes back with what was typed', async ({ page }) => {
  const field = page.getByPlaceholder('What you type stays');
  await button(page, 'Sheet').click();
  await isOpen(page);
  await field.pressSequentially('ad');
  await field.press('ArrowLeft');
  await field.pressSequentially('bc');
  await expect(field).toHaveValue('abcd');

  await button(page, 'Open a card').click();
  await expect(dialog(page, 'Card')).toBeVisible();
  await expect(dialog(page)).toHaveCount(1);
  await expect(ends(page)).toHaveText('Gone: sheet');
  // It takes no press while it still comes.
  await isOpen(page);
  await page.getByTestId('modal-backdrop').click({ position: { x: 5, y: 5 } });
  await expect(field).toHaveValue('abcd');
  await expect(ends(page)).toHaveText('Gone: sheet, card');
});

test('a lost connection disturbs nobody in a dialog, and is told after it', async ({
  page,
  context,
}) => {
  const field = page.getByPlaceholder('What you type stays');
  await button(page, 'Sheet').click();
  await field.pressSequentially('half a sen');
  await context.setOffline(true);
  await page.waitForTimeout(600);
  await page.keyboard.type('tence');
  await expect(field).toHaveValue('half a sentence');
  await page.keyboard.press('Escape');
  await expect(page.getByRole('alert')).toBeVisible();
  await context.setOffline(false);
  await expect(page.getByRole('alert')).toHaveCount(0);
});

test('a double tap on the opening button leaves it open, a swipe closes it', async ({ page }) => {
  await button(page, 'Sheet').dblclick();
  await isOpen(page);

  await page.getByText('Swipe me down').hover();
  const bar = await page.getByText('Swipe me down').boundingBox();
  const drag = async (distance: number) => {
    await page.mouse.move(bar!.x, bar!.y);
    await page.mouse.down();
    await page.mouse.move(bar!.x, bar!.y + distance, { steps: 12 });
    await page.waitForTimeout(200);
    await page.mouse.up();
  };
  await drag(60);
  await page.waitForTimeout(300);
  await isOpen(page);
  await drag(160);
  await expect(dialog(page)).toHaveCount(0);
  await expect(ends(page)).toHaveText('Gone: sheet');
});

test('one left while it is still on its way says so once', async ({ page }) => {
  await button(page, 'Side panel').click();
  await page.keyboard.press('Escape');
  await expect(ends(page)).toHaveText('Gone: panel');
  await expect(dialog(page)).toHaveCount(0);
});
