import type { Page } from '@playwright/test';
import type { AppPage } from './harness/AppPage';
import { chooseFile } from './harness/chooseFile';
import type { LocalBackend } from './harness/LocalBackend';
import { readClip } from './harness/readClip';
import { expect, test } from './test';

const ready = (page: Page) => page.getByTestId('AIReady-continue-btn');
const subtitles = (page: Page) => page.getByTestId('subtitles-setting');
const speech = (page: Page) => page.getByTestId('speech-setting');

/** Everything is made half a second after the upload, unless a journey says otherwise. */
const done = [[500, 'done']];
const plan = (backend: LocalBackend, steps: object = {}) =>
  backend.plan({ original: done, speech_enhancement: done, subtitles: done, ...steps });

/** A new vesk with a video, as far as the first waiting screen. */
async function film(app: AppPage, page: Page, os: string) {
  await app.signIn('ana@acme.test', { action: 'createVesk' });
  await page.getByRole('button', { name: 'Let’s start' }).click();
  const source = os === 'web' ? /^Upload a file/ : /^Choose from the gallery/;
  await chooseFile(page.getByRole('button', { name: source }), await readClip(page));
  await page.getByRole('button', { name: os === 'web' ? 'Continue' : 'Done', exact: true }).click();
}

const newestVesk = async (backend: LocalBackend) =>
  Object.values((await backend.state()).vesks).at(-1);

test('the creator reviews what the AI has made: subtitles, another language, clearer speech', async ({
  app,
  backend,
  os,
  page,
}) => {
  const saved = async () =>
    (await backend.requests('PATCH'))
      .filter(({ status }) => status === 200)
      .map(({ body }) => body);
  await plan(backend);
  await film(app, page, os);
  await expect(page.getByText('A question is ready: use it now')).toBeVisible();
  await ready(page).click();
  await page.getByRole('button', { name: 'Skip for now' }).click();
  await page.getByTestId('SummaryNotes-skip-btn').click();

  await subtitles(page).getByRole('switch').click();
  await speech(page).getByRole('switch').click();
  await page.getByRole('button', { name: 'Read and correct the subtitles' }).click();
  const line = page.getByRole('textbox').first();
  await expect(line).not.toHaveValue('');
  // Another device is at the next line.
  const [id, track] = Object.entries((await backend.state()).subtitles).at(-1)!;
  const [first, second, ...others] = track.lines as { line: string }[];
  const lines = [first, { ...second, line: 'Corrected elsewhere' }, ...others];
  await backend.changeState({ subtitles: { [id]: { lines } } });
  await line.fill('Corrected by hand');
  await line.blur();
  await expect(page.getByTestId('subtitle-line').first().getByText('Edited')).toBeVisible();
  await expect.poll(saved).toContainEqual({
    lines: [expect.objectContaining({ num: 1, line: 'Corrected by hand' })],
  });

  await page.getByRole('button', { name: 'Choose a language' }).click();
  await page.getByRole('textbox', { name: 'Search for a language' }).fill('FREN');
  await page.getByRole('button', { name: 'French' }).click();
  await expect(page.getByRole('textbox').nth(2)).toHaveValue(/ (les|le|la|et|du) /);
  // Leaving the lines sends none of them as it was before.
  const corrected = async () => JSON.stringify((await backend.state()).subtitles[id].lines);
  expect(await corrected()).toMatch(/Corrected by hand.*Corrected elsewhere/);
  await page.getByRole('button', { name: 'Done' }).click();

  await page.getByTestId('introEnhancements-continue-btn').click();
  await expect.poll(saved).toContainEqual({ approved: true, enabled: true });
  await expect.poll(saved).toContainEqual({ enabled: true });
  const { media } = await backend.state();
  const [intro] = ((await newestVesk(backend))?.vesk_sections ?? []) as { task_id: string }[];
  const played = Object.values(media).filter(
    each => each.task_id === intro.task_id && each.enabled,
  );
  expect(played).toMatchObject([{ enhance_type: 'speech_enhancement' }]);
  expect(await corrected()).toMatch(/Corrected by hand.*Corrected elsewhere/);
});

test('a video that does not arrive is told, and goes up with another try', async ({
  app,
  backend,
  os,
  page,
  problems,
}) => {
  problems.expect(/status of 500/);
  await plan(backend);
  await backend.rule({ path: '/api/vesks/*/intro/', status: 500 });
  await film(app, page, os);
  await expect(page.getByText('Continue without a video')).toBeVisible();
  // The screen says it alone.
  await expect(page.getByRole('dialog')).toHaveCount(0);

  await backend.dropRules();
  if (os === 'web') {
    // Who looks at the video again and goes on means the same.
    await page.getByRole('button', { name: 'Choose another video' }).click();
    await page.getByRole('dialog', { name: 'Replace your story' }).getByLabel('Close').click();
    await page.getByTestId('tel-your-story-continue-btn').click();
  } else await page.getByTestId('AIExpectation-retry-btn').click();
  await expect(ready(page)).toBeVisible();
  expect(await backend.requests('POST', '/api/vesks/')).toHaveLength(1);
  expect(await newestVesk(backend)).toMatchObject({
    vesk_sections: [{ type: 'intro', task_id: expect.any(String) }],
  });
});

test('a silent film is fine as it is', async ({ app, backend, os, page }) => {
  const nothing = [[500, 'not_applicable']];
  await plan(backend, { subtitles: nothing, speech_enhancement: nothing });
  await film(app, page, os);
  await expect(page.getByText('The video itself is fine.')).toBeVisible();
  await page.getByRole('button', { name: 'Continue' }).click();
  await expect(page.getByRole('heading', { name: 'Add a question' })).toBeVisible();
});
