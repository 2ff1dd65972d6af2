import type { Page } from '@playwright/test';
import type { LocalBackend } from './LocalBackend';

export type Os = 'web' | 'ios' | 'android';

/** The app under test: the web app or, told by the project, the phone app. */
export class AppPage {
  constructor(
    private readonly page: Page,
    private readonly backend: LocalBackend,
    private readonly os: Os,
  ) {}

  /** Opens the app, with a query such as `{ action: 'createVesk' }`. */
  async open(query: Record<string, string> = {}) {
    const isWeb = this.os === 'web';
    const asked = new URLSearchParams(isWeb ? query : { os: this.os, ...query });
    await this.page.goto(`${isWeb ? '/' : '/phone/app'}?${asked}`);
  }

  /** Opens the app as somebody who is signed in. */
  async signIn(email: string, query: Record<string, string> = {}) {
    await this.open({ ...query, token: await this.backend.signIn(email) });
  }
}
