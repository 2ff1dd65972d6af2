import type { Page } from '@playwright/test';
import type { AppPage } from './harness/AppPage';
import { chooseFile } from './harness/chooseFile';
import { readClip } from './harness/readClip';
import { untilDraftIsKept } from './harness/untilDraftIsKept';
import { expect, test } from './test';

const VESK = '304';

async function openReplaceDialog(app: AppPage, page: Page) {
  await app.signIn('ana@acme.test', { action: 'editVesk', vesk_id: VESK, section: 'intro' });
  // Several screens open one above the other.
  await expect(page.getByTestId('edit-button-intro')).toBeVisible();
  await page.getByRole('button', { name: 'Delete' }).click();
  await page.getByRole('button', { name: 'Replace', exact: true }).click();
  return page.getByRole('dialog');
}

// A card of the demo has lost its cover.
test.beforeEach(({ problems }) => problems.expect(/no-longer-there/));

test('a new intro asks whether the cover follows it', async ({ app, backend, os, page }) => {
  const sources = await openReplaceDialog(app, page);
  const before = (await backend.state()).vesks[VESK].linked_cover_url;
  await sources.getByTestId('createIntroButtons-import-btn').click();
  await page.getByTestId('ImportMediaMenu-youtube-btn').click();
  if (os === 'web') await page.getByTestId('replace-intro-btn').click();
  await page.getByRole('button', { name: 'Continue', exact: true }).click();

  await page.getByTestId('back-button-header').last().click();
  await expect(page.getByText('would be lost: story.')).toBeVisible();
  await page.getByRole('button', { name: 'Stay', exact: true }).click();
  const save = page.getByTestId('tel-your-story-continue-btn');
  await save.click();
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
  await save.click();
  await page.getByTestId('keep-current-cover-button').click();
  await expect(page.getByRole('heading', { name: 'Edit vesk' })).toBeVisible();
  await expect(page.getByText('Edited')).toBeVisible();
  const vesk = (await backend.state()).vesks[VESK];
  expect(vesk.linked_cover_url).toBe(before);
  expect(vesk.vesk_sections).toContainEqual(
    expect.objectContaining({ media: expect.objectContaining({ file_type: 'youtube' }) }),
  );
});

test('the video of a vesk that a restart has interrupted is taken up again', async ({
  app,
  os,
  page,
}) => {
  test.skip(os === 'web', 'phones only');
  const sources = await openReplaceDialog(app, page);
  await chooseFile(sources.getByTestId('createIntroButtons-gallery-btn'), await readClip(page));
  await expect(page.getByRole('button', { name: 'Done' })).toBeEnabled();
  await untilDraftIsKept(page);

  await page.reload();
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByTestId('clip-editor-draft').click();
  await page.getByRole('button', { name: 'Done' }).click();
  await page.getByTestId('tel-your-story-continue-btn').click();
  await page.getByRole('button', { name: 'New cover' }).click();
  await expect(page.getByTestId('edit-intro-btn').first()).toBeVisible();
});
