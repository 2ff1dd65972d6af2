import { calcFontSize } from '@/ui/scaling/scaling';

/** Small enough for the longest text that can be typed, and large enough to be read. */
const SMALLEST = calcFontSize(18);

/** The longer the text of a card, the smaller it is written. */
export function getNoteSizes(text: string) {
  const fontSize = Math.max(SMALLEST, calcFontSize(30) - 4 * Math.floor(text.length / 30));
  return { fontSize, lineHeight: 1.3 * fontSize };
}
