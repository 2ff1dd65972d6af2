import { expect, test } from './test';

const FILES = '/staticfiles/vesks-ui';
const CONFIG = `${FILES}/config.json`;
const TRANSLATIONS = `${FILES}/translations/staging.json`;

const signIn = { name: 'Sign in', exact: true };
/** The sign-in page's own; its forms follow on their own a moment later. */
const SCRIPTS = /\/(index|forms)-[^/]*\.js$/;

test('opens with few scripts, and asks for each of its files once', async ({
  app,
  backend,
  page,
}) => {
  await app.open();
  await expect(page.getByRole('button', signIn)).toBeVisible();
  await expect(page.locator('#splash')).toHaveCount(0);
  for (const file of [CONFIG, TRANSLATIONS]) {
    expect(await backend.requests('GET', file)).toHaveLength(1);
  }
  const files = await page.evaluate(() =>
    performance.getEntriesByType('resource').map(entry => entry.name),
  );
  const scripts = files.filter(name => name.endsWith('.js'));
  expect(scripts.filter(name => !SCRIPTS.test(name))).toEqual([]);
  expect(scripts).not.toEqual([]);
});

const troubles = {
  'an error': { status: 503 },
  'a page of another kind': {
    status: 200,
    headers: { 'content-type': 'text/html' },
    body: '<html>Sign in to the network</html>',
  },
  'no answer': { drop: true },
};

for (const [name, trouble] of Object.entries(troubles)) {
  test(`${name} at the start is told after a while and got over`, async ({
    app,
    backend,
    page,
    problems,
  }) => {
    problems.expect(/status of 503|net::ERR_/);
    await backend.rule({ path: `${FILES}/**`, ...trouble });
    await app.open();
    await expect(page.getByText('This is taking longer than usual')).toBeVisible({
      timeout: 12_000,
    });
    await expect(page.locator('#splash')).toHaveCount(0);
    await backend.dropRules();
    await page.getByRole('button', { name: 'Try again' }).click();
    await expect(page.getByRole('button', signIn)).toBeVisible();
  });
}

test('the page says so itself when its script does not come', async ({ app, page, problems }) => {
  problems.expect(/ERR_FAILED/);
  await page.route(/\/index-[^/]*\.js/, route => route.abort(), { times: 1 });
  await app.open();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(page.getByRole('button', signIn)).toBeVisible();
});
