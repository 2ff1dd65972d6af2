import { expect, type Locator, type Page } from '@playwright/test';

const yOf = async (row: Locator) => (await row.boundingBox())!.y;

/** Drags a row by its grip over another one above it, and lets go once that one has made room. */
export async function dragOver(page: Page, grip: Locator, other: Locator) {
  await grip.hover();
  const { x, width } = (await grip.boundingBox())!;
  const place = await yOf(other);
  const widthNow = async () => (await grip.boundingBox())!.width;
  // A long press picks a row up, which grows a little then. A list that has just changed takes none yet.
  await expect(async () => {
    await page.mouse.up();
    await page.mouse.down();
    await expect.poll(widthNow, { timeout: 2000 }).toBeGreaterThan(width);
  }).toPass();
  await page.mouse.move(x + width / 2, place, { steps: 12 });
  await expect.poll(() => yOf(other)).toBeGreaterThan(place + 1);
  await page.mouse.up();
}
