import type { Page } from '@playwright/test';
import type { AppPage } from './harness/AppPage';
import { expect, test } from './test';

test.beforeEach(({ os, problems }) => {
  test.skip(os !== 'web', 'the editor is part of the web app');
  // A card of the demo has lost its cover.
  problems.expect(/no-longer-there/);
});

async function openDraft(app: AppPage, page: Page) {
  await app.signIn('ana@acme.test', { action: 'createVesk' });
  await page.getByTestId('CreateVeskInfo-continue-btn').click();
  await page.getByText('Video drafts').click();
  await page.getByTestId('draft-card').first().getByRole('button').first().click();
  await expect(page.getByTestId('editor-frame')).toBeVisible();
}

interface Item {
  id: string;
  type: string;
  start: number;
  end: number;
  cloudAssetId?: string;
  width?: number;
  height?: number;
}

/** The newest item of the film, and whether the film plays. */
const newestItem = (page: Page) =>
  page.evaluate(() => {
    const { getStore } = window as unknown as {
      getStore(): {
        getState(): {
          videoEditor: {
            isPlaying: boolean;
            video: { data: { config: { itemsMap: Record<string, Item> } } };
          };
        };
      };
    };
    const { isPlaying, video } = getStore().getState().videoEditor;
    return { isPlaying, ...Object.values(video.data.config.itemsMap).at(-1)! };
  });

for (const [kind, panel] of [
  ['audio', 'sound'],
  ['video', 'record'],
] as const) {
  test(`a recorded ${kind} stands where the film was while it was made`, async ({ app, page }) => {
    await openDraft(app, page);
    await page.getByTestId(`panel-${panel}`).click();
    if (kind === 'video') await page.getByTestId('open-camera').click();
    const button = page.getByTestId(`record-${kind}`);
    await button.click();
    // After a countdown the film plays along.
    const isRecorded = async () => {
      const { isPlaying, type, end } = await newestItem(page);
      return isPlaying && type === kind && end > 2;
    };
    await expect.poll(isRecorded).toBe(true);
    await button.click();
    await expect.poll(async () => (await newestItem(page)).cloudAssetId).toBeTruthy();
    const { isPlaying, start, end } = await newestItem(page);
    expect(isPlaying).toBe(false);
    expect(start).toBe(0);
    expect(end).toBeGreaterThan(1);
  });
}

test('a recording stops without a connection, and the next one is a whole picture', async ({
  app,
  page,
  context,
  problems,
}) => {
  problems.expect(/ERR_INTERNET_DISCONNECTED/);
  await app.signIn('ana@acme.test', { action: 'createVesk' });
  await page.getByTestId('CreateVeskInfo-continue-btn').click();
  await page.getByTestId('createIntroButtons-video-btn').first().click();
  await page.getByTestId('panel-record').click();
  await page.getByTestId('open-camera').click();
  const button = page.getByTestId('record-video');
  const record = async (start: number) => {
    await button.click();
    await expect.poll(async () => (await newestItem(page)).start).toBeCloseTo(start, 1);
    await expect.poll(async () => (await newestItem(page)).end).toBeGreaterThan(start + 2);
  };
  await record(0);
  await context.setOffline(true);
  await page.waitForTimeout(500);
  await button.click();
  await expect(button).toHaveAccessibleName('Start recording');
  await expect(page.getByRole('alert')).toContainText('offline');
  await context.setOffline(false);
  await expect.poll(async () => (await newestItem(page)).cloudAssetId).toBeTruthy();

  const first = await newestItem(page);
  await record(first.end);
  await button.click();
  const { width, height } = await newestItem(page);
  expect([width, height]).toEqual([first.width, first.height]);
});

test('who leaves during a recording finds it in the film', async ({ app, page }) => {
  await openDraft(app, page);
  await page.getByTestId('panel-sound').click();
  await page.getByTestId('record-audio').click();
  await expect.poll(async () => (await newestItem(page)).isPlaying).toBe(true);
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await page.getByTestId('draft-card').first().getByRole('button').first().click();
  await expect(page.getByRole('button', { name: 'Add Voice-over again' })).toBeVisible();
  await expect(page.getByTestId('editor-continue')).toHaveAccessibleName('Use in vesk');
});

test('a closed microphone says how to open it', async ({ app, page }) => {
  await page.addInitScript(() => {
    navigator.mediaDevices.getUserMedia = async () => {
      throw new DOMException('Permission denied', 'NotAllowedError');
    };
  });
  await openDraft(app, page);
  await page.getByTestId('panel-sound').click();
  await page.getByTestId('record-audio').click();
  await expect(page.getByRole('alert')).toContainText('allow the microphone');
});

test('a picture learns to say a text, and can be moved meanwhile', async ({ app, page }) => {
  await openDraft(app, page);
  await page.getByTestId('panel-avatar').click();
  const answer = await page.request.get('/clips/harbour.jpg');
  const picture = { name: 'face.jpg', mimeType: 'image/jpeg', buffer: await answer.body() };
  await page.getByTestId('avatar-picture').setInputFiles(picture);
  await page.getByRole('textbox', { name: 'What should it say?' }).fill('Good morning!');
  await page.getByTestId('make-avatar').click();
  await expect.poll(async () => (await newestItem(page)).type).toBe('image');
  const goOn = page.getByTestId('editor-continue');
  await expect(goOn).toHaveAccessibleName(/as soon as your files are uploaded/);
  await expect.poll(async () => (await newestItem(page)).type).toBe('video');
  await expect(goOn).toHaveAccessibleName('Use in vesk');
});
