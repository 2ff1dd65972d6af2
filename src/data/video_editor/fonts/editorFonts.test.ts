/*
 * Checks the font table against the files installed in node_modules, and pins which entry a query
 * finds first.
 */
import { existsSync } from 'node:fs';
import { expect, test } from '@jest/globals';
import { filterFonts, fonts, fontsByFileName } from './editorFonts';
import { fontPackageFile } from './fontPackageFile';

test('every font has a file of its own in the packages', () => {
  // Counted by file name, so two fonts that share a name would lower the number as well as a lost
  // font.
  expect(Object.keys(fontsByFileName)).toHaveLength(49);
  const missing = fonts.filter(font => !existsSync(`node_modules/${fontPackageFile(font)}`));
  expect(missing).toEqual([]);
});

// Without a weight the first entry of the family wins, here 900 upright. The weight '700' finds
// nothing because filterFonts compares strictly.
test.each([
  [{ label: 'Figtree', weight: 400, italic: true }, 'Figtree-Italic.ttf', 'Normal'],
  [{ label: 'NotoSans', weight: 400, italic: false }, 'NotoSans-Regular.ttf', 'Normal'],
  [{ label: 'Figtree', weight: 400, italic: false }, 'Figtree-Regular.ttf', 'Regular'],
  [{ label: 'NotoSans' }, 'NotoSans-Black.ttf', 'Black'],
  [{ label: 'Comfortaa', weight: 400, italic: true }, undefined, undefined],
  [{ label: 'Arimo', weight: '700' as unknown as number }, undefined, undefined],
])('%j finds %s', (query, fileName, weightLabel) => {
  const [found] = filterFonts(fonts, query);
  expect([found?.fileName, found?.weightLabel]).toEqual([fileName, weightLabel]);
});
