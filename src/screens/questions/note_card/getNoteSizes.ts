import { calcFontSize } from '@/ui/scaling/scaling';

/** Reached at the longest text that can be typed; proposals of the AI may be longer. */
const SMALLEST_STEP = 5;

/** The longer the text of a card, the smaller it is written; its lines stay about as far apart. */
export function getNoteSizes(text: string) {
  const lines = text.split(/\r\n|\r|\n/).length;
  const fontSize = calcFontSize(30) - 4 * Math.min(SMALLEST_STEP, Math.floor(text.length / 30));
  return { fontSize, lineHeight: Math.max(fontSize, 34 - Math.max(lines, text.length / 35)) };
}
