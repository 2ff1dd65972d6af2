import type { Page } from '@playwright/test';
import hermesLacks from '../phone/hermesLacks.json';

/** The files for browsers may use it. */
const forBrowsers = ['Intl.DisplayNames'];

/** The phone app in a browser does without the built-ins that the phones' own engine lacks. */
export const lackAsPhones = (page: Page) =>
  page.addInitScript(
    paths => {
      for (const path of paths) {
        const steps = path.split('.');
        const name = steps.pop()!;
        let owner: Record<string, unknown> | undefined = globalThis as never;
        for (const step of steps) owner = owner?.[step] as typeof owner;
        if (owner) delete owner[name];
      }
    },
    hermesLacks.filter(path => !forBrowsers.includes(path)),
  );
