import type { Page } from '@playwright/test';

/** Errors in the page's console fail a test, unless it says that it expects them. */
export class Problems {
  private readonly found: string[] = [];
  /** One of the demo's covers is gone on purpose. */
  private readonly expected: RegExp[] = [/no-longer-there\.svg/];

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
