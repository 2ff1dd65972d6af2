import { test as base, expect } from '@playwright/test';
import { AppPage } from './harness/AppPage';
import type { Os } from './harness/AppPage';
import { KeptPage } from './harness/KeptPage';
import { lackAsPhones } from './harness/lackAsPhones';
import { LocalBackend } from './harness/LocalBackend';
import { Problems } from './harness/Problems';

export { expect };

interface Options {
  /** Set by the project; `test.skip(({ os }) => os === 'web', 'phones only')`. */
  os: Os;
  /** What the backend holds at first: `test.use({ scenario: 'empty' })`. */
  scenario: 'demo' | 'empty';
  /**
   * Starts in a browser that doesn't know the app's files, and whose clock, scripts and kind may be changed:
   * `test.use({ isFirstVisit: true })`.
   */
  isFirstVisit: boolean;
}

interface Fixtures {
  app: AppPage;
  backend: LocalBackend;
  problems: Problems;
}

/** Every journey starts with fresh records and ends with a look at the page's console. */
export const test = base.extend<Options & Fixtures, { server: LocalBackend; keptPage: KeptPage }>({
  os: ['web', { option: true }],
  scenario: ['demo', { option: true }],
  server: [
    async ({}, use) => {
      const server = await LocalBackend.start();
      await use(server);
      server.stop();
    },
    { scope: 'worker' },
  ],
  backend: async ({ server, scenario }, use) => {
    await server.reset(scenario);
    await use(server);
  },
  isFirstVisit: [false, { option: true }],
  keptPage: [({}, use) => use(new KeptPage()), { scope: 'worker' }],
  context: async ({ browser, isFirstVisit, keptPage, server }, use) => {
    const context = isFirstVisit ? await browser.newContext() : await keptPage.take(browser);
    await use(context);
    if (isFirstVisit) await context.close();
    else await keptPage.empty(context, server.url);
  },
  page: async ({ context, os, viewport }, use) => {
    const page = context.pages()[0] ?? (await context.newPage());
    if (os !== 'web') await lackAsPhones(page);
    if (viewport) await page.setViewportSize(viewport);
    await use(page);
  },
  baseURL: ({ server }, use) => use(server.url),
  app: ({ page, backend, os }, use) => use(new AppPage(page, backend, os)),
  problems: [
    async ({ page }, use) => {
      const problems = new Problems();
      problems.watch(page);
      await use(problems);
      expect(problems.unexpected(), 'errors in the console').toEqual([]);
    },
    { auto: true },
  ],
});
