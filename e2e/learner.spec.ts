import { expect, test } from './test';

test.skip(({ os }) => os !== 'web', 'the same pages for both apps');
/** The learners' site has an origin of its own. */
const site = (url: string) => new URL(url).origin.replace('localhost', '127.0.0.1');

test('who has no password signs in by way of the app, and is back where they wanted to watch', async ({
  app,
  page,
  problems,
}) => {
  problems.expect(/status of 403/);
  await app.open();
  await page.goto(`${site(page.url())}/vesks/200025`);
  await expect(page.getByText('Fitting a rucksack in five steps')).toBeVisible();
  await page.getByRole('link', { name: 'Sign in another way' }).click();
  await page.getByRole('textbox', { name: 'E-mail' }).fill('ben@acme.test');
  await page.getByRole('textbox', { name: 'Password' }).fill('canoe-lift-7');
  await page.keyboard.press('Enter');
  await expect(page).toHaveURL(/127\.0\.0\.1:\d+\/vesks\/200025$/);
  await expect(page.locator('video')).toBeVisible();
});

test('a reload in a quiz opens no answer again and keeps what is typed, and only what can be right is counted', async ({
  app,
  backend,
  page,
}) => {
  const quiz = 411;
  const { playlists, vesks } = await backend.state();
  const [open] = Object.values(vesks).filter(({ vesk_sections }) =>
    JSON.stringify(vesk_sections).includes('"open ended"'),
  );
  const shares = playlists[quiz].vesk_shares as { vesk: number; order: number }[];
  await backend.changeState({
    playlists: {
      [quiz]: {
        sharing_mode: 'anyone',
        vesk_shares: [...shares, { ...shares[1], id: 999_001, vesk: open.id, order: 99 }],
      },
    },
  });
  await app.open();
  await page.goto(`${site(page.url())}/quiz/${quiz}`);
  const next = page.getByRole('button', { name: /Start|Continue|Finish/ });
  const answer = page.getByRole('radio');
  while (!(await answer.first().isVisible())) await next.click();
  await answer.first().check();
  await page.getByRole('button', { name: 'Check' }).click();
  await expect(page.getByText(/^(That’s right|Not quite)/)).toBeVisible();
  await page.reload();
  await expect(answer.first()).toBeChecked();
  await expect(answer.first()).toBeDisabled();
  const words = page.getByRole('textbox', { name: 'Your answer' });
  while (!(await words.isVisible())) await next.click();
  await words.fill('A map');
  await page.reload();
  await expect(words).toHaveValue('A map');
  await page.getByRole('button', { name: 'Send' }).click();
  await expect(page.getByText('Thanks for your answer.')).toBeVisible();
  await next.click();
  await expect(page.getByText(/^\d \/ 3$/)).toBeVisible();
});

test('who was signed out meanwhile signs in and finds the answer as it was; Back leads a step back', async ({
  app,
  context,
  page,
  problems,
}) => {
  problems.expect(/status of 40[13]/);
  await app.open();
  await page.goto(`${site(page.url())}/vesks/200025`);
  const signIn = async () => {
    await page.getByRole('textbox', { name: 'E-mail address' }).fill('ben@acme.test');
    await page.getByRole('textbox', { name: 'Password' }).fill('canoe-lift-7');
    // Enter does nothing while the page's script is on its way.
    await page.getByRole('button', { name: 'Continue' }).click();
  };
  await signIn();
  await expect(page.locator('video')).toBeVisible();
  await page.getByRole('button', { name: 'Continue' }).click();
  await expect(page.getByRole('heading', { name: 'Where should most' })).toBeFocused();
  await page.getByRole('radio', { name: 'On the shoulders' }).check();

  await context.clearCookies();
  const check = page.getByRole('button', { name: 'Check' });
  await check.click();
  await signIn();
  await check.click();
  await expect(page.getByRole('status')).toHaveText(/Correct answer: .*On the hips/);
  await expect(page.getByText('Your answer')).toBeVisible();

  await page.goBack();
  await expect(page.locator('video')).toBeVisible();
});

