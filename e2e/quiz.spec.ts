import type { Page } from '@playwright/test';
import type { AppPage } from './harness/AppPage';
import { chooseFile } from './harness/chooseFile';
import { dragOver } from './harness/dragOver';
import type { LocalBackend } from './harness/LocalBackend';
import { readClip } from './harness/readClip';
import { expect, test } from './test';

const PICTURE = 'src/assets/avatar/default_avatar.png';

const name = (page: Page) => page.getByTestId('name-your-quiz-input');
const nameDone = (page: Page) => page.getByTestId('name-your-quiz-continue-button');
const goOn = (page: Page) => page.getByTestId('tel-your-story-continue-btn');
const skip = (page: Page) => page.getByRole('button', { name: /^Skip/ }).last();
const back = (page: Page) => page.getByTestId('back-button-header').last();
const chooser = (page: Page) => page.getByRole('heading', { name: 'Add a question' });
const questions = (page: Page) => page.getByTestId('quiz-question');
// On phones the screen that is left shows for a moment longer.
const add = (page: Page) => page.getByTestId('create-question-button-quiz').last();
const finish = (page: Page) => page.getByTestId('finish-quiz-button').last();
const owner = (page: Page, title: string) =>
  page.getByTestId('edit-screen-button').and(page.getByRole('button', { name: title }));
const options = (page: Page, of: string) => page.getByRole('button', { name: `Options: ${of}` });

/** The quiz that was made last. */
const newest = async (backend: LocalBackend) =>
  Object.values((await backend.state()).playlists).at(-1);
const sharesOf = async (backend: LocalBackend) => {
  const shares = (await newest(backend))?.vesk_shares as {
    subject: string;
    playlist_section: string;
  }[];
  return shares.map(({ playlist_section, subject }) => `${playlist_section}: ${subject}`);
};

async function begin(app: AppPage, page: Page, title: string) {
  await app.signIn('ana@acme.test', { action: 'createQuiz' });
  await name(page).fill(title);
  await nameDone(page).click();
}

async function writeQuestion(page: Page, text: string) {
  await page.getByTestId('QuestionButtons-open-ended-btn').last().click();
  await page.getByTestId('QuestionSticker-input').fill(text);
  await saveQuestion(page);
}
const saveQuestion = (page: Page) =>
  page
    .getByTestId(/-continue-btn$/)
    .last()
    .click();

async function chooseIntro(page: Page, isWeb: boolean) {
  if (isWeb) {
    await page.getByTestId('file-dialog').last().setInputFiles(PICTURE);
    return;
  }
  await page.getByTestId('createIntroButtons-import-btn').click();
  await page.getByTestId('ImportMediaMenu-youtube-btn').click();
  await page.getByRole('button', { name: 'Continue', exact: true }).click();
}

// A card of the demo has lost its cover.
test.beforeEach(({ problems }) => problems.expect(/no-longer-there/));

