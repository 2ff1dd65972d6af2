import type { Page } from '@playwright/test';
import { storedIntro } from './harness/storedIntro';
import { expect, test } from './test';

test.skip(({ os }) => os === 'web', 'phones only');

/** Moves a thumb of the range to the side. */
async function drag(page: Page, name: string, dx: number) {
  const box = (await page.getByRole('slider', { name }).boundingBox())!;
  const [x, y] = [box.x + box.width / 2, box.y + box.height / 2];
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x + dx, y, { steps: 4 });
  await page.mouse.up();
}

const lengthOf = (page: Page, address: string) =>
  page.evaluate(async source => {
    const video = document.createElement('video');
    video.src = source;
    await new Promise(resolve => video.addEventListener('loadedmetadata', resolve));
    // Recorded files tell their length when their end has been looked for.
    if (video.duration === Infinity) {
      video.currentTime = 1e9;
      await new Promise(resolve => video.addEventListener('durationchange', resolve));
    }
    return video.duration;
  }, address);

test('a recorded video is cut, and only the chosen part goes up', async ({
  app,
  backend,
  page,
}) => {
  await app.signIn('ana@acme.test', { action: 'createVesk' });
  await page.getByRole('button', { name: 'Let’s start' }).click();
  await page.getByTestId('createIntroButtons-video-btn').click();
  await page.getByRole('button', { name: 'Record', exact: true }).click();
  // Without a graphics card the first picture takes a while to be written.
  await expect(page.getByText('00:04', { exact: true })).toBeVisible();
  // Whoever turns back has the recording, not nothing.
  await page.getByRole('button', { name: 'Close' }).click();
  const part = page.getByText(/^00:00 – 00:\d\d$/);
  const endOf = async () => Number((await part.textContent())?.slice(-2));
  const whole = await endOf();
  await drag(page, 'End', -150);
  await expect.poll(endOf).toBeLessThan(whole);
  const chosen = await endOf();
  await page.getByRole('button', { name: 'Done' }).click();

  const stored = () => storedIntro(backend);
  await expect.poll(stored).toMatch(/\.webm$/);
  const seconds = await lengthOf(page, await stored());
  expect(Math.abs(seconds - chosen)).toBeLessThan(1.3);
});

test('what was recorded until the app ended is among the drafts', async ({ app, page }) => {
  await app.signIn('ana@acme.test', { action: 'createVesk' });
  await page.getByRole('button', { name: 'Let’s start' }).click();
  await page.getByTestId('createIntroButtons-video-btn').click();
  await page.getByRole('button', { name: 'Record', exact: true }).click();
  await expect(page.getByText('00:04', { exact: true })).toBeVisible();

  await page.reload();
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByTestId('clip-editor-draft').click();
  await expect(page.getByRole('button', { name: 'Done' })).toBeEnabled();
});

test('a photo is turned and cropped before it is used', async ({ app, backend, page }) => {
  await app.signIn('ana@acme.test');
  await page.getByRole('button', { name: 'Add cover' }).first().click();
  await page.getByRole('dialog').getByRole('button', { name: 'Camera' }).click();
  await page.getByTestId('photo-camera-take').click();
  const frame = page.getByTestId('crop-frame');
  const before = (await frame.boundingBox())!;
  expect(before.height).toBeGreaterThan(before.width);
  await page.getByRole('button', { name: 'Rotate', exact: true }).click();
  // The arrow keys do what the corners do.
  await frame.focus();
  for (let step = 0; step < 10; step++) await page.keyboard.press('Shift+ArrowLeft');
  await page.getByRole('button', { name: 'Done' }).click();

  await page.getByTestId('choose-cover-button').click();
  const cover = async () => String((await backend.state()).vesks[329].cover_url ?? '');
  await expect.poll(cover).toContain('/files/');
  const [width, height] = await page.evaluate(
    async source => {
      const picture = new Image();
      picture.src = source;
      await picture.decode();
      return [picture.naturalWidth, picture.naturalHeight];
    },
    await cover(),
  );
  // The camera's picture is 9 to 16; a fifth of its turned width is gone.
  expect(width / height).toBeCloseTo((16 / 9) * 0.8, 1);
});
