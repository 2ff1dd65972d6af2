import { expect, test } from './test';

test('a press changes the height, the end of a drag chooses it', async ({ app, page }) => {
  await app.open({ gallery: 'bottom sheet' });
  const header = page.getByRole('button', { name: 'How to get the link' });
  const isOpen = (open: boolean) => expect(header).toHaveAttribute('aria-expanded', `${open}`);
  const drag = async (distance: number) => {
    // Once the sheet has come to rest.
    await header.hover();
    const box = (await header.boundingBox())!;
    const [x, y] = [box.x + 60, box.y + box.height / 2];
    await page.mouse.move(x, y);
    await page.mouse.down();
    await page.mouse.move(x, y + distance / 2, { steps: 3 });
    await page.mouse.move(x, y + distance, { steps: 3 });
    await page.mouse.up();
  };
  await isOpen(true);
  await header.click();
  await isOpen(false);

  // The mouse ends on the header, which a browser takes for a click.
  await drag(-30);
  await isOpen(true);
  await drag(30);
  await isOpen(false);

  await header.focus();
  await page.keyboard.press('Enter');
  await isOpen(true);
});