test('a quiz gets a name, an intro, questions and settings', async ({
  app,
  backend,
  os,
  page,
  problems,
}) => {
  test.slow();
  problems.expect(/status of 500/);
  await app.signIn('ana@acme.test');
  await page.getByRole('button', { name: 'Create', exact: true }).last().click();
  await page.getByRole('button', { name: 'New quiz' }).click();
  await expect(name(page)).toBeFocused();
  await name(page).fill('Gas');
  await expect(nameDone(page)).toBeDisabled();
  await name(page).fill('Gas stoves');
  await nameDone(page).click();

  // A refused intro stays, and is saved once by the next try.
  await chooseIntro(page, os === 'web');
  await backend.rule({ path: '/api/vesks/*/intro/', status: 500, times: 1 });
  await goOn(page).click();
  await expect(page.getByTestId('refused-saves')).toContainText('isn’t saved yet: story');
  await expect(page.getByRole('dialog')).toBeHidden();
  await goOn(page).click();
  await expect(chooser(page)).toBeVisible();
  expect(await newest(backend)).toMatchObject({
    subject: 'Gas stoves',
    is_quiz: true,
    linked_cover_url: expect.stringContaining(os === 'web' ? '/files/' : '/vi/'),
  });
  expect(await backend.requests('POST', '/api/playlists/')).toHaveLength(1);

  // Back from the first question: it is not asked for again.
  await back(page).click();
  await expect(page.getByText('No questions yet')).toBeVisible();
  await add(page).click();
  await writeQuestion(page, 'What do you smell?');
  await expect(questions(page)).toHaveCount(1);
  await add(page).click();
  await writeQuestion(page, 'Who lights it?');
  await expect(questions(page)).toHaveCount(2);
  await expect
    .poll(() => sharesOf(backend))
    .toEqual(['intro: Gas stoves_intro', 'body: What do you smell?', 'body: Who lights it?']);

  await owner(page, 'Settings').click();
  await page.getByRole('switch', { name: /result/ }).click();
  await page.getByRole('button', { name: 'Colors and background' }).click();
  await page.getByRole('radio', { name: 'Color 2' }).first().click();
  await page.getByRole('button', { name: 'Close' }).click();
  await page.getByRole('button', { name: 'Done' }).click();
  await expect
    .poll(async () => {
      const posts = await backend.requests('POST');
      return posts.find(({ path }) => /playlists\/\d+\/settings/.test(path))?.body ?? {};
    })
    .toMatchObject({ show_report: false, background_color: '#26547C', background: null });

  await owner(page, 'Rename').click();
  await expect(name(page)).toHaveValue('Gas stoves');
  await name(page).fill('Stoves outdoors');
  await nameDone(page).click();
  await expect(page.getByRole('heading', { name: 'Stoves outdoors' })).toBeVisible();
  // What the server refuses holds nobody up, and is kept for another try.
  await backend.rule({ method: 'PATCH', path: '/api/playlists/*/', status: 500, times: 1 });
  await finish(page).click();
  await expect(page.getByRole('heading', { name: 'Quiz created' })).toBeVisible();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect.poll(() => newest(backend)).toMatchObject({ subject: 'Stoves outdoors' });
  await page.getByTestId('rename-quiz-input').fill('Stoves on tour');
  await expect.poll(() => newest(backend)).toMatchObject({ subject: 'Stoves on tour' });
  await page.getByRole('button', { name: 'Preview quiz' }).click();
  await expect(page.locator('iframe[src*="/quiz/"]')).toBeVisible();
  await page.getByRole('button', { name: 'Edit', exact: true }).click();
  await expect(questions(page)).toHaveCount(2);
  await back(page).click();
  await page.getByRole('button', { name: 'Back to my feed' }).click();
  await expect(
    page.getByTestId('feed-list').getByRole('button', { name: 'Stoves on tour' }),
  ).toBeVisible();
});

