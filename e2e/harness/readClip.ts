import type { Page } from '@playwright/test';
import type { ClipName } from '../../backend/media/clips';

/** One of the backend's short films, as a file to choose. */
export async function readClip(page: Page, name: ClipName = 'statistics') {
  const answer = await page.request.get(`/clips/${name}.webm`);
  return { name: 'clip.webm', mimeType: 'video/webm', buffer: await answer.body() };
}
