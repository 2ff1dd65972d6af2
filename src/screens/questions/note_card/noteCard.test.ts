import { expect, test } from '@jest/globals';
import { summaryCardColors } from '@/data/content/vesk_summary/summaryCardColors';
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

test('long texts are written smaller, and no number of lines makes them vanish', () => {
  const full = calcFontSize(30);
  expect([29, 30, 150, 400].map(length => getNoteSizes('a'.repeat(length)).fontSize)).toEqual([
    full,
    full - 4,
    full - 20,
    full - 20,
  ]);
  expect(getNoteSizes('a'.repeat(150)).lineHeight).toBeCloseTo(29.71);
  const { fontSize, lineHeight } = getNoteSizes('\n'.repeat(60));
  expect(lineHeight).toBe(fontSize);
});
