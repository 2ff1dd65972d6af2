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
  while (await next.isVisible()) await next.click();
  await expect(page.getByText(/^\d \/ 3$/)).toBeVisible();
});
