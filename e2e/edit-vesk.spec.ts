import type { Page } from '@playwright/test';
import type { LocalBackend } from './harness/LocalBackend';
import { expect, test } from './test';

/** A draft of the demo: nothing in it, and no cover. */
const EMPTY = { id: 326, name: 'Stocktaking, a first idea' };

const hub = (page: Page) => page.getByRole('heading', { name: 'Edit vesk' });
const card = (page: Page, name: string) =>
  page.getByTestId('feed-list').getByRole('button', { name });
const nameField = (page: Page) => page.getByTestId('name-input');
const section = (page: Page, name: string) => page.getByRole('button', { name });
const settings = (page: Page) => page.getByRole('button', { name: 'More options' }).last();
const homeButton = (page: Page) => page.getByRole('button', { name: 'Home', exact: true });
const veskOf = async (backend: LocalBackend, id: number) => (await backend.state()).vesks[id];

async function rename(page: Page, name: string) {
  await nameField(page).fill(name);
  await page.getByTestId('name-input-accept').click();
}

test.beforeEach(async ({ app, backend, page }) => {
  // The newest is the first card.
  await backend.changeState({
    vesks: { [EMPTY.id]: { created_at: new Date().toISOString() } },
  });
  await app.signIn('ana@acme.test');
  await expect(card(page, EMPTY.name)).toBeVisible();
});

test('a draft opens in its hub, which saves each change by itself', async ({ backend, page }) => {
  await card(page, EMPTY.name).click();
  await expect(hub(page)).toBeVisible();
  await expect(page.getByTestId('share-button-btn')).toBeDisabled();
  await rename(page, 'Counting the shelves');

  await settings(page).click();
  await page.getByRole('switch', { name: /Private/ }).click();
  await page.getByRole('switch', { name: /skip/ }).click();
  await page.getByRole('button', { name: 'Done' }).click();
  await expect
    .poll(() => veskOf(backend, EMPTY.id))
    .toMatchObject({ subject: 'Counting the shelves', is_private: true, skip_able: false });

  await section(page, 'Add: Question').click();
  await page.getByTestId('QuestionButtons-open-ended-btn').click();
  await page.getByTestId('QuestionSticker-input').fill('How many shelves?');
  await page.getByRole('button', { name: 'Save', exact: true }).click();
  await expect(hub(page)).toBeVisible();
  await expect(section(page, 'Question')).toContainText('Edited');
  await expect(page.getByTestId('share-button-btn')).toBeEnabled();

  await homeButton(page).click();
  await expect(card(page, 'Counting the shelves')).toBeVisible();
});

test('a refused name and setting are kept at home, too, saved by another try or given up', async ({
  backend,
  page,
  problems,
}) => {
  problems.expect(/status of 500/);
  const refused = page.getByTestId('refused-saves');
  const refusal = { method: 'PATCH', path: '/api/vesks/*/', status: 500, times: 1 };
  await card(page, EMPTY.name).click();
  await backend.rule(refusal);
  await rename(page, 'Counting the shelves');
  await homeButton(page).click();
  await page.getByRole('button', { name: 'Keep it' }).click();
  await expect(refused).toContainText('“Counting the shelves” isn’t saved yet: new name');
  await card(page, 'Counting the shelves').click();
  await expect(nameField(page)).toHaveValue('Counting the shelves');
  await refused.getByRole('button', { name: 'Try again' }).click();
  await expect
    .poll(() => veskOf(backend, EMPTY.id))
    .toMatchObject({ subject: 'Counting the shelves' });

  await backend.rule(refusal);
  await settings(page).click();
  await page.getByRole('switch', { name: /Private/ }).click();
  await page.getByRole('button', { name: 'Done' }).click();
  await expect(refused).toContainText('settings');
  await refused.getByRole('button', { name: 'Close' }).click();
  await page.getByRole('button', { name: 'Discard', exact: true }).click();
  await expect(refused).toBeHidden();
  await settings(page).click();
  await expect(page.getByRole('switch', { name: /Private/ })).not.toBeChecked();
});

