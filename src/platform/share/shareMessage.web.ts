import { setToClipboard } from '@/platform/clipboard/setToClipboard';
import type { ShareMessage } from './shareType';

export const shareMessage: ShareMessage = async (message, _, title) => {
  if (!('share' in navigator)) return (await setToClipboard(message)) ? 'copied' : 'failed';
  try {
    await navigator.share({ text: message, title });
  } catch {
    // What becomes of the sheet is the user's own matter.
  }
  return 'offered';
};
