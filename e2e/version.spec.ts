import { expect, test } from './test';

test.skip(({ os }) => os === 'web', 'the web app has no store');

const lookup = '/stores/lookup';
const storeUrl = 'https://store.example/vesks';
const update = { name: 'Time for an update' };

test('a newer major version blocks the app, with the splash gone', async ({
  app,
  backend,
  page,
}) => {
  await backend.rule({ path: lookup, status: 200, body: { latestVersion: '2.0.0', storeUrl } });
  await app.signIn('ana@acme.test', { env: 'prod' });
  await expect(page.getByRole('dialog', update)).toBeVisible();
  await expect(page.locator('#splash')).toHaveCount(0);
  await page.keyboard.press('Escape');
  await page.waitForTimeout(500);
  await expect(page.getByRole('dialog', update)).toBeVisible();
});

const harmless = {
  'a newer minor version': { body: { latestVersion: '1.9.0', storeUrl } },
  'a version that is none': { body: { latestVersion: 'next', storeUrl } },
  'a page of another kind': { body: '<html>Sign in to the network</html>' },
  'an error': { status: 503 },
  'no answer': { drop: true },
  'an answer that never comes': { delayMs: 60_000 },
};

for (const [name, answer] of Object.entries(harmless)) {
  test(`${name} keeps nobody out`, async ({ app, backend, page, context, problems }) => {
    problems.expect(/status of (401|503)|ERR_/);
    await backend.rule({ path: lookup, status: 200, ...answer });
    await app.open({ env: 'prod' });
    // The start waits 3 s for it, no longer.
    await expect(page.locator('#splash')).toHaveCount(0, { timeout: 8000 });
    await expect(page.getByRole('dialog')).toHaveCount(0);
    // Only the running app says that the connection is gone.
    await context.setOffline(true);
    await expect(page.getByRole('alert')).toBeVisible();
  });
}
