import type { Page } from '@playwright/test';
import type { AppPage } from './harness/AppPage';
import { chooseFile } from './harness/chooseFile';
import type { LocalBackend } from './harness/LocalBackend';
import { readClip } from './harness/readClip';
import { untilDraftIsKept } from './harness/untilDraftIsKept';
import { expect, test } from './test';

const back = (page: Page) => page.getByTestId('back-button-header').last();
const goOn = (page: Page) => page.getByTestId('tel-your-story-continue-btn');
const story = (page: Page) => page.getByRole('heading', { name: 'Your story' });
const questionStep = (page: Page) => page.getByRole('heading', { name: 'Add a question' });
const waitingScreen = (page: Page) =>
  page.getByRole('heading', { name: 'Your video is getting a little magic' });
const home = (page: Page) => page.getByTestId('home');

/** The vesk that was made last. */
const newestVesk = async (backend: LocalBackend) =>
  Object.values((await backend.state()).vesks).at(-1);

async function create(page: Page) {
  await page.getByRole('button', { name: 'Create', exact: true }).last().click();
  await page.getByRole('button', { name: 'New vesk' }).click();
}

async function openIntroStep(app: AppPage, page: Page) {
  await app.signIn('ana@acme.test', { action: 'createVesk' });
  await page.getByRole('button', { name: 'Let’s start' }).click();
  await expect(page.getByRole('heading', { name: 'What’s your story?' })).toBeVisible();
}

async function chooseClip(page: Page) {
  await page.getByTestId('createIntroButtons-import-btn').click();
  await page.getByTestId('ImportMediaMenu-youtube-btn').click();
  await page.getByRole('button', { name: 'Continue', exact: true }).click();
  await expect(story(page)).toBeVisible();
}

// A card of the demo has lost its cover.
test.beforeEach(({ problems }) => problems.expect(/no-longer-there/));

test('whoever gives up a clip finds the import menu at its card again', async ({
  app,
  os,
  page,
}) => {
  test.skip(os !== 'web', 'on phones it rises from the lower edge');
  await openIntroStep(app, page);
  const card = page.getByTestId('createIntroButtons-import-btn');
  const entry = page.getByTestId('ImportMediaMenu-youtube-btn');
  await card.click();
  await entry.hover();
  const place = await entry.boundingBox();
  await entry.click();
  const clip = page.getByRole('dialog', { name: 'YouTube' });
  await clip.getByRole('button', { name: 'Back' }).click();
  await expect.poll(() => entry.boundingBox()).toEqual(place);
  await page.keyboard.press('Escape');
  await expect(card).toBeFocused();
});

