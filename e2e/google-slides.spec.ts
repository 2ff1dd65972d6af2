import { expect, test } from './test';

const PROCEED = 'GoogleSlides-continue-button';
const VALIDATE = '/api/media/google_slides/validate/';

const embed = (site: string, path: string) =>
  `<iframe src="${site}${path}" frameborder="0" width="960" height="569" allowfullscreen="true"></iframe>`;

test('a presentation is checked, shown and taken over', async ({
  app,
  backend,
  page,
  problems,
}) => {
  problems.expect(/status of 400/);
  await app.signIn('ana@acme.test', { action: 'createVesk' });
  await page.getByRole('button', { name: /start/i }).click();
  await page.getByRole('button', { name: /^Import/ }).click();
  await page.getByTestId('ImportMediaMenu-google-slides-btn').click();

  // The explainer stands open until the first import.
  await page.getByRole('button', { name: 'Close' }).click();
  const field = page.getByRole('textbox', { name: 'Paste the embed code here' });
  await field.fill('https://docs.google.com/presentation/d/e/1/embed');
  await expect(page.getByRole('alert')).toContainText('This isn’t an embed code');
  await field.fill(embed(backend.url, '/slides/99/embed'));
  await expect(page.getByRole('alert')).toContainText('There is no such presentation');
  await expect(page.getByTestId(PROCEED)).toHaveCount(0);

  // A slow answer for an earlier code says nothing about the one in the field.
  await backend.rule({ path: VALIDATE, times: 1, delayMs: 1000 });
  await field.fill(embed(backend.url, '/slides/2/embed'));
  await page.waitForTimeout(500);
  await field.fill(embed(backend.url, '/slides/1/embed?delayms=5000&loop=true'));
  await expect(page.frameLocator('iframe').getByText('Welcome to Quillfern')).toBeVisible();
  await page.getByTestId(PROCEED).click();

  await expect(field).toHaveCount(0);
  await expect(page.locator('iframe')).toHaveCount(1);
  await expect(page.frameLocator('iframe').getByText('Welcome to Quillfern')).toBeVisible();
  await page.getByRole('button', { name: 'Continue' }).click();
  await expect.poll(() => backend.requests('POST', '/api/media/google_slides/')).toHaveLength(1);
  const [{ body }] = await backend.requests('POST', '/api/media/google_slides/');
  expect(body).toMatchObject({ embed_version: '1', delayms: 5000, loop: true, start: false });
});
