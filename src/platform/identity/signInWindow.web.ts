import { SHEET_RETURN } from '@/platform/links/sheetReturn.web';
import { createUuid } from '@/platform/random/createUuid';

/** How often the window is looked at, ms. */
const INTERVAL = 150;
const SIZE = { width: 480, height: 680 };

let shown: Window | null = null;

export function closeSignInWindow() {
  shown?.close();
}

/**
 * Opens an empty window in the middle of this one. What it returns leads it to a page and waits for
 * the address with which that leads back to ours; it fails when the user closes the window.
 */
export function openWindow() {
  const { width, height } = SIZE;
  const left = screenX + (outerWidth - width) / 2;
  const top = screenY + (outerHeight - height) / 2;
  const opened = window.open(
    '',
    '_blank',
    `popup,width=${width},height=${height},left=${left},top=${top}`,
  );
  if (!opened) throw new Error('The browser did not open a window to sign in.');
  shown = opened;

  return async (address: string) => {
    opened.location.href = address;
    while (!opened.closed) {
      await new Promise(resolve => setTimeout(resolve, INTERVAL));
      const answer = readAddress(opened);
      if (!answer.startsWith(SHEET_RETURN)) continue;
      opened.close();
      return answer;
    }
    throw new Error('The sign-in window was closed.');
  };
}

/** Only our own pages can be read; the provider's look like none. */
function readAddress(opened: Window) {
  try {
    return opened.location.href;
  } catch {
    return '';
  }
}

/** Asks a provider's page in such a window; fails when the user refuses there, too. */
export function openSignInWindow() {
  const show = openWindow();
  return async (address: string, asked: Record<string, string>) => {
    const state = createUuid();
    const query = { ...asked, state, redirect_uri: SHEET_RETURN, response_mode: 'fragment' };
    const { hash } = new URL(await show(`${address}?${new URLSearchParams(query)}`));
    const answer = new URLSearchParams(hash.slice(1));
    if (answer.get('state') !== state) throw new Error('The answer belongs to another sign-in.');
    const refusal = answer.get('error');
    if (refusal) throw new Error(`The sign-in page ended with "${refusal}".`);
    return answer;
  };
}
