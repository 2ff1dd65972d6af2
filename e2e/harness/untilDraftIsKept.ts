import { expect, type Page } from '@playwright/test';

/** The phones' video editor keeps a draft of every clip from the first moment on, as it was last cut (seconds). */
export const untilDraftIsKept = (page: Page, end = expect.any(Number)) =>
  expect
    .poll(() =>
      page.evaluate(
        () =>
          new Promise<number[]>(resolve => {
            const opening = indexedDB.open('vesks-clips');
            opening.addEventListener('success', () => {
              const database = opening.result;
              const all = database.transaction('drafts').objectStore('drafts').getAll();
              all.addEventListener('success', () => {
                database.close();
                resolve((all.result as { end: number }[]).map(draft => draft.end));
              });
            });
          }),
      ),
    )
    .toContainEqual(end);
