import { defineConfig } from '@playwright/test';
import type { Os } from './e2e/harness/AppPage';
import { chromiumArguments, chromiumInPlace } from './scripts/chromium';

export default defineConfig<{ os: Os }>({
  testDir: 'e2e',
  outputDir: 'test-results',
  globalSetup: './e2e/harness/prepare.ts',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  retries: process.env.CI ? 1 : 0,
  // CI has the machine to itself.
  workers: process.env.CI ? '75%' : '50%',
  // Nothing that works gets near these, on a busy machine either: the browser alone may hold a file of its
  // cache back for 20 s.
  timeout: 120_000,
  expect: { timeout: 30_000 },
  use: {
    // A wrong locator shows in seconds.
    actionTimeout: 30_000,
    screenshot: 'only-on-failure',
    reducedMotion: 'reduce',
    launchOptions: {
      executablePath: chromiumInPlace(),
      args: chromiumArguments,
    },
  },
  projects: [
    { name: 'web', use: { os: 'web', viewport: { width: 1280, height: 800 } } },
    { name: 'phone', use: { os: 'ios', viewport: { width: 390, height: 844 }, hasTouch: true } },
  ],
});
