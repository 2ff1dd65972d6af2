import { expect, test } from '@jest/globals';
import { summaryCardColors } from '@/data/content/summary/summaryCardColors';
import { calcFontSize } from '@/ui/scaling/scaling';
import { getNoteSizes } from './getNoteSizes';
import { lightOrDark } from './lightOrDark';

test.each([
  ['#9b9b9b', 'white'],
  ['#9c9c9c', 'black'],
  ['#f76868', 'white'],
  ['blue', 'white'],
  ...summaryCardColors.map(({ cardColor }) => [cardColor, 'black']),
])('a text on %s is %s', (color, text) => expect(lightOrDark(color)).toBe(text));

test('long texts are written smaller, but never too small to be read', () => {
  const sizes = [29, 30, 150, 400].map(length => getNoteSizes('a'.repeat(length)).fontSize);
  const full = calcFontSize(30);
  expect(sizes).toEqual([full, full - 4, calcFontSize(18), calcFontSize(18)]);
});
