import type { Locator, Page } from '@playwright/test';
import type { AppPage } from './harness/AppPage';
import { readClip } from './harness/readClip';
import { expect, test } from './test';

const clips = (page: Page) => page.locator('.tl-clip');
const clipOf = (page: Page, file: string) => page.locator(`.tl-clip[aria-label*="${file}"]`);
const ruler = (page: Page) => page.getByTestId('timeline-ruler');

/** As it is called for screen readers: "Video: clip.webm, from 0:00.0 to 0:03.0, layer 1". */
const places = async (page: Page) =>
  (await clips(page).evaluateAll(all => all.map(clip => clip.getAttribute('aria-label'))))
    .map(label => /from (.*), layer (\d)/.exec(label ?? ''))
    .map(found => `${found?.[2]}: ${found?.[1]}`)
    .sort();

async function openWithTwoClips(app: AppPage, page: Page) {
  await app.signIn('ana@acme.test', { action: 'createVesk' });
  await page.getByTestId('CreateVeskInfo-continue-btn').click();
  await page.getByTestId('createIntroButtons-video-btn').first().click();
  const clip = await readClip(page);
  await page.getByTestId('editor-files').setInputFiles([clip, { ...clip, name: 'second.webm' }]);
  await expect(clips(page)).toHaveCount(2);
  // Their files have gone up.
  await expect(page.getByTestId('editor-continue')).toHaveAccessibleName('Use in vesk');
}

/** Takes hold at a place of the clip, from 0 to 1, and lets go that many pixels further. */
async function drag(page: Page, clip: Locator, at: number, by: { x?: number; y?: number }) {
  const { x, y, width, height } = (await clip.boundingBox())!;
  const [fromX, fromY] = [x + Math.min(Math.max(width * at, 3), width - 3), y + height / 2];
  await page.mouse.move(fromX, fromY);
  await page.mouse.down();
  await page.mouse.move(fromX + (by.x ?? 0), fromY + (by.y ?? 0), { steps: 12 });
}

test.beforeEach(({ os, problems }) => {
  test.skip(os !== 'web', 'phones have an editor of their own');
  problems.expect(/no-longer-there/);
});

test('clips are dragged, trimmed and cut, and every step goes back', async ({ app, page }) => {
  await openWithTwoClips(app, page);
  const whole = await places(page);
  const first = clipOf(page, 'clip.webm');
  const second = clipOf(page, 'second.webm');
  const { width } = (await first.boundingBox())!;

  // Over the first half of the other clip it takes that one's place, which makes room.
  await drag(page, second, 0.5, { x: -width * 1.2 });
  await page.mouse.up();
  expect(await places(page)).toEqual(whole);
  await expect(second).toHaveAccessibleName(/from 0:00.0/);

  await drag(page, second, 0.5, { y: -46 });
  await page.mouse.up();
  await expect(second).toHaveAccessibleName(/layer 1$/);
  await expect(first).toHaveAccessibleName(/layer 2$/);

  const before = await places(page);
  await drag(page, second, 0.5, { x: 200, y: 40 });
  await page.keyboard.press('Escape');
  await page.mouse.up();
  expect(await places(page)).toEqual(before);

  await drag(page, second, 1, { x: -width / 2 });
  await page.mouse.up();
  const trimmed = (await second.boundingBox())!;
  expect(trimmed.width).toBeLessThan(width * 0.6);

  const { y } = (await ruler(page).boundingBox())!;
  await page.mouse.click(trimmed.x + trimmed.width / 2, y + 10);
  await page.keyboard.press('s');
  await expect(clips(page)).toHaveCount(3);

  for (let step = 0; step < 4; step++) await page.keyboard.press('Control+z');
  expect(await places(page)).toEqual(whole);
  await expect(second).not.toHaveAccessibleName(/from 0:00.0/);
});

