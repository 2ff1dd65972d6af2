import type { Page } from '@playwright/test';
import { expect, test } from './test';

test.skip(({ os }) => os !== 'web', 'the side column is there while something is made');

const question = (page: Page) => page.getByTestId('QuestionSticker-input');
const dialog = (page: Page) => page.getByText('Leave without saving?');
const answer = (page: Page, name: 'Stay' | 'Leave') =>
  page.getByRole('button', { name, exact: true }).click();

test('no way out takes typed words along without a question', async ({ app, backend, page }) => {
  await app.signIn('ana@acme.test', { action: 'createVesk' });
  await page.getByRole('button', { name: 'Let’s start' }).click();
  await page.getByRole('button', { name: /^Skip/ }).last().click();
  await page.getByTestId('QuestionButtons-open-ended-btn').click();
  await question(page).fill('How far is the hut?');

  const ways = [
    () => page.getByRole('button', { name: 'Explore', exact: true }).click(),
    async () => {
      await page.getByRole('button', { name: 'Create', exact: true }).click();
      await page.getByRole('button', { name: 'New quiz' }).click();
    },
    async () => {
      await page.getByRole('button', { name: /^Organization/ }).click();
      await page.getByRole('button', { name: 'מרפאות קשתון', exact: true }).click();
    },
  ];
  for (const leave of ways) {
    await leave();
    await expect(page.getByText('would be lost: question.')).toBeVisible();
    await answer(page, 'Stay');
    await expect(dialog(page)).toBeHidden();
    await expect(question(page)).toHaveValue('How far is the hut?');
  }
  expect(await backend.requests('POST', '/api/vesks/')).toHaveLength(0);
  await page.keyboard.press('Escape');
  await page.getByTestId('my-vesks-tab-button').click();
  await answer(page, 'Leave');
  await expect(page.getByTestId('home')).toBeVisible();
  // At home there is nothing left to ask about.
  await page.getByRole('button', { name: 'Explore', exact: true }).click();
  await expect(dialog(page)).toBeHidden();
});

test('the hub marks what is not saved, and asks on the way home', async ({
  app,
  backend,
  page,
}) => {
  await app.signIn('ana@acme.test', { action: 'editVesk', vesk_id: '301', section: 'question' });
  await question(page).fill('What did you forget last time?');
  await page.getByTestId('back-button-header').last().click();
  const tile = page.getByRole('button', { name: /^Question/ });
  await expect(tile).toContainText('Not saved');
  const home = page.getByRole('button', { name: 'Home', exact: true });
  await home.click();
  await answer(page, 'Stay');
  await tile.click();
  await expect(question(page)).toHaveValue('What did you forget last time?');
  await expect(page.getByText('People have answered already')).toBeVisible();
  await page.getByRole('button', { name: 'Save', exact: true }).click();
  await expect(tile).not.toContainText('Not saved');

  // Who shares it means it as it is here.
  await tile.click();
  await question(page).fill('');
  await page.getByTestId('back-button-header').last().click();
  await page.getByTestId('preview-button').click();
  await expect(page.getByText(/^Learners can’t see this yet/)).toBeVisible();
  await answer(page, 'Stay');
  await tile.click();
  await question(page).fill('What do you forget most often?');
  await page.getByTestId('back-button-header').last().click();
  await page.getByTestId('preview-button').click();
  const shown = async () => JSON.stringify((await backend.state()).vesks[301]);
  await expect.poll(shown).toContain('What do you forget most often?');
  await page.goBack();
  await expect(tile).not.toContainText('Not saved');
  await home.click();
  await expect(page.getByTestId('home')).toBeVisible();
});
