import { expect, test } from './test';

test('a code is pasted whole and corrected from any of its cells', async ({ app, page }) => {
  await app.open({ gallery: 'forms' });
  const code = page.getByRole('textbox', { name: 'Code', exact: true }).first();
  await code.click();
  await page.keyboard.type('9');
  await page.keyboard.insertText('12-34');
  await expect(code).toHaveValue('1234');
  await expect(code).not.toBeFocused();

  const { width, height } = (await code.boundingBox())!;
  await code.click({ position: { x: width * 0.3, y: height / 2 } });
  await expect(code).toHaveValue('1');
  await page.keyboard.type('5');
  await expect(code).toHaveValue('15');
});

test('fields and switches work by keyboard alone', async ({ app, page }) => {
  await app.open({ gallery: 'forms' });
  await page.getByTestId('email').focus();
  await page.keyboard.type('ana@acme.test');
  await page.keyboard.press('Enter');
  await expect(page.getByTestId('entered')).toHaveText('Entered 1 times');

  const password = page.getByLabel('Password', { exact: true });
  await password.fill('canoe');
  await expect(password).toHaveAttribute('type', 'password');
  await page.getByRole('button', { name: 'Show password' }).focus();
  await page.keyboard.press('Space');
  await expect(password).not.toHaveAttribute('type', 'password');
  await expect(password).toHaveValue('canoe');

  const captions = page.getByRole('switch', { name: 'Captions' });
  await captions.focus();
  for (const [key, isOn] of [
    ['Space', 'false'],
    ['Enter', 'true'],
  ]) {
    await page.keyboard.press(key);
    await expect(captions).toHaveAttribute('aria-checked', isOn);
  }
});

test('a name is accepted by Enter or its button, and given up by Escape', async ({ app, page }) => {
  await app.open({ gallery: 'name inputs' });
  const name = page.getByTestId('name-input').first();
  const accepted = page.getByTestId('accepted');

  await name.fill('Evacuation');
  await page.keyboard.press('Escape');
  await expect(name).toHaveValue('Fire drill');

  await name.fill('Evacuation');
  await page.keyboard.press('Enter');
  await expect(accepted).toHaveText('“Evacuation”, accepted 1 times');
  await expect(name).not.toBeFocused();
  // Longer than a field that was left waits for its button.
  await page.waitForTimeout(700);
  await expect(name).toHaveValue('Evacuation');

  await name.fill('Assembly point');
  await page.keyboard.press('Tab');
  await page.waitForTimeout(700);
  await page.keyboard.press('Enter');
  await expect(accepted).toHaveText('“Assembly point”, accepted 2 times');
});