test('who comes back to a playlist goes on with the same vesk, whatever was taken out before it', async ({
  app,
  backend,
  page,
}) => {
  const { vesk_shares } = (await backend.state()).playlists[301] as { vesk_shares: object[] };
  await backend.changeState({ playlists: { 301: { sharing_mode: 'anyone' } } });
  await app.open();
  await page.goto(`${site(page.url())}/playlists/301`);
  const next = page.getByRole('button', { name: /Start|Continue/ });
  const place = page.getByRole('heading', { name: 'When the fire alarm rings' });
  while (!(await place.isVisible())) await next.click();
  await backend.changeState({ playlists: { 301: { vesk_shares: vesk_shares.slice(1) } } });
  await page.reload();
  await expect(place).toBeVisible();

  // The next day the link is opened once more.
  await page.evaluate(() => sessionStorage.clear());
  await page.goto(`${site(page.url())}/playlists/301`);
  await expect(place).toBeVisible();
  while (await next.isVisible()) await next.click();
  await page.getByRole('button', { name: 'Finish' }).click();
  await expect(page.getByText('Well done!')).toBeVisible();
  await page.evaluate(() => sessionStorage.clear());
  await page.reload();
  await expect(page.getByRole('button', { name: 'Start' })).toBeVisible();
});

test('an answer that could not be sent is kept, and sent at the next try', async ({
  app,
  backend,
  page,
  problems,
}) => {
  problems.expect(/status of 500/);
  await backend.changeState({ vesks: { 301: { sharing_mode: 'anyone' } } });
  await app.open();
  await page.goto(`${site(page.url())}/vesks/200025`);
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByRole('radio', { name: 'On the hips' }).check();
  await backend.rule({ path: '/learner/steps', status: 500, times: 1 });
  await page.keyboard.press('Enter');
  await expect(page.getByText(/Nothing is lost/)).toBeVisible();
  await page.getByRole('button', { name: 'Check' }).click();
  await expect(page.getByText('That’s right!')).toBeVisible();
});

test('a lost connection breaks no film: it plays at the next try', async ({
  app,
  backend,
  page,
  problems,
}) => {
  problems.expect(/ERR_FAILED/);
  await backend.changeState({ playlists: { 402: { sharing_mode: 'anyone' } } });
  await app.open();
  await page.goto(`${site(page.url())}/playlists/402`);
  const films = /\.(webm|mp4)/;
  await page.route(films, route => route.abort());
  await page.getByRole('button', { name: 'Start' }).click();
  await expect(page.getByText(/check your connection/)).toBeVisible();
  await page.unroute(films);
  await page.getByRole('button', { name: 'Play' }).click();
  await expect(page.getByRole('button', { name: 'Pause' })).toBeVisible();
  await expect(page.getByText(/check your connection/)).toBeHidden();
});

test('a double click leaves no step out and marks no text', async ({ app, backend, page }) => {
  await backend.changeState({ vesks: { 301: { sharing_mode: 'anyone' } } });
  await app.open();
  await page.goto(`${site(page.url())}/vesks/200025`);
  for (const head of ['Where should most of the weight rest?', 'Loosen every strap']) {
    await page.getByRole('button', { name: 'Continue' }).dblclick();
    await expect(page.getByText(head)).toBeVisible();
  }
  expect(await page.evaluate(() => String(getSelection()))).toBe('');
});