test('several refused things take one line, which opens their list', async ({
  backend,
  page,
  problems,
}) => {
  problems.expect(/status of 500/);
  await backend.rule({ method: 'PATCH', path: '/api/vesks/*/', status: 500, times: 2 });
  for (const [before, after] of [
    ['Reading a weather map', 'Weather'],
    ['Fitting a rucksack in five steps', 'Rucksacks'],
  ]) {
    await card(page, before).click();
    await page.getByRole('button', { name: 'Edit', exact: true }).click();
    await rename(page, after);
    await page.goBack();
    await expect(hub(page)).toBeHidden();
    await page.goBack();
  }
  const refused = page.getByTestId('refused-saves');
  await expect(refused).toContainText('2 things aren’t saved yet');
  await refused.getByRole('button', { name: 'Show' }).click();
  const list = page.getByRole('dialog', { name: '2 things' });
  await expect(list.getByText('“Weather” isn’t saved yet: new name')).toBeVisible();
  await list.getByRole('button', { name: 'Try again' }).last().click();
  await expect(list).toBeHidden();
  await expect(refused).toContainText('“Weather” isn’t saved yet: new name');
});

test('the hub that could not be loaded is loaded on a second try', async ({
  backend,
  page,
  problems,
}) => {
  problems.expect(/status of 500/);
  const path = `/api/vesks/${EMPTY.id}/`;
  await backend.rule({ path, status: 500 });
  const letGo = await backend.hold({ path, status: 500 });
  await card(page, EMPTY.name).click();
  await expect(page.getByTestId('full-screen-loader')).toBeVisible();
  await letGo();
  const tryAgain = page.getByRole('button', { name: 'Try again' });
  await expect(tryAgain).toBeVisible();
  await backend.dropRules();
  await tryAgain.click();
  await expect(nameField(page)).toHaveValue(EMPTY.name);
});

test('an empty vesk is kept or deleted on the way home', async ({ backend, page, problems }) => {
  problems.expect(/status of 500/);
  await card(page, EMPTY.name).click();
  await homeButton(page).click();
  await page.getByRole('button', { name: 'Keep it' }).click();

  // The server refuses once.
  await backend.rule({ method: 'DELETE', path: '/api/vesks/*/', status: 500, times: 1 });
  await card(page, EMPTY.name).click();
  await settings(page).click();
  await page.getByRole('button', { name: 'Delete vesk' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Delete', exact: true }).click();
  await expect(page.getByTestId('refused-saves')).toContainText('isn’t deleted yet');

  await card(page, EMPTY.name).click();
  await expect(nameField(page)).toHaveValue(EMPTY.name);
  await homeButton(page).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Delete', exact: true }).click();
  await expect.poll(() => veskOf(backend, EMPTY.id)).toBeUndefined();
});

test('the intro of a failed video opens ahead of its vesk, and leads back home', async ({
  backend,
  page,
  problems,
}) => {
  problems.expect(/status of 500/);
  const broken = { id: 327, name: 'Repairing a zip in the field' };
  const path = `/api/vesks/${broken.id}/`;
  await backend.changeState({ vesks: { [broken.id]: { created_at: new Date().toISOString() } } });
  await page.reload();
  const again = page.getByRole('button', { name: 'Upload again' });
  await expect(again).toBeVisible();
  const before = (await backend.requests('GET', path)).length;

  await backend.rule({ path, status: 500, times: 1 });
  await again.click();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(page.getByRole('heading', { name: 'Your story' })).toBeVisible();
  expect((await backend.requests('GET', path)).length).toBe(before + 2);
  await page.getByTestId('back-button-header').last().click();
  await expect(card(page, broken.name)).toBeVisible();
});

test('a section opened by a link is saved, and leads to the hub', async ({
  app,
  backend,
  page,
}) => {
  const vesk = 305;
  await backend.rule({ path: `/api/vesks/${vesk}/`, delayMs: 300 });
  await app.signIn('ana@acme.test', {
    action: 'editVesk',
    vesk_id: String(vesk),
    section: 'question',
  });
  const text = page.getByTestId('QuestionSticker-input');
  await expect(text).toBeVisible();
  await text.fill('Which jacket?');
  await page.waitForTimeout(800);
  await expect(text).toHaveValue('Which jacket?');
  await page.getByRole('button', { name: 'Save', exact: true }).click();
  await expect(hub(page)).toBeVisible();
  await expect(section(page, 'Question')).toContainText('Edited');
});
