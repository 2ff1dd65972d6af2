import type { Page } from '@playwright/test';

/** One of the backend's short films, as a file to choose. */
export async function readClip(page: Page) {
  const answer = await page.request.get('/clips/statistics.webm');
  return { name: 'clip.webm', mimeType: 'video/webm', buffer: await answer.body() };
}