test('where no part may be skipped, the way on waits for the film’s end and the answer', async ({
  app,
  backend,
  page,
}) => {
  await backend.changeState({ vesks: { 301: { sharing_mode: 'anyone', skip_able: false } } });
  await app.open();
  await page.goto(`${site(page.url())}/vesks/200025`);
  const next = page.getByRole('button', { name: 'Continue' });
  await next.click();
  await expect(page.getByText('Watch the video to its end first.')).toBeVisible();
  const film = page.locator('video');
  const place = () => film.evaluate((video: HTMLVideoElement) => video.currentTime);
  await page.getByRole('button', { name: 'Play' }).click();
  await expect.poll(place).toBeGreaterThan(0);
  await film.evaluate((video: HTMLVideoElement) => void (video.currentTime = 11));
  await expect.poll(place).toBeLessThan(9);
  await film.evaluate((video: HTMLVideoElement) => void (video.playbackRate = 8));
  await expect(page.getByText('Watch the video to its end first.')).toBeHidden();
  await next.click();
  await next.click();
  await expect(page.getByText('Answer the question first.')).toBeVisible();
  await page.getByRole('radio', { name: 'On the hips' }).check();
  await page.getByRole('button', { name: 'Check' }).click();
  await expect(page.getByText('That’s right!')).toBeVisible();
  await next.click();
  await expect(page.getByText('Loosen every strap')).toBeVisible();
});

test('a page without its script shows its first step, says what is missing, and asks for it again', async ({
  app,
  backend,
  page,
  problems,
}) => {
  problems.expect(/ERR_EMPTY_RESPONSE/);
  await backend.changeState({ vesks: { 301: { sharing_mode: 'anyone' } } });
  await app.open();
  const link = `${site(page.url())}/vesks/200025`;
  const script = { path: '/page-scripts/lesson.js', drop: true };
  await backend.rule(script);
  await page.goto(link);
  await expect(page.getByText('Fitting a rucksack in five steps')).toBeVisible();
  await expect(page.locator('video')).toBeVisible();
  await expect(page.getByText('Part of this page didn’t arrive.')).toBeVisible();
  await backend.dropRules();
  await backend.rule({ ...script, times: 1 });
  await page.getByRole('link', { name: 'Load it again' }).click();
  await expect(page.getByRole('button', { name: 'Continue' })).toBeVisible();
});

test('an answer that one went on without is sent with the next step', async ({
  app,
  backend,
  page,
  problems,
}) => {
  problems.expect(/status of 500/);
  await backend.changeState({ vesks: { 301: { sharing_mode: 'anyone' } } });
  await app.open();
  await page.goto(`${site(page.url())}/vesks/200025`);
  const next = page.getByRole('button', { name: 'Continue' });
  await next.click();
  await page.getByRole('radio', { name: 'On the hips' }).check();
  await backend.rule({ path: '/learner/steps', status: 500 });
  await page.getByRole('button', { name: 'Check' }).click();
  await expect(page.getByText(/Nothing is lost/)).toBeVisible();
  await next.click();
  await backend.dropRules();
  const { answers } = (await backend.state()).vesks[301];
  await page.getByRole('button', { name: 'Finish' }).click();
  await expect
    .poll(async () => (await backend.state()).vesks[301].answers)
    .toBe(Number(answers) + 1);
});

test('what a guest has typed is there after a sign-in that the link asks for meanwhile', async ({
  app,
  backend,
  page,
  problems,
}) => {
  problems.expect(/status of 40[13]/);
  const { vesks } = await backend.state();
  const [id, { vesk_preview }] = Object.entries(vesks).find(([, { vesk_sections }]) =>
    JSON.stringify(vesk_sections).includes('"open ended"'),
  )!;
  await backend.changeState({ vesks: { [id]: { sharing_mode: 'anyone' } } });
  await app.open();
  await page.goto(`${site(page.url())}/vesks/${vesk_preview}`);
  const words = page.getByRole('textbox', { name: 'Your answer' });
  while (!(await words.isVisible())) await page.getByRole('button', { name: 'Continue' }).click();
  await words.fill('A map');
  await backend.changeState({ vesks: { [id]: { sharing_mode: 'require_login' } } });
  await page.getByRole('button', { name: 'Send' }).click();
  await page.getByRole('textbox', { name: 'E-mail address' }).fill('ben@acme.test');
  await page.getByRole('textbox', { name: 'Password' }).fill('canoe-lift-7');
  await page.getByRole('button', { name: 'Continue' }).click();
  await expect(words).toHaveValue('A map');
});
