import { expect, test } from './test';

const open = { gallery: 'phone numbers' };

test('a phone number is grouped while it is typed, and the caret stays in its place', async ({
  app,
  page,
}) => {
  await app.open(open);
  const field = page.getByRole('textbox', { name: 'Phone number' }).first();
  const type = (text: string) => page.keyboard.type(text);
  const expectCaretAt = (at: number) =>
    expect.poll(() => field.evaluate((input: HTMLInputElement) => input.selectionStart)).toBe(at);

  await field.press('End');
  await type('2025550143');
  await expect(field).toHaveValue('+1 202 555 0143');
  await expect(page.getByTestId('phone')).toContainText('is complete');

  for (const _ of '0143') await field.press('ArrowLeft');
  // The gap before the caret is not what is meant to go.
  await field.press('Backspace');
  await expect(field).toHaveValue('+1 202 550 143');
  await expectCaretAt(9);
  await type('5');
  await expect(field).toHaveValue('+1 202 555 0143');
  await type('x');
  await expectCaretAt(10);

  await field.press('Home');
  await field.press('Delete');
  await expect(field).toHaveValue('+1');
});

test('pasted and filled-in numbers find their country', async ({ app, page }) => {
  await app.open(open);
  const field = page.getByRole('textbox', { name: 'Phone number' }).first();
  for (const [written, number] of [
    ['(202) 555-0143', '+1 202 555 0143'],
    ['00972 54-123-4567', '+972 54 123 4567'],
    ['0547654321', '+972 54 765 4321'],
    ['+44 (0)20 7946 0958', '+44 20 7946 0958'],
  ]) {
    await field.selectText();
    await page.keyboard.insertText(written);
    await expect(field).toHaveValue(number);
  }
});

test('a country is found by its name in any language or its code, and chosen by keyboard', async ({
  app,
  page,
}) => {
  await app.open({ ...open, lang: 'he' });
  const field = page.getByRole('textbox', { name: 'Phone number' }).first();
  const country = page.getByRole('button', { name: 'בחירת מדינה' }).first();
  for (const [wanted, dialCode] of [
    ['ישר', '+972'],
    ['brazil', '+55'],
    ['+353', '+353'],
  ]) {
    await country.press('Enter');
    const search = page.getByRole('combobox');
    await search.fill(wanted);
    await expect(page.getByRole('option')).toHaveCount(1);
    await search.press('Enter');
    await expect(field).toHaveValue(dialCode);
    await expect(field).toBeFocused();
  }

  await country.press('Enter');
  await page.getByRole('combobox').press('Escape');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(field).toHaveValue('+353');
  await expect(country).toBeFocused();
});
