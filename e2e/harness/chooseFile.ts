import type { FileChooser, Locator } from '@playwright/test';

/** Presses what opens the browser's file dialog, and chooses there. */
export async function chooseFile(opener: Locator, file: Parameters<FileChooser['setFiles']>[0]) {
  const dialog = opener.page().waitForEvent('filechooser');
  await opener.click();
  await (await dialog).setFiles(file);
}