test('questions are changed, put in order and deleted', async ({
  app,
  backend,
  page,
  problems,
}) => {
  test.slow();
  problems.expect(/status of 500/);
  await begin(app, page, 'Knots');
  await skip(page).click();
  await writeQuestion(page, 'First knot?');
  await expect(questions(page)).toHaveCount(1);
  await add(page).click();
  await writeQuestion(page, 'Second knot?');
  await expect(questions(page)).toHaveCount(2);

  // The editor of a question shows no other one, and none when it can't be had.
  await backend.rule({ method: 'GET', path: '/api/vesks/*/', status: 500, times: 1 });
  await options(page, 'First knot?').click();
  await page.getByTestId('modal-button').filter({ hasText: 'Edit' }).click();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(page.getByTestId('QuestionSticker-input')).toHaveValue('First knot?');
  await page.getByTestId('QuestionSticker-input').fill('Which knot is first?');
  await saveQuestion(page);
  await expect(questions(page)).toHaveCount(2);
  await expect(questions(page).first()).toContainText('Which knot is first?');

  // For a moment the page still holds the quiz as it was under the editor, hidden.
  await page.getByTestId('question-number').filter({ visible: true }).first().press('ArrowDown');
  await expect(questions(page).first()).toContainText('Second knot?');
  // Dragged back.
  await dragOver(page, questions(page).last(), questions(page).first());
  await expect(page.getByTestId('question-number').first()).toHaveAccessibleName(/1\. .*Which/);

  await options(page, 'Second knot?').click();
  const remove = page.getByTestId('modal-button').filter({ hasText: 'Delete' });
  await remove.click();
  await page.getByRole('button', { name: 'Cancel' }).click();
  await remove.click();
  // What the server keeps stays in its quiz.
  await backend.rule({ method: 'DELETE', path: '/api/vesks/*/', status: 500, times: 1 });
  await page.getByRole('button', { name: 'Yes' }).click();
  await expect(page.getByTestId('refused-saves')).toContainText('“Second knot?” isn’t deleted yet');
  expect(await sharesOf(backend)).toHaveLength(2);
  await expect(questions(page)).toHaveCount(2);
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(questions(page)).toHaveCount(1);
  await expect.poll(() => sharesOf(backend)).toEqual(['body: Which knot is first?']);

  // Swiped away; a quiz without questions asks for one.
  await questions(page).hover();
  const row = (await questions(page).boundingBox())!;
  await page.mouse.move(row.x + 90, row.y + 30);
  await page.mouse.down();
  await page.mouse.move(row.x + 230, row.y + 30, { steps: 8 });
  await page.mouse.up();
  await questions(page).getByRole('button', { name: 'Delete' }).click();
  await page.getByRole('button', { name: 'Yes' }).click();
  await expect(chooser(page)).toBeVisible();
});

test('a question that another device has deleted leaves the quiz', async ({
  app,
  backend,
  page,
  problems,
}) => {
  problems.expect(/status of 404/);
  await begin(app, page, 'Knots');
  await skip(page).click();
  await writeQuestion(page, 'First knot?');
  await expect(questions(page)).toHaveCount(1);
  await add(page).click();
  await writeQuestion(page, 'Second knot?');
  await expect(questions(page)).toHaveCount(2);
  await backend.rule({ method: 'GET', path: '/api/vesks/*/', status: 404, times: 1 });
  await options(page, 'First knot?').click();
  await page.getByTestId('modal-button').filter({ hasText: 'Edit' }).click();
  await expect(page.getByTestId('toasts')).toContainText('This no longer exists');
  await expect(questions(page)).toHaveText([/Second knot/]);
  await expect(finish(page)).toBeEnabled();
});