test.describe('with a file', () => {
  test.skip(({ os }) => os !== 'web', 'phones choose files in their video editor');

  test('a picture becomes the intro and the cover of one vesk', async ({
    app,
    backend,
    page,
    problems,
  }) => {
    problems.expect(/status of 500/);
    await openIntroStep(app, page);
    const upload = page.getByRole('button', { name: /^Upload a file/ });
    await chooseFile(upload, 'src/assets/avatar/default_avatar.png');
    await expect(story(page)).toBeVisible();

    await backend.rule({ method: 'POST', path: '/api/media/', status: 500, times: 1 });
    await goOn(page).click();
    await expect(page.getByTestId('refused-saves')).toContainText('isn’t saved yet: story');
    // Slow enough for a second tap.
    await backend.rule({ method: 'POST', path: '/api/vesks/', delayMs: 400, times: 1 });
    await goOn(page).dblclick();
    await expect(questionStep(page)).toBeVisible();

    expect(await newestVesk(backend)).toMatchObject({
      linked_cover_url: expect.stringContaining('/files/media/'),
      vesk_sections: [{ type: 'intro', media: { file_type: 'image' } }],
    });
    expect(await backend.requests('POST', '/api/vesks/')).toHaveLength(1);

    // Back and forth: it is there, and needs no second save.
    const saves = (await backend.requests('POST', '/api/media/')).length;
    await back(page).click();
    await expect(story(page)).toBeVisible();
    await goOn(page).click();
    await expect(questionStep(page)).toBeVisible();
    expect(await backend.requests('POST', '/api/media/')).toHaveLength(saves);
  });

  test('another try of a refused picture leaves the one chosen since', async ({
    app,
    backend,
    page,
    problems,
  }) => {
    problems.expect(/status of 500/);
    await openIntroStep(app, page);
    const upload = page.getByRole('button', { name: /^Upload a file/ }).last();
    await chooseFile(upload, 'src/assets/avatar/default_avatar.png');
    await backend.rule({ method: 'POST', path: '/api/media/', status: 500, times: 1 });
    await goOn(page).click();
    const refused = page.getByTestId('refused-saves');
    await expect(refused).toBeVisible();
    await page.getByRole('button', { name: 'Delete', exact: true }).click();
    await page.getByRole('dialog').getByRole('button', { name: 'Replace' }).click();
    await chooseFile(upload, 'src/assets/app_icon/icon.png');
    await refused.getByRole('button', { name: 'Try again' }).click();
    const saves = async () =>
      (await backend.requests('POST')).filter(({ path }) => path.endsWith('/intro/'));
    await expect.poll(saves).toHaveLength(1);

    await goOn(page).click();
    await expect(questionStep(page)).toBeVisible();
    expect(await saves()).toHaveLength(2);
    const newest = Number(Object.keys((await backend.state()).media).at(-1));
    expect((await newestVesk(backend))?.vesk_sections).toMatchObject([{ media: { id: newest } }]);
  });

  test('a video goes up while the creator goes on', async ({ app, backend, page }) => {
    await backend.plan({ subtitles: [[60_000, 'done']] });
    await openIntroStep(app, page);
    await page
      .getByTestId('file-dialog')
      .last()
      .setInputFiles(await readClip(page));
    await goOn(page).click();
    await expect(waitingScreen(page)).toBeVisible();
    await page.getByRole('link', { name: 'Continue in the meantime' }).click();
    await expect(questionStep(page)).toBeVisible();
    await expect
      .poll(() => newestVesk(backend))
      .toMatchObject({
        linked_cover_url: expect.stringContaining('/files/'),
        vesk_sections: [{ type: 'intro', task_id: expect.any(String) }],
      });
  });
});

test.describe('with the video editor', () => {
  test.skip(({ os }) => os === 'web', 'phones only');

  async function film(page: Page) {
    await chooseFile(page.getByTestId('createIntroButtons-gallery-btn'), await readClip(page));
    await expect(page.getByRole('button', { name: 'Done' })).toBeEnabled();
  }

  test('a video that a restart has interrupted is finished and goes up', async ({
    app,
    backend,
    page,
  }) => {
    await openIntroStep(app, page);
    await film(page);
    await untilDraftIsKept(page);
    await page.reload();
    await page.getByRole('button', { name: 'Continue' }).click();
    await page.getByTestId('clip-editor-draft').click();
    await page.getByRole('button', { name: 'Done' }).click();
    await expect(waitingScreen(page)).toBeVisible();
    await expect
      .poll(() => newestVesk(backend))
      .toMatchObject({
        linked_cover_url: expect.stringContaining('/files/'),
        vesk_sections: [{ type: 'intro', task_id: expect.any(String) }],
      });
    expect(await backend.requests('POST', '/api/vesks/')).toHaveLength(1);

    // Once only.
    await page.reload();
    await expect(home(page)).toBeVisible();
    await expect(page.getByRole('button', { name: 'Continue' })).toHaveCount(0);
  });

  test('a slow connection is told while the video goes up', async ({ app, backend, page }) => {
    await backend.rule({ path: '/staticfiles/vesks-ui/speed-test.jpg', delayMs: 9000 });
    await backend.rule({ path: '/api/s3_upload_url/', delayMs: 12_000 });
    await backend.rule({ path: '/api/presign_multi_part_upload_urls/', delayMs: 12_000 });
    await openIntroStep(app, page);
    await film(page);
    await page.getByRole('button', { name: 'Done' }).click();
    const notice = page.getByRole('alert').filter({ hasText: 'connection is slow' });
    await expect(notice).toBeVisible();
    await page.getByRole('button', { name: 'Close' }).click();
    await expect(notice).toBeHidden();
    await expect(waitingScreen(page)).toBeVisible();
  });

  test('a clip stays until another video is finished', async ({ app, page }) => {
    await openIntroStep(app, page);
    await chooseClip(page);
    await page.getByRole('button', { name: 'Delete' }).click();
    await page.getByRole('button', { name: 'Replace', exact: true }).click();
    await film(page);
    await page.getByRole('button', { name: 'Close' }).click();
    await page.getByRole('button', { name: 'Delete video' }).click();
    await expect(story(page)).toBeVisible();
    await goOn(page).click();
    await expect(questionStep(page)).toBeVisible();
  });
});

