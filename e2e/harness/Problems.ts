import type { Page } from '@playwright/test';

/** Errors in the page's console fail a test, unless it says that it expects them. */
export class Problems {
  private readonly found: string[] = [];
  private readonly expected: RegExp[] = [
    // One of the demo's covers is gone on purpose.
    /no-longer-there\.svg/,
    // Without a network the app looks whether its own machine answers.
    /ERR_INTERNET_DISCONNECTED \(http:\/\/localhost:\d+\/\)/,
  ];

  watch(page: Page) {
    page.on('console', message => {
      if (message.type() !== 'error') return;
      this.found.push(`${message.text()} (${message.location().url})`);
    });
    page.on('pageerror', error => this.found.push(String(error.stack ?? error)));
  }

  /** The browser itself reports each failed request: `problems.expect(/status of 503/)`. */
  expect(...patterns: RegExp[]) {
    this.expected.push(...patterns);
  }

  unexpected() {
    return this.found.filter(problem => !this.expected.some(pattern => pattern.test(problem)));
  }
}
