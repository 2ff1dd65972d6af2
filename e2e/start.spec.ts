import { expect, test } from './test';

const FILES = '/staticfiles/vesks-ui';
const CONFIG = `${FILES}/config.json`;
const TRANSLATIONS = `${FILES}/translations/staging.json`;

const signIn = { name: 'Sign in', exact: true };
/** The sign-in page's own; its forms follow a moment later. Phones need their navigators at once. */
const SCRIPTS = { web: /\/(index|fields|forms)-/, phone: /\/(index|fields|forms|home)-/ };

test('opens with few scripts, and asks for each of its files once', async ({
  app,
  backend,
  os,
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
  const needed = SCRIPTS[os === 'web' ? 'web' : 'phone'];
  expect(scripts.filter(name => !needed.test(name))).toEqual([]);
  expect(scripts).not.toEqual([]);
});

test('the home comes with the answers that the page has asked for early, once each start', async ({
  app,
  backend,
  os,
  page,
}) => {
  const expectStart = async (count: number) => {
    await expect(page.getByTestId('feed-list')).toBeVisible();
    for (const path of ['accounts/user', 'organizations/12', 'feed'])
      await expect
        .poll(() => backend.requests(undefined, `/api/${path}/`), path)
        .toHaveLength(count);
  };
  await app.signIn('ana@acme.test');
  await expectStart(1);
  const calls = await backend.requests();
  const callers = calls
    .filter(({ path }) => /^.api.(accounts|organizations|feed|events)/.test(path))
    .map(({ headers }) =>
      ['x-platform', 'x-origin', 'x-vesks-session-id'].map(name => headers[name]),
    );
  expect(new Set(callers.map(String)).size, 'one launch, named by all its calls').toBe(1);
  expect(callers[0]).toEqual([os, 'native', expect.stringMatching(/\w{8,}/)]);
  // On the way back the browser would take what it has kept.
  await page.goto('about:blank');
  await page.goBack();
  await expectStart(2);
});

test('a home whose list is slow shows itself with grey cards', async ({ app, backend, page }) => {
  const letGo = await backend.hold({ path: '/api/feed/' });
  await app.signIn('ana@acme.test');
  await expect(page.getByTestId('home')).toBeVisible();
  await expect(page.locator('#splash')).toHaveCount(0);
  await letGo();
  await expect(page.getByRole('button', { name: 'Lifting canoes safely' })).toBeVisible();
});

test('calls leave at once, without a look into the cookies', async ({ app, backend, page }) => {
  await page.addInitScript(() =>
    Object.assign(CookieStore.prototype, { get: () => new Promise(() => undefined) }),
  );
  await app.signIn('ana@acme.test');
  await expect.poll(() => backend.requests('GET', '/api/playlists/900/')).toHaveLength(1);
});

test('reports that wait leave with the page', async ({ app, backend, page }) => {
  const REPORTS = '/api/common_services/crm/track';
  const counters = async () =>
    (await backend.reports(REPORTS)).map(({ event_counter }) => event_counter as number);
  await backend.rule({ path: REPORTS, delayMs: 4000 });
  await app.signIn('ana@acme.test');
  const card = { name: 'Lifting canoes safely' };
  await page.getByTestId('feed-list').getByRole('button', card).click();
  await expect(page.getByTestId('stats-overview')).toBeVisible();
  const early = await counters();
  await page.goto('about:blank');
  await expect.poll(async () => (await counters()).length).toBeGreaterThan(early.length + 5);
  const all = (await counters()).sort((a, b) => a - b);
  expect(all).toEqual(all.map((_, index) => index + 1));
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
    // After 6 s.
    const notice = page.getByText('This is taking longer than usual');
    await expect(notice).toBeVisible({ timeout: 12_000 });
    await expect(page.locator('#splash')).toHaveCount(0);
    await backend.dropRules();
    await page.getByRole('button', { name: 'Try again' }).click();
    await expect(page.getByRole('button', signIn)).toBeVisible();
  });
}

test.describe('without a connection', () => {
  test.use({ isFirstVisit: true });

  test('the start says so at once, and goes on when there is one', async ({
    app,
    page,
    problems,
  }) => {
    problems.expect(/ERR_FAILED/);
    await page.addInitScript(() =>
      Object.defineProperty(navigator, 'onLine', { value: false, configurable: true }),
    );
    await page.route('**/api/**', route => route.abort());
    // Without a network the app looks whether its own machine answers.
    await page.route('/', route =>
      route.request().method() === 'HEAD' ? route.abort() : route.fallback(),
    );
    await app.signIn('ana@acme.test');
    await expect(page.locator('#splash')).toHaveCount(0);
    const notice = page.getByText('You’re offline');
    await expect(notice).toBeVisible();
    expect(await page.getByText('This is taking longer than usual').count()).toBe(0);

    await page.unrouteAll();
    await page.evaluate(() => {
      Object.defineProperty(navigator, 'onLine', { value: true });
      dispatchEvent(new Event('online'));
    });
    await expect(page.getByTestId('feed-list')).toBeVisible();
    await expect(notice).toBeHidden();
  });
});

test('the page says so itself when its script does not come', async ({ app, page, problems }) => {
  problems.expect(/ERR_FAILED/);
  await page.route(/\/index-[^/]*\.js/, route => route.abort());
  await app.open();
  const again = page.getByRole('button', { name: 'Try again' });
  await expect(again).toBeVisible();
  await page.unrouteAll();
  await again.click();
  await expect(page.getByRole('button', signIn)).toBeVisible();
});

test('scripts that get lost once are asked for again', async ({ app, page, problems }) => {
  problems.expect(/ERR_FAILED|no-longer-there/);
  const lost = new Set<string>();
  await page.route(/\/scripts\//, (route, request) => {
    const url = request.url();
    if (lost.has(url)) return route.continue();
    lost.add(url);
    return route.abort();
  });
  await app.open();
  await page.getByRole('button', signIn).click();
  await expect(page.getByRole('textbox').first()).toBeVisible();

  await app.signIn('ana@acme.test');
  const card = { name: 'Lifting canoes safely' };
  await page.getByTestId('feed-list').getByRole('button', card).click();
  await page.getByTestId('stats-overview').click();
  await expect(page.getByTestId('stats-tab-overview')).toBeVisible();
  expect(lost.size).toBeGreaterThan(3);
});

test('a part of the app that does not come says so after a few tries', async ({
  app,
  page,
  problems,
}) => {
  problems.expect(/ERR_FAILED|no-longer-there|lazyPart/);
  let tries = 0;
  await page.route(/\/flows-[^/]*\.js/, route => {
    tries += 1;
    return route.abort();
  });
  await app.signIn('ana@acme.test');
  const card = { name: 'Lifting canoes safely' };
  await page.getByTestId('feed-list').getByRole('button', card).click();
  await expect(page.getByText('This part of the app couldn’t be loaded.')).toBeVisible();
  // Three for who opens it, and the home's own.
  expect(tries).toBeLessThan(5);
});
