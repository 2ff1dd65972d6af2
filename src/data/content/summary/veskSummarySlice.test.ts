import { expect, test } from '@jest/globals';
import { setVeskToEdit } from '@/data/content/vesks/veskActions';
import { generateSummaryCard } from './generateSummaryCard';
import { getRndCardColor, summaryCardColors } from './summaryCardColors';
import * as slice from './veskSummarySlice';

const reduce = (...actions: Parameters<typeof slice.veskSummaryReducer>[1][]) =>
  actions.reduce(slice.veskSummaryReducer, slice.veskSummaryReducer(undefined, { type: '' }));

test('an untouched summary can be told: every reset brings the same card back', () => {
  const cards = [generateSummaryCard(false, undefined, undefined, 'Mind the gap')];
  const written = slice.setSummaryCards(cards);
  const empty = setVeskToEdit({ selectedVesk: { id: 1 }, summaryCardsState: [] });
  expect(reduce(written, slice.clearState())).toEqual(slice.summaryInitState);
  expect(reduce(written, slice.setCreatedSummary(true), empty)).toEqual({
    ...slice.summaryInitState,
    isCreated: true,
  });
});

test('cards of blanks only are dropped', () => {
  const cards = [' ', 'a'].map(text => generateSummaryCard(false, undefined, undefined, text));
  expect(reduce(slice.setSummaryCards(cards), slice.filterEmptyCards()).cards).toEqual([cards[1]]);
  expect(reduce(slice.filterEmptyCards()).cards).toEqual([]);
});

test('a new card differs in colour from the one before it', () => {
  const drawn = new Set(Array.from({ length: 400 }, () => getRndCardColor('#e0c5f6')));
  expect(drawn.size).toBe(7);
  expect(drawn).not.toContain('#e0c5f6');
  expect(generateSummaryCard(true, '#fbf7bf', summaryCardColors[2], 'x')).toMatchObject({
    text: 'x',
    color: '#e0c5f6',
  });
});