test('marked clips go to another layer together, and Escape lets them stay', async ({
  app,
  page,
}) => {
  await openWithTwoClips(app, page);
  await page.getByTestId('panel-shapes').click();
  await page.getByTestId('shape-star').click();
  const shape = page.locator('.tl-clip[data-kind=shape]');
  const second = clipOf(page, 'second.webm');
  await expect(shape).toHaveAccessibleName(/layer 1$/);
  await second.click();
  await shape.click({ modifiers: ['Shift'] });
  const before = await places(page);

  await drag(page, second, 0.5, { y: -46 });
  await expect(second).toHaveAccessibleName(/layer 2$/);
  await page.keyboard.press('Escape');
  await page.mouse.up();
  expect(await places(page)).toEqual(before);

  await drag(page, second, 0.5, { x: 60, y: -46 });
  await page.mouse.up();
  await expect(shape).toHaveAccessibleName(/layer 1$/);
  await expect(shape).not.toHaveAccessibleName(/from 0:00.0/);
  await expect(second).toHaveAccessibleName(/layer 2$/);
  await expect(clipOf(page, 'clip.webm')).toHaveAccessibleName(/from 0:00.0 .* layer 3$/);
  await page.keyboard.press('Control+z');
  expect(await places(page)).toEqual(before);
});

test('the wheel zooms around the pointer, and the whole video is a key away', async ({
  app,
  page,
}) => {
  await openWithTwoClips(app, page);
  const second = clipOf(page, 'second.webm');
  const before = (await second.boundingBox())!;
  await page.mouse.move(before.x + 2, before.y + 20);
  await page.keyboard.down('Control');
  for (let turn = 0; turn < 6; turn++) await page.mouse.wheel(0, -60);
  await page.keyboard.up('Control');
  await expect
    .poll(async () => (await second.boundingBox())!.width)
    .toBeGreaterThan(before.width * 1.5);
  expect(Math.abs((await second.boundingBox())!.x - before.x)).toBeLessThan(12);
  await page.keyboard.press('Shift+z');
  await expect.poll(async () => (await second.boundingBox())!.width).toBeCloseTo(before.width, 0);
});

test('the space bar plays wherever nothing is written', async ({ app, page }) => {
  await openWithTwoClips(app, page);
  const expectPlaying = async (state: string) => {
    await page.keyboard.press('Space');
    await expect(page.getByRole('button', { name: 'Pause' }), state).toBeVisible();
    await page.keyboard.press('Space');
    await expect(page.getByRole('button', { name: 'Play', exact: true }), state).toBeVisible();
  };
  await expectPlaying('files were added');

  await page.getByTestId('panel-text').click();
  await page.getByTestId('text-title').click();
  const field = page.getByRole('textbox', { name: 'Text' });
  await expect(field).toBeFocused();
  await page.keyboard.type('A day at the lake');
  await page.keyboard.press('Escape');
  await expect(field).toBeHidden();
  await expectPlaying('a text was written');

  const text = page.locator('.tl-clip[data-kind=text]');
  await text.click();
  await page.getByRole('combobox', { name: 'Font' }).click();
  await page.getByRole('option', { name: 'Arimo' }).click();
  await expectPlaying('a font was chosen');

  await page.getByRole('textbox', { name: 'Font size' }).click();
  await page.keyboard.press('Escape');
  await expectPlaying('a number was left');

  await page.getByRole('button', { name: 'Keyboard shortcuts' }).click();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expectPlaying('the list of keys was closed');

  await text.focus();
  await page.keyboard.press('Enter');
  await expect(field).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(text).toBeFocused();
  await page.keyboard.press('Delete');
  await expect(clipOf(page, 'clip.webm')).toBeFocused();
  await expectPlaying('a clip was deleted');

  await page.getByTestId('panel-media').click();
  const dialog = page.waitForEvent('filechooser');
  await page.getByTestId('add-files').press('Enter');
  await (await dialog).setFiles({ ...(await readClip(page)), name: 'third.webm' });
  await expect(clipOf(page, 'third.webm')).toBeVisible();
  await expectPlaying('files were added by keys');
});