test('a YouTube clip becomes the intro', async ({ app, backend, page }) => {
  await openIntroStep(app, page);
  await chooseClip(page);
  await goOn(page).click();
  await expect(questionStep(page)).toBeVisible();
  expect(await newestVesk(backend)).toMatchObject({
    linked_cover_url: expect.stringContaining('/vi/'),
    vesk_sections: [{ type: 'intro', media: { file_type: 'youtube', video_start_at: 0 } }],
  });

  // Deleted again, with its cover.
  await back(page).click();
  await page.getByRole('button', { name: 'Delete' }).click();
  await page.getByTestId('confirm-delete-button-intro').click();
  await expect(page.getByRole('heading', { name: 'What’s your story?' })).toBeVisible();
  await expect
    .poll(() => newestVesk(backend))
    .toMatchObject({ linked_cover_url: null, vesk_sections: [] });
});

test('what is chosen and not saved yet is not left by accident', async ({ app, os, page }) => {
  await openIntroStep(app, page);
  await chooseClip(page);

  const question = page.waitForEvent('dialog');
  await page.close({ runBeforeUnload: true });
  expect((await question).type()).toBe('beforeunload');
  await (await question).dismiss();

  await back(page).click();
  const title = os === 'web' ? 'Leave without saving?' : 'Leave this vesk?';
  await expect(page.getByText(title)).toBeVisible();
  await page.getByRole('button', { name: 'Stay' }).click();
  await expect(page.getByText(title)).toBeHidden();
  await page.goBack();
  await page.getByRole('button', { name: 'Leave' }).click();
  // On phones the vesk is left, with whatever led into it.
  if (os === 'web') {
    await expect(page.getByRole('button', { name: 'Let’s start' })).toBeVisible();
    await back(page).click();
  }
  await expect(home(page)).toBeVisible();
});

test('the overview shows until it has been seen enough', async ({ app, backend, page }) => {
  await app.signIn('ana@acme.test');
  await create(page);
  await page.getByRole('button', { name: 'Continue and don’t show this again' }).click();
  await expect(page.getByRole('heading', { name: 'What’s your story?' })).toBeVisible();
  await back(page).click();
  await expect(home(page)).toBeVisible();

  await create(page);
  await expect(page.getByRole('heading', { name: 'What’s your story?' })).toBeVisible();
  const views = async () =>
    (await backend.reports())
      .filter(({ event }) => event === 'pageview')
      .map(({ page_title }) => String(page_title))
      .filter(title => title.startsWith('CreateVesk') || title === 'VeskTellYourStory');
  await expect.poll(views).toEqual(['CreateVeskInfo', 'VeskTellYourStory', 'VeskTellYourStory']);
});
