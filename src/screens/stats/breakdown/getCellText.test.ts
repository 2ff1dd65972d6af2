import { expect, test } from '@jest/globals';
import type { DisplayMode } from '@/data/stats/statsRecords';
import { getCellText } from './getCellText';

const counts = (views_absolute: number, total_users_count?: number) => ({
  views_absolute,
  total_users_count,
});

const cases: [string, ReturnType<typeof counts>, DisplayMode, boolean, string][] = [
  ['a half goes up', counts(1, 8), 'percentage', false, '13%'],
  ['a third', counts(1, 3), 'percentage', true, '33%'],
  ['nobody there', counts(0, 0), 'percentage', false, '0%'],
  ['total unknown', counts(4), 'percentage', false, '0%'],
  ['of how many', counts(3, 12), 'absolute', false, '3/12'],
  ['of nobody', counts(0, 0), 'absolute', false, '0/0'],
  ['short', counts(3, 12), 'absolute', true, '3'],
];

test.each(cases)('a count as text: %s', (_name, record, displayMode, isShort, text) => {
  expect(getCellText(record, 'views', { displayMode, isShort })).toBe(text);
  expect(getCellText(record, 'comments', { displayMode, isShort })).toBeNull();
});
