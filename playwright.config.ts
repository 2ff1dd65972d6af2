import { availableParallelism, totalmem } from 'node:os';
import { defineConfig } from '@playwright/test';
import type { Os } from './e2e/harness/AppPage';
import { chromiumInPlace, journeyArguments } from './scripts/chromium';

/** The same parts do the same in both apps: one of them shows it. */
const shownInWebApp = /(access|fields|hints|google-slides|password-reset|preview|session)\.spec/;
const shownInPhoneApp =
  /(bottom-panel|bottom-sheet|dialogs|phone-field|phone-sign-in|players|profile-completion|question-and-summary|vesk-screen)\.spec/;

/** What a browser and its backend may take, in bytes. */
const WORKER_SIZE = 1.5e9;
const workers = Math.min(availableParallelism(), Math.floor(totalmem() / WORKER_SIZE));

export default defineConfig<{ os: Os }>({
  testDir: 'e2e',
  testMatch: '**/*.spec.ts',
  outputDir: 'test-results',
  globalSetup: './e2e/harness/prepare.ts',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  workers: Math.max(workers, 1),
  // Nothing that works gets near these, on a busy machine either: the browser alone may hold a file of its
  // cache back for 20 s.
  timeout: 300_000,
  expect: { timeout: 60_000 },
  use: {
    // A wrong locator shows within a minute.
    actionTimeout: 60_000,
    screenshot: 'only-on-failure',
    reducedMotion: 'reduce',
    // Journeys name dates.
    timezoneId: 'UTC',
    launchOptions: {
      executablePath: chromiumInPlace(),
      args: journeyArguments,
      // Without it Chromium reads no file in a folder with an umlaut.
      env: { ...process.env, LC_ALL: 'C.UTF-8' },
    },
  },
  projects: [
    {
      name: 'web',
      testIgnore: shownInPhoneApp,
      use: { os: 'web', viewport: { width: 1280, height: 800 } },
    },
    {
      name: 'phone',
      testIgnore: shownInWebApp,
      use: { os: 'ios', viewport: { width: 390, height: 844 }, hasTouch: true },
    },
  ],
});
