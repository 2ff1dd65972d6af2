/*
 * Runs mergeVideos on small timelines written as text, one string per layer, and compares the
 * merged layers in the same notation. A case of the table gives the common start, what the server
 * has, what this tab has and the expected result.
 */
import { expect, test } from '@jest/globals';
import { linesOf, timelineOf } from '@/test/timelineVideo';
import { mergeVideos } from './mergeVideos';

const videoOf = (lines: string[], items: Parameters<typeof timelineOf>[1] = {}) => ({
  config: timelineOf(lines, items),
  usedIn: [],
  isDraft: true,
});

// In "both add at one place", b 4-6 is on the layer already when c 4-7 is put back. They overlap
// from 4 to 6, so c gets a layer of its own.
test.each([
  ['both add', ['a 0-4'], ['a 0-4, b 4-6'], ['a 0-4', 't:text 0-2'], ['a 0-4, b 4-6', 't 0-2']],
  [
    'both add at one place',
    ['a 0-4'],
    ['a 0-4, b 4-6'],
    ['a 0-4, c 4-7'],
    ['a 0-4, b 4-6', 'c 4-7'],
  ],
  ['one moves, one deletes', ['a 0-4, b 4-6'], ['a 0-4, b 5-7'], ['b 4-6'], ['b 5-7']],
  ['both change one item, this one later', ['a 0-4'], ['a 0-2'], ['a 0-3'], ['a 0-3']],
  ['both change one text', ['t:text 0-4'], ['t:text 0-2'], ['t:text 0-3'], ['t 0-3']],
  ['it is deleted here', ['a 0-4, b 4-6'], ['a 0-4, b 4-5'], ['a 0-4'], ['a 0-4']],
  ['it is deleted there', ['a 0-4, b 4-6'], ['a 0-4'], ['a 0-4, b 4-5'], ['a 0-4, b 4-5']],
  ['only the other tab has changed', ['a 0-4'], ['', 't:text 0-2'], ['a 0-4'], ['', 't 0-2']],
])('when %s', (_, base, stored, here, expected) => {
  const [before, there, now] = [base, stored, here].map(lines => videoOf(lines));
  const merged = mergeVideos(before, there, now);
  expect(linesOf(merged.config)).toEqual(expected);
  // With nothing changed elsewhere the very same object comes back, hence toBe.
  expect(mergeVideos(before, before, now)).toBe(now);
});

test('another order of layers stays, and so does what was done in a group', () => {
  const lines = ['a 0-4', 'g:group 0-4', 't:text 0-4'];
  const group = (text: string) => ({
    g: { timelineLayers: [{ id: 'inner', timeline: ['i'] }] },
    i: { id: 'i', type: 'text', start: 0, end: 4, text } as const,
  });
  const withInner = (text: string) => {
    const { g, i } = group(text);
    const video = videoOf(lines, { g });
    return { ...video, config: { ...video.config, itemsMap: { ...video.config.itemsMap, i } } };
  };
  // The server differs from the base only in the inner text, this tab only in the order of layers,
  // so the merge has to keep one change from each side.
  const [base, stored, here] = [withInner('old'), withInner('new'), withInner('old')];
  const [first, ...rest] = here.config.timelineLayers;
  here.config.timelineLayers = [...rest, first];
  const { config } = mergeVideos(base, stored, here);
  expect(linesOf(config)).toEqual(['g 0-4', 't 0-4', 'a 0-4']);
  expect(config.itemsMap.i.text).toBe('new');
});
