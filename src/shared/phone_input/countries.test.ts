import { expect, test } from '@jest/globals';
import { languages } from '@/core/texts/languages';
import { listCountries, searchCountries } from './countries';
import { getFlagShapes } from './flagShapes';

test.each(languages)('phones name every country in $ownName', ({ code: language }) => {
  const unnamed = listCountries(language).filter(({ code, name }) => !name || name === code);
  expect(unnamed).toEqual([]);
});

test('every country has a flag', () => {
  const broken = listCountries('en').filter(({ code }) => {
    const shapes = getFlagShapes(code);
    return shapes.length === 0 || shapes.some(({ fill, d }) => /undefined|NaN/.test(fill + d));
  });
  expect(broken).toEqual([]);
});

test.each([
  ['en', 'united', ['AE', 'GB', 'US']],
  ['en', 'usa', ['US']],
  ['en', 'aland', ['AX', 'NZ']],
  ['en', 'korea', ['KP', 'KR']],
  ['he', 'ישראל', ['IL']],
  ['he', 'germany', ['DE']],
  ['de', 'osterreich', ['AT']],
  ['en', '00 353', ['IE']],
])('in "%s", "%s" finds its countries', (language, text, codes) => {
  const found = searchCountries(listCountries(language), text);
  expect(found.map(({ code }) => code)).toEqual(codes);
});
