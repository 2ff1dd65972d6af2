import type { Page } from '@playwright/test';
import type { VeskRecord } from '@/data/content/records/veskRecords';
import type { AppPage } from './harness/AppPage';
import { dragOver } from './harness/dragOver';
import type { LocalBackend } from './harness/LocalBackend';
import { expect, test } from './test';

const question = (page: Page) => page.getByTestId('QuestionSticker-input');
const answers = (page: Page) => page.getByTestId('answer-input');
const card = (page: Page) => page.getByRole('textbox', { name: /^Card/ });
const goOn = (page: Page) => page.getByTestId(/-continue-btn$/).last();
const back = (page: Page) => page.getByTestId('back-button-header').last();
const texts = (page: Page) =>
  answers(page).evaluateAll(fields => fields.map(field => (field as HTMLTextAreaElement).value));

async function openQuestionStep(app: AppPage, page: Page) {
  await app.signIn('ana@acme.test', { action: 'createVesk' });
  await page.getByRole('button', { name: 'Let’s start' }).click();
  await page.getByRole('button', { name: 'Skip for now' }).click();
  await expect(page.getByRole('heading', { name: 'Add a question' })).toBeVisible();
}

const LESSON = 304;
const openSummary = (app: AppPage) =>
  app.signIn('ana@acme.test', {
    action: 'editVesk',
    vesk_id: String(LESSON),
    section: 'summary',
  });
const storedCards = async (backend: LocalBackend) =>
  ((await backend.state()).vesks[LESSON] as unknown as VeskRecord).vesk_sections.find(
    ({ type }) => type === 'summary',
  )?.summary_cards;

test('what is written outlives failures and the ways back and forth', async ({
  app,
  backend,
  page,
  problems,
}) => {
  problems.expect(/status of 500/);
  await openQuestionStep(app, page);
  await page.getByTestId('QuestionButtons-multichoice-btn').click();
  await expect(question(page)).toBeFocused();
  await page.keyboard.type('What do you do first?');
  await answers(page).first().fill('Run');
  await expect(page.getByRole('button', { name: /^Write something in each answer/ })).toBeVisible();
  await page.keyboard.press('Enter');
  await page.keyboard.type('Call for help');

  // Left by accident.
  await back(page).click();
  await page.getByRole('button', { name: /What do you do first/ }).click();
  await expect(question(page)).toHaveValue('What do you do first?');

  // The missing mark is told, then the server fails once.
  await page.getByRole('button', { name: 'Mark the correct answer to continue' }).click();
  await expect(page.getByRole('alert')).toContainText('Mark the correct answer');
  await page.getByRole('radio').nth(1).click();
  await backend.rule({ method: 'POST', path: '/api/vesks/*/question/', status: 500, times: 1 });
  await goOn(page).click();
  await expect(page.getByTestId('refused-saves')).toContainText('It’s our server');
  await expect(question(page)).toHaveValue('What do you do first?');
  await goOn(page).click();

  await page.getByTestId('SummaryNotes-continue-btn').click();
  await card(page).fill('Call for help first.');
  await page.getByRole('button', { name: 'Add card' }).click();
  await expect(card(page)).toHaveAccessibleName('Card 2 of 2');
  await card(page).fill('Then run.');
  await back(page).click();
  await page.getByTestId('SummaryNotes-continue-btn').click();
  await expect(card(page)).toHaveValue('Call for help first.');
  await goOn(page).click();

  await expect
    .poll(async () => {
      const { vesks } = await backend.state();
      // The newest.
      return Object.values(vesks).at(-1)?.vesk_sections;
    })
    .toMatchObject([
      {
        type: 'question',
        questions: [
          {
            text: 'What do you do first?',
            choices: [
              { text: 'Run', is_correct: false, order: 1 },
              { text: 'Call for help', is_correct: true, order: 2 },
            ],
          },
        ],
      },
      {
        type: 'summary',
        summary_cards: [
          { text: 'Call for help first.', order: 0 },
          { text: 'Then run.', order: 1 },
        ],
      },
    ]);
});

test('answers change places by mouse and by keyboard', async ({ app, page }) => {
  await openQuestionStep(app, page);
  await page.getByTestId('QuestionButtons-survey-btn').click();
  await question(page).fill('Which one do you like?');
  await answers(page).first().fill('One');
  for (const text of ['Two', 'Three']) {
    await page.keyboard.press('Enter');
    await page.keyboard.type(text);
  }
  const handle = (letter: string) => page.getByLabel(`Move answer ${letter}`);
  await dragOver(page, handle('C'), handle('A'));
  await expect.poll(() => texts(page)).toEqual(['Three', 'One', 'Two']);

  await handle('B').press('ArrowDown');
  await expect.poll(() => texts(page)).toEqual(['Three', 'Two', 'One']);
});

test('a saved question can be deleted, and the step begins anew', async ({
  app,
  backend,
  page,
  problems,
}) => {
  problems.expect(/status of 500/);
  await openQuestionStep(app, page);
  await page.getByTestId('QuestionButtons-open-ended-btn').click();
  await question(page).fill('How was it?');
  await goOn(page).click();
  await expect(page.getByTestId('SummaryNotes-continue-btn')).toBeVisible();
  await back(page).click();

  const confirm = page.getByTestId('confirm-delete-question');
  await backend.rule({ method: 'DELETE', path: '/api/vesks/*/question/', status: 500, times: 1 });
  await page.getByTestId('delete-btn').click();
  await confirm.click();
  await expect(page.getByTestId('refused-saves')).toContainText('It’s our server');
  await expect(question(page)).toHaveValue('How was it?');
  await confirm.click();

  await expect(page.getByRole('heading', { name: 'Add a question' })).toBeVisible();
  await expect(page.getByTestId('AddQuestion-written-question-btn')).toHaveCount(0);
  const { vesks } = await backend.state();
  expect(Object.values(vesks).at(-1)?.vesk_sections).toEqual([]);
});

test('cards of a saved vesk keep what was typed until they are saved', async ({
  app,
  backend,
  page,
}) => {
  await openSummary(app);
  await page.getByRole('button', { name: 'Card 2 of 6' }).last().click();
  await expect(card(page)).toHaveAccessibleName('Card 2 of 6');
  await card(page).fill('Clear the way.');
  await page.getByRole('button', { name: 'Color', exact: true }).click();
  await page.getByRole('radio', { name: 'Color 3' }).click();

  await back(page).click();
  await page.getByRole('button', { name: 'Summary' }).click();
  await page.getByRole('button', { name: 'Card 2 of 6' }).last().click();
  await expect(card(page)).toHaveValue('Clear the way.');
  await page.getByRole('button', { name: 'Save', exact: true }).click();
  await expect(page.getByRole('heading', { name: 'Edit vesk' })).toBeVisible();

  const cards = await storedCards(backend);
  expect(cards).toHaveLength(6);
  expect(cards?.[1]).toMatchObject({ text: 'Clear the way.', color: '#ffc5c5', order: 1 });
});

test('cards that are saved on the way to a share leave out the empty one', async ({
  app,
  backend,
  page,
}) => {
  await openSummary(app);
  await card(page).fill('Clear the way.');
  await page.getByRole('button', { name: 'Add card' }).click();
  await back(page).click();
  await page.getByRole('button', { name: 'Preview' }).click();

  const texts = async () => (await storedCards(backend))?.map(({ text }) => text);
  await expect.poll(texts).toContain('Clear the way.');
  expect(await texts()).not.toContain('');
});
