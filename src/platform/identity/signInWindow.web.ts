import { createUuid } from '@/platform/random/createUuid';

/** A page of ours without a script: providers send their answer there. */
export const RETURN_PAGE = `${location.origin}/signed-in.html`;

/** How often the window is looked at, ms. */
const INTERVAL = 150;
const SIZE = { width: 480, height: 680 };

let shown: Window | null = null;

export function closeSignInWindow() {
  shown?.close();
}

/**
 * Opens an empty window in the middle of this one. What it returns leads it to a provider's page
 * and waits for the answer; that fails when the user closes the window or refuses there.
 */
export function openSignInWindow() {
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

  return async (address: string, asked: Record<string, string>) => {
    const { state = createUuid(), ...others } = asked;
    const query = { ...others, state, redirect_uri: RETURN_PAGE, response_mode: 'fragment' };
    opened.location.href = `${address}?${new URLSearchParams(query)}`;
    const answer = await readAnswer(opened);
    if (answer.get('state') !== state) throw new Error('The answer belongs to another sign-in.');
    const refusal = answer.get('error');
    if (refusal) throw new Error(`The sign-in page ended with "${refusal}".`);
    return answer;
  };
}

async function readAnswer(opened: Window) {
  while (!opened.closed) {
    await new Promise(resolve => setTimeout(resolve, INTERVAL));
    const { href, hash } = readAddress(opened);
    if (!href.startsWith(RETURN_PAGE)) continue;
    opened.close();
    return new URLSearchParams(hash.slice(1));
  }
  throw new Error('The sign-in window was closed.');
}

/** Only our own pages can be read; the provider's look like none. */
function readAddress(opened: Window) {
  try {
    const { href, hash } = opened.location;
    return { href, hash };
  } catch {
    return { href: '', hash: '' };
  }
}
