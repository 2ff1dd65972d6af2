import type { Page } from '@playwright/test';
import type { LocalBackend } from './harness/LocalBackend';
import { openSideMenu } from './harness/openSideMenu';
import { expect, test } from './test';

test.skip(({ os }) => os !== 'web', 'the same pages for both apps');

const RUCKSACK = 301;
const site = (url: string) => new URL(url).origin.replace('localhost', '127.0.0.1');

const answer = async (page: Page, text: string) => {
  await page.getByRole('button', { name: 'Continue' }).click();
  await expect(page.getByRole('radio', { name: text })).toBeEnabled();
  await page.getByRole('radio', { name: text }).check();
  await page.getByRole('button', { name: 'Check' }).click();
  await expect(page.getByText(/^(That’s right|Not quite)/)).toBeVisible();
};

/** Who has answered since, and whether it was right. */
async function readAnswers(backend: LocalBackend, before: object) {
  const { learners } = await backend.state();
  const rows = Object.entries(learners).filter(([id]) => !(id in before));
  return rows.map(([, row]) => {
    const { user, activity } = row as {
      user: Record<string, unknown>;
      activity: { answer: string };
    };
    return [user.id === null ? user.guest_alias : user.first_name, activity.answer];
  });
}

test('three guests at one device see and spoil no answers of each other', async ({
  app,
  backend,
  page,
}) => {
  await backend.changeState({ vesks: { [RUCKSACK]: { sharing_mode: 'anyone' } } });
  const { learners } = await backend.state();
  await app.open();
  const link = `${site(page.url())}/vesks/200025`;
  const next = page.getByRole('button', { name: /^(Continue|Finish)$/ });
  const notYou = page.getByRole('button', { name: 'Not you?' });

  await page.goto(link);
  await expect(next).toBeVisible();
  await expect(notYou).toBeHidden();
  await answer(page, 'On the shoulders');
  // Leaves there. The next one finds nothing of it.
  await page.goto(link);
  await expect(next).toBeVisible();
  await expect(page.getByText(/Your answer|Not quite/)).toBeHidden();
  await notYou.click();
  await expect(notYou).toBeHidden();
  await answer(page, 'On the hips');
  await next.click();
  await next.click();
  await expect(page.getByText('Well done!')).toBeVisible();
  // This one came to the end.
  await page.goto(link);
  await notYou.click();
  await expect(notYou).toBeHidden();
  await answer(page, 'On the chest strap');

  const answers = await readAnswers(backend, learners);
  expect(answers.map(([, how]) => how)).toEqual([
    'ANSWERED_INCORRECT',
    'ANSWERED_CORRECT',
    'ANSWERED_INCORRECT',
  ]);
  expect(new Set(answers.map(([name]) => name)).size).toBe(3);
});

test('three members at one device learn in their own names', async ({
  app,
  backend,
  page,
  problems,
}) => {
  problems.expect(/status of 403/);
  await backend.changeState({ vesks: { [RUCKSACK]: { sharing_mode: 'team_only' } } });
  const { learners } = await backend.state();
  await app.open();
  const home = page.url();
  const link = `${site(home)}/vesks/200025`;
  const signIn = async (email: string, label: string) => {
    await page.getByRole('textbox', { name: label }).fill(email);
    await page.getByRole('textbox', { name: 'Password' }).fill('canoe-lift-7');
    await page.keyboard.press('Enter');
  };

  // By way of the app, and out by its log-out.
  await page.goto(link);
  await page.getByRole('link', { name: 'Sign in another way' }).click();
  await signIn('ben@acme.test', 'E-mail');
  await expect(page.getByText('You’re learning as Ben Wrenhollow.')).toBeVisible();
  await answer(page, 'On the shoulders');
  await page.goto(home);
  await openSideMenu(page);
  await page.getByTestId('drawer-content-profile-btn').click();
  await page.getByRole('button', { name: 'Log out' }).click();
  await page.getByRole('dialog').last().getByRole('button', { name: 'Log out' }).click();
  await expect(page.getByRole('button', { name: 'Sign in' }).first()).toBeVisible();
  // The browser is still going back through the entries of the closed dialogs.
  await page.waitForFunction(() => history.state === null);

  await page.goto(link);
  await signIn('jonas@acme.test', 'E-mail address');
  await expect(page.getByText('You’re learning as Jonas Pellbrook.')).toBeVisible();
  await answer(page, 'On the hips');
  await page.getByRole('link', { name: 'Not you?' }).click();

  await signIn('ana@acme.test', 'E-mail address');
  await expect(page.getByText('You’re learning as Ana Oldenfell.')).toBeVisible();
  await answer(page, 'On the chest strap');

  expect(await readAnswers(backend, learners)).toEqual([
    ['Ben', 'ANSWERED_INCORRECT'],
    ['Jonas', 'ANSWERED_CORRECT'],
    ['Ana', 'ANSWERED_INCORRECT'],
  ]);
});
