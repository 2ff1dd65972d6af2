import type { Page } from '@playwright/test';
import type { AppPage } from './harness/AppPage';
import type { LocalBackend } from './harness/LocalBackend';
import { expect, test } from './test';

const RECORDS = '/api/user_questionnaire/';
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const questions = (page: Page) => page.getByRole('dialog', { name: 'A few questions' });
const heading = (page: Page, name: string) => questions(page).getByRole('heading', { name });

test.beforeEach(({ problems }) => {
  // A code is asked for by refusing the first request.
  problems.expect(/status of 401/);
});

/** As far as the form that asks for the names. */
async function proveAddress(
  app: AppPage,
  backend: LocalBackend,
  page: Page,
  invitation?: Record<string, string>,
) {
  await app.open(invitation ?? { action: 'signup' });
  if (invitation) await press(page, 'Create an account');
  await page.getByLabel('E-mail', { exact: true }).fill('wren@acme.test');
  await page.getByLabel('Password', { exact: true }).fill('Harbour-Lantern-58');
  await press(page, 'Continue');
  await expect(page.getByText('wren@acme.test')).toBeVisible();
  await page.getByLabel('Code', { exact: true }).fill((await backend.outbox()).at(-1)!.code);
  await expect(page.getByLabel('First name', { exact: true })).toBeVisible();
}

async function giveNames(page: Page) {
  await page.getByLabel('First name', { exact: true }).fill('Wren');
  await page.getByLabel('Last name', { exact: true }).fill('Tallowmere');
  await press(page, 'Continue');
}

async function signUp(app: AppPage, backend: LocalBackend, page: Page) {
  await proveAddress(app, backend, page);
  await giveNames(page);
}

async function answersOfWren(backend: LocalBackend) {
  const { users, questionnaires } = await backend.state();
  const wren = Object.values(users).find(({ email }) => email === 'wren@acme.test');
  return Object.values(questionnaires).filter(({ user }) => user === wren?.id);
}

test('a newcomer answers, goes back, changes an answer; one record keeps it all', async ({
  app,
  backend,
  os,
  page,
}) => {
  await signUp(app, backend, page);
  await expect(heading(page, 'What would you like to make vesks about?')).toBeVisible();
  await page.getByRole('checkbox', { name: 'Sales' }).click();
  await page.getByRole('checkbox', { name: 'Safety' }).press('Space');
  await press(page, 'Continue');
  await page.getByRole('radio', { name: 'Retail' }).click();
  await press(page, 'Back');
  await expect(page.getByRole('radio', { name: 'Retail' })).toBeChecked();
  await press(page, 'Other');
  await page.getByRole('textbox', { name: 'Your own answer' }).fill('Lighthouses');
  await page.goBack();
  await expect(page.getByRole('radio', { name: 'Retail' })).toBeVisible();
  await press(page, 'Other');
  await press(page, 'Continue');
  await page.getByRole('radio', { name: 'Yes' }).click();
  await expect(questions(page)).toHaveCount(0);

  await expect
    .poll(() => answersOfWren(backend))
    .toEqual([
      expect.objectContaining({
        questionnaireId: 'onboarding',
        answers: {
          use_cases: expect.objectContaining({ type: 'array', value: ['sales', 'safety'] }),
          industry: expect.objectContaining({ type: 'string', value: 'Lighthouses' }),
          colleagues: { type: 'boolean', value: true },
        },
      }),
    ]);

  // The explore list begins with what was chosen.
  if (os === 'web') await page.getByText('Explore', { exact: true }).first().click();
  else await page.getByRole('tab', { name: 'explore' }).click();
  const tab = (name: string) => page.getByRole('button', { name, exact: true });
  await expect(tab('Sales')).toHaveAttribute('aria-pressed', 'true');
  await expect(tab('Wellbeing')).toHaveAttribute('aria-pressed', 'false');

  // Nobody has invited Wren: there is an organization to begin in.
  await expect
    .poll(async () => {
      const { users } = await backend.state();
      return Object.values(users).find(({ email }) => email === 'wren@acme.test')?.organizations;
    })
    .toEqual([expect.objectContaining({ name: 'Wren’s organization', is_creator: true })]);
});

test('every question can be skipped, and nothing is saved', async ({ app, backend, page }) => {
  await signUp(app, backend, page);
  await expect(questions(page)).toBeVisible();
  for (const title of ['make vesks about', 'Which field', 'together with colleagues']) {
    await expect(heading(page, title)).toBeVisible();
    await press(page, 'Skip');
  }
  await expect(questions(page)).toHaveCount(0);
  await expect(page.getByTestId('home')).toBeVisible();
  expect(await answersOfWren(backend)).toEqual([]);
});

test('a failed save goes out with the next answer', async ({ app, backend, page, problems }) => {
  problems.expect(/status of 503/);
  await backend.rule({ method: 'POST', path: RECORDS, status: 503, times: 1 });
  await signUp(app, backend, page);
  await page.getByRole('checkbox', { name: 'Sales' }).click();
  await press(page, 'Continue');
  await expect.poll(() => backend.requests('POST', RECORDS)).toHaveLength(1);
  await page.getByRole('radio', { name: 'Retail' }).click();
  await expect.poll(() => answersOfWren(backend)).toHaveLength(1);
  const [record] = await answersOfWren(backend);
  expect(Object.keys(record!.answers as object)).toEqual(['use_cases', 'industry']);
});

test('questions that can’t be loaded keep nobody out', async ({ app, backend, page, problems }) => {
  problems.expect(/status of 503/);
  await backend.rule({ path: '/staticfiles/vesks-ui/questionnaires/onboarding.json', status: 503 });
  await signUp(app, backend, page);
  await expect(page.getByTestId('home')).toBeVisible();
  await expect(questions(page)).toHaveCount(0);
});

test('a lost connection takes no answers away, and a mistyped code can be mended after them', async ({
  app,
  backend,
  page,
  problems,
}) => {
  problems.expect(/status of 404|ERR_INTERNET_DISCONNECTED/);
  await proveAddress(app, backend, page, { action: 'joinOrganization', code: 'QUIL7' });
  await giveNames(page);
  await page.getByRole('checkbox', { name: 'Sales' }).click();
  // A moment without a connection takes nothing away.
  await page.context().setOffline(true);
  await page.context().setOffline(false);
  await expect(page.getByRole('checkbox', { name: 'Sales' })).toBeChecked();
  for (const _ of ['topics', 'field', 'colleagues']) await press(page, 'Skip');

  const code = page.getByPlaceholder('Access code');
  await expect(code).toHaveValue('QUIL7');
  await code.fill('QUILL7');
  await press(page, 'Join');
  await expect(page.getByText('First week at Quillfern')).toBeVisible();
});

test('a reload costs a newcomer nothing', async ({ app, backend, page }) => {
  await proveAddress(app, backend, page);
  await page.reload();
  await giveNames(page);
  await expect(heading(page, 'What would you like to make vesks about?')).toBeVisible();
  const own = async () =>
    Object.values((await backend.state()).organizations).filter(({ name }) =>
      String(name).startsWith('Wren'),
    ).length;
  await expect.poll(own).toBe(1);

  await page.getByRole('checkbox', { name: 'Sales' }).click();
  await press(page, 'Continue');
  await expect.poll(() => answersOfWren(backend)).toHaveLength(1);
  await page.reload();
  await expect(heading(page, 'Which field')).toBeVisible();
});