test('a quiz that could not be saved is saved by another try', async ({
  app,
  backend,
  page,
  problems,
}) => {
  problems.expect(/status of 500/);
  await begin(app, page, 'Tents');
  // Back and forth: the name stays.
  await back(page).click();
  await expect(name(page)).toHaveValue('Tents');
  await nameDone(page).click();

  await backend.rule({ method: 'POST', path: '/api/playlists/', status: 500, times: 1 });
  await skip(page).click();
  await expect(page.getByText('Your quiz isn’t saved yet.')).toBeVisible();
  await expect(add(page)).toBeDisabled();
  await expect(finish(page)).toBeDisabled();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(chooser(page)).toBeVisible();
  await back(page).click();

  await finish(page).click();
  await expect(page.getByText('Add at least one question')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Preview quiz' })).toBeDisabled();
  await page.getByRole('button', { name: 'Back to my feed' }).click();

  // Opened again from its card, it goes on with the first question.
  await page.getByTestId('feed-list').getByRole('button', { name: 'Tents' }).click();
  await expect(chooser(page)).toBeVisible();
});

test('words typed for a quiz don’t go without a question', async ({ app, page }) => {
  const stay = page.getByRole('button', { name: 'Stay', exact: true });
  await begin(app, page, 'Kites');
  await back(page).click();
  await back(page).click();
  await expect(page.getByText('would be lost: new quiz.')).toBeVisible();
  await stay.click();
  await nameDone(page).click();
  await skip(page).click();
  await writeQuestion(page, 'Which wind?');
  await options(page, 'Which wind?').click();
  await page.getByTestId('modal-button').filter({ hasText: 'Edit' }).click();
  const text = page.getByTestId('QuestionSticker-input');
  await text.fill('How much wind?');
  await back(page).click();
  await expect(page.getByText('would be lost: question.')).toBeVisible();
  await stay.click();
  await expect(text).toHaveValue('How much wind?');
  await back(page).click();
  await page.getByRole('button', { name: 'Leave', exact: true }).click();
  await expect(questions(page)).toContainText('Which wind?');

  // A new one waits in the step before, and is asked for there.
  await add(page).click();
  await page.getByTestId('QuestionButtons-open-ended-btn').last().click();
  await text.fill('How long a line?');
  await back(page).click();
  await expect(page.getByTestId('AddQuestion-written-question-btn')).toBeVisible();
  await back(page).click();
  await expect(page.getByText('would be lost: question.')).toBeVisible();
});

test('nobody waits for the film of a quiz; one that was cut off is missed there', async ({
  app,
  backend,
  os,
  page,
}) => {
  await begin(app, page, 'Kayaks');
  const letGo = await backend.hold({ path: '/api/vesks/*/intro/', status: 500 });
  const chooseFilm = async () => {
    const source = os === 'web' ? /^Upload a file/ : /^Choose from the gallery/;
    await chooseFile(page.getByRole('button', { name: source }).last(), await readClip(page));
    if (os !== 'web') await page.getByRole('button', { name: 'Done', exact: true }).click();
    await goOn(page).click();
  };
  await chooseFilm();
  await expect(page.getByText('Your video is on its way')).toBeVisible();
  await page.getByRole('link', { name: 'Continue in the meantime' }).click();
  await writeQuestion(page, 'Who steers?');
  await expect.poll(() => sharesOf(backend)).toEqual(['intro: Kayaks_intro', 'body: Who steers?']);
  await expect
    .poll(() => newest(backend))
    .toMatchObject({ linked_cover_url: expect.stringContaining('/files/') });
  const introOf = async () => {
    const { vesks } = await backend.state();
    return Object.values(vesks).find(({ subject }) => subject === 'Kayaks_intro');
  };
  expect(await introOf()).toMatchObject({ vesk_sections: [{ type: 'content' }] });

  await page.reload();
  await letGo();
  await page.getByTestId('feed-list').getByRole('button', { name: 'Kayaks' }).click();
  await page.getByRole('button', { name: 'Edit', exact: true }).click();
  await expect(page.getByText('Your video didn’t arrive')).toBeVisible();
  await options(page, 'Intro').click();
  await page.getByTestId('modal-button').filter({ hasText: 'Edit' }).click();
  await chooseFilm();
  await expect(questions(page)).toHaveCount(1);
  await expect
    .poll(introOf)
    .toMatchObject({ vesk_sections: [{}, { type: 'intro', task_id: expect.any(String) }] });

  // It gives way to any kind.
  await options(page, 'Intro').click();
  await page.getByTestId('modal-button').filter({ hasText: 'Edit' }).click();
  await page.getByTestId('edit-button-intro').click();
  const sources = page.getByRole('dialog', { name: 'Replace your story' });
  await expect(sources.getByText('From YouTube, Google Slides and more')).toBeVisible();
});

test('a quiz that was only named goes on with its name after the end of a phone’s app', async ({
  app,
  os,
  page,
}) => {
  test.skip(os === 'web', 'phones end apps unasked');
  await app.signIn('ana@acme.test', { action: 'createQuiz' });
  await name(page).fill('Gas stoves');
  await page.evaluate(() => {
    Object.defineProperty(document, 'visibilityState', { value: 'hidden' });
    document.dispatchEvent(new Event('visibilitychange'));
  });
  await app.open();
  await page.getByTestId('refused-saves').getByRole('button', { name: 'Continue' }).click();
  await expect(name(page)).toHaveValue('Gas stoves');
});
