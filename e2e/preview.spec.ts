import { expect, test } from './test';

const RUCKSACK = 301;

test('a vesk shows as learners see it, its figures, and shares itself once', async ({
  app,
  backend,
  page,
}) => {
  await app.signIn('ana@acme.test', { action: 'shareVesk', vesk_id: `${RUCKSACK}` });
  const panel = page.getByRole('dialog', { name: 'Fitting a rucksack in five steps' });
  await expect(panel).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(panel).toHaveCount(0);

  const before = (await backend.state()).vesks[RUCKSACK];
  const vesk = page.frameLocator('iframe[title="Fitting a rucksack in five steps"]');
  await vesk.getByRole('button', { name: 'Continue' }).click();
  await vesk.getByText('On the hips').click();
  await vesk.getByRole('button', { name: 'Check' }).click();
  await expect(vesk.getByText('That’s right!')).toBeVisible();

  await page.getByRole('button', { name: /^Statistics/ }).click();
  const answers = vesk.getByRole('link', { name: 'Answers' });
  // Without its script, which comes last, the page would leave entries in the history.
  await answers.evaluate(
    () => document.readyState === 'complete' || new Promise(done => addEventListener('load', done)),
  );
  await answers.click();
  await expect(vesk.getByText('Where should most of the weight rest?')).toBeVisible();
  // A look by its owner is none of a learner.
  expect((await backend.state()).vesks[RUCKSACK]).toMatchObject({
    watched: before.watched,
    answers: before.answers,
  });

  const shown = async () =>
    (await backend.reports())
      .map(({ event }) => event)
      .filter(event => event === 'view' || event === 'redirect_to_dashboard');
  await expect.poll(shown).toEqual(['view', 'redirect_to_dashboard']);
  expect(JSON.stringify(await backend.reports())).not.toContain('token=');

  // Whatever was opened inside the page.
  await page.goBack();
  await expect(page.getByTestId('select-vesk-item').first()).toBeVisible();
});

test('a deleted playlist leaves with its preview', async ({ app, page }) => {
  await app.signIn('ana@acme.test');
  const card = page.getByTestId('select-playlist-item').filter({ hasText: 'First week' });
  await card.click();
  await page.getByTestId('dots-button').click();
  await page.getByTestId('delete-playlist-quiz-btn').click();
  await page.getByTestId('confirm-delete-playlist-quiz-btn').click();
  await expect(page.getByTestId('dots-button')).toHaveCount(0);
  await expect(page.getByTestId('select-vesk-item').first()).toBeVisible();
  await expect(card).toHaveCount(0);
});

test('a vesk that is gone has a way back', async ({ app, page, problems }) => {
  problems.expect(/status of 404/);
  await app.signIn('ana@acme.test', { action: 'shareVesk', vesk_id: '9999' });
  await expect(page.getByText('It may have been deleted')).toBeVisible();
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(page.getByTestId('select-vesk-item').first()).toBeVisible();
});

test('an explore vesk becomes one’s own, at the second try if need be', async ({
  app,
  backend,
  page,
  problems,
}) => {
  problems.expect(/status of 500/);
  await backend.rule({ path: '/api/clone_vesk/', status: 500, times: 1 });
  await app.signIn('ana@acme.test', { action: 'previewInspirationVesk', vesk_id: '931' });
  const make = page.getByRole('button', { name: 'Make it your own' });
  await make.click();
  await expect.poll(async () => backend.requests('POST', '/api/clone_vesk/')).toHaveLength(1);
  await make.click();
  await expect(make).toHaveCount(0);
  await expect.poll(async () => backend.requests('POST', '/api/clone_vesk/')).toHaveLength(2);
});

test('a copy that comes late moves nobody, and opens when it is wanted', async ({
  app,
  backend,
  page,
}) => {
  await app.signIn('ana@acme.test', { action: 'previewInspirationVesk', vesk_id: '931' });
  const letGo = await backend.hold({ method: 'POST', path: '/api/clone_vesk/' });
  await page.getByRole('button', { name: 'Make it your own' }).click();
  await expect.poll(async () => backend.requests('POST', '/api/clone_vesk/')).toHaveLength(1);
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByTestId('home')).toBeVisible();
  await letGo();
  await page.getByTestId('toasts').getByRole('button', { name: 'Open' }).click();
  await expect(page.getByText('This copy is yours')).toBeVisible();
});

test('a slow copy says that it is on its way, and opens in its organization', async ({
  app,
  backend,
  page,
}) => {
  await app.signIn('ana@acme.test', { action: 'previewPlaylist', playlist_id: '402' });
  await page.getByTestId('dots-button').click();
  await page.getByRole('button', { name: 'Duplicate', exact: true }).first().click();
  const letGo = await backend.hold({ method: 'POST', path: '/api/clone_playlist/' });
  await page.getByRole('dialog').getByRole('button').last().click();
  await page.getByRole('dialog').getByRole('button', { name: 'Duplicate' }).click();
  const toasts = page.getByTestId('toasts');
  await expect(toasts).toContainText('Copying “Rain, wind and snow”');
  await letGo();
  await expect(toasts).toHaveText(/^“Rain, wind and snow” has been copied/);

  // What it gets next is that organization's.
  const organization = page.getByRole('button', { name: /^Organization/ });
  await expect(organization).toContainText('Quillfern');
  await toasts.getByRole('button', { name: 'Open' }).click();
  await expect(organization).toContainText('מרפאות קשתון');
  await expect(page.getByTestId('playlist-quiz-edition-btn')).toBeVisible();
});

test('members learn who may make an explore vesk their own', async ({ app, backend, page }) => {
  await app.signIn('ben@acme.test', { action: 'previewInspirationVesk', vesk_id: '931' });
  await page.getByRole('button', { name: 'Make it your own' }).click();
  await expect(page.getByText(/^Only creators can make something new/)).toBeVisible();
  expect(await backend.requests('POST', '/api/clone_vesk/')).toHaveLength(0);
});

test('the editor says who can view the vesk, and follows a change', async ({ app, page }) => {
  await app.signIn('ana@acme.test', { action: 'shareVesk', vesk_id: `${RUCKSACK}` });
  await expect(page.getByRole('dialog')).toBeVisible();
  await page.keyboard.press('Escape');
  await page.getByRole('button', { name: 'Edit', exact: true }).click();
  await expect(page.getByText('Can be viewed by: Anyone who signs in')).toBeVisible();
  await page.getByTestId('change-share-button').click();
  const modes = page.getByRole('dialog', { name: 'Who can view' });
  await modes.getByRole('radio', { name: /^Only my organization/ }).click();
  await modes.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByText('Can be viewed by: Only my organization')).toBeVisible();
});

test('a preview that the server doesn’t give says why, and can be tried again', async ({
  app,
  backend,
  page,
  problems,
}) => {
  problems.expect(/status of 503/);
  // The feed would bring enough of it.
  for (const path of ['/api/feed/', '/api/playlists/402/']) {
    await backend.rule({ path, status: 503 });
  }
  await app.signIn('ana@acme.test', { action: 'previewPlaylist', playlist_id: '402' });
  await expect(page.getByText('It’s our server, not your connection')).toBeVisible();
  await backend.dropRules();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(page.getByTitle('Rain, wind and snow')).toBeVisible();
});
