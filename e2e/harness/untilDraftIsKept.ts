import { expect, type Page } from '@playwright/test';

/** The phones' video editor keeps a draft of every clip from the first moment on. */
export const untilDraftIsKept = (page: Page) =>
  expect
    .poll(() =>
      page.evaluate(
        () =>
          new Promise(resolve => {
            const opening = indexedDB.open('vesks-clips');
            opening.addEventListener('success', () => {
              const database = opening.result;
              const count = database.transaction('drafts').objectStore('drafts').count();
              count.addEventListener('success', () => {
                database.close();
                resolve(count.result);
              });
            });
          }),
      ),
    )
    .toBeGreaterThan(0);
