/*
 * Checks the placement rules on small timelines written as text: each string is a layer, and each
 * entry in it gives an id, a type where it matters, and the start and end in seconds. The first
 * group places an item and compares the layers written back in the same notation, the second asks
 * for free room around neighbours, and the third looks up the buckets of the positions maps.
 * Layers are addressed as layer0, layer1 and so on, by their index.
 */
import { describe, expect, test } from '@jest/globals';
import { getAcceptTypes } from '@/data/video_editor/placement/layers';
import { linesOf, timelineOf } from '@/test/timelineVideo';
import { getMaxNoOverlapPosition, getMinNoOverlapPosition, isOverlapping } from './freeRoom';
import { placeItem, type PlaceRequest } from './placeItem';
import { getPositionsMapForTimelineLayers } from './positionsMaps';

describe('placing an item', () => {
  // Without a start or end, so the item has no length of its own unless a case gives it one.
  const clip = { id: 'new', type: 'video' } as const;
  // Title, layers before, what the case adds to the request, layers after. A case that names no
  // start places its item at 0.
  const cases: [string, string[], Partial<PlaceRequest>, string[]][] = [
    ['an empty layer takes it, for 8 s', [''], {}, ['new 0-8']],
    ['its own length counts', [''], { timelineItem: { ...clip, start: 3, end: 5 } }, ['new 0-2']],
    ['a film is as long as its file', [''], { assetSeconds: 20 }, ['new 0-20']],
    ['a file without a known length', [''], { assetSeconds: null }, ['new 0-8']],
    ['a length of 0 is none', [''], { duration: 0, assetSeconds: 3 }, ['new 0-3']],
    ['touching is no overlap', ['a 8-9'], {}, ['new 0-8, a 8-9']],
    ['only the last layer of its kind is tried', ['', 'a 5-9'], {}, ['', 'a 5-9', 'new 0-8']],
    [
      'sounds come first',
      ['a 0-9'],
      { timelineItem: { id: 'new', type: 'audio' } },
      ['new 0-8', 'a 0-9'],
    ],
    [
      'beside its kind',
      ['s:audio 0-9', 'a 0-9'],
      { timelineItem: { id: 'new', type: 'audio' } },
      ['s 0-9', 'new 0-8', 'a 0-9'],
    ],
    [
      'later ones make room, as far as needed',
      ['a 0-2, b 4-7, c 7-9, d 12-14'],
      { start: 2, duration: 4, layerId: 'layer0' },
      ['a 0-2, new 2-6, b 6-9, c 9-11, d 12-14'],
    ],
    [
      'a layer that takes other kinds is left alone',
      ['t:text 0-4'],
      { layerId: 'layer0' },
      ['t 0-4', 'new 0-8'],
    ],
    [
      'below a layer',
      ['a 0-4', 'b 0-4'],
      { beforeLayerId: 'layer1' },
      ['a 0-4', 'new 0-8', 'b 0-4'],
    ],
    [
      'above a layer',
      ['a 0-4', 'b 0-4'],
      { afterLayerId: 'layer0' },
      ['a 0-4', 'new 0-8', 'b 0-4'],
    ],
    [
      'again on its own layer',
      ['new 0-4, b 4-8'],
      { start: 9, duration: 4, layerId: 'layer0', removeExistingItem: true },
      ['b 4-8, new 9-13'],
    ],
  ];
  test.each(cases)('%s', (_, lines, request, expected) => {
    const config = timelineOf(lines);
    // The accept types are derived from the layers as they stand. An empty layer counts as one for
    // videos, which is why the clip can go there.
    const placed = placeItem(config, getAcceptTypes(config), {
      timelineItem: clip,
      start: 0,
      ...request,
    });
    expect(linesOf(placed.config)).toEqual(expected);
    expect(placed.faults).toEqual([]);
    const ends = Object.values(placed.config.itemsMap).map(({ end }) => end);
    // Holds for pushed items too: in the case with b, c and d the last end stays at 14.
    expect(placed.config.duration).toBe(Math.max(...ends));
  });

  // The video lands behind the text layer because both are visual. The index of the neighbour that
  // was not asked for is -1 as well.
  test('a neighbour that is gone is told, and the new layer stands beside its kind', () => {
    const config = timelineOf(['a 0-4', 't:text 0-4']);
    const request = { timelineItem: clip, start: 0, afterLayerId: 'gone' };
    const { config: after, faults } = placeItem(config, getAcceptTypes(config), request);
    expect(linesOf(after)).toEqual(['a 0-4', 't 0-4', 'new 0-8']);
    expect(faults).toMatchObject([{ data: { afterLayerIndex: -1, beforeLayerIndex: -1 } }]);
  });
});

describe('free room', () => {
  const config = timelineOf(['a 0-3, b 4.1-4.5, c 6-9', 'other 0-9']);
  // Leaving out c makes its own stretch count as free, as for an item that is being moved; hence 6
  // to 7 is not taken below.
  const on = { timelineLayerId: 'layer0', exceptIds: ['c'] };
  // In the last case the start lies inside b, 4.1-4.5, so the answer is b's end, to the right of
  // where the search began.
  test.each([
    ['to a short neighbour', { from: 6, min: 1 }, 4.5],
    ['to the bound', { from: 6, min: 5 }, 5],
    ['under the pointer', { from: 4.3, min: 4.2 }, 4.5],
  ])('to the left: %s', (_, search, position) => {
    expect(getMinNoOverlapPosition(config, { ...on, ...search }).position).toBe(position);
  });
  // From 3 to 9, a ends exactly at 3 and does not block, so b's start at 4.1 is the limit. With
  // nothing in the way the bound itself comes back, even when it lies left of the start.
  test.each([
    ['to a short neighbour', { from: 3, max: 9 }, 4.1],
    ['past the last', { from: 5, max: 20 }, 20],
    ['a bound on the left of the beginning', { from: 5, max: 4.6 }, 4.6],
  ])('to the right: %s', (_, search, position) => {
    expect(getMaxNoOverlapPosition(config, { ...on, ...search }).position).toBe(position);
  });
  // 3 to 4.1 touches a and b without overlapping either; 4.2 to 4.3 lies wholly inside b.
  test.each([
    [3, 4.1, false],
    [3, 4.2, true],
    [4.2, 4.3, true],
    [6, 7, false],
  ])('%d to %d is taken: %s', (start, end, isTaken) => {
    expect(isOverlapping(config, { ...on, start, end })).toBe(isTaken);
  });
});

describe('what is there in each second', () => {
  // The keys of the buckets that list an item, such as 1-2.
  const keysOf = (map: Record<string, { timelineItemId: string }[]>, item: string) =>
    Object.keys(map).filter(key => map[key].some(({ timelineItemId }) => timelineItemId === item));

  test('of an item on a layer', () => {
    // The duration is cut to 8 so that one item lies wholly behind the end. It covers no bucket,
    // yet still has one for its start and one for its end, the latter held to the last second of
    // the video.
    const config = { ...timelineOf(['a 1.5-3.2, late 10-12']), duration: 8 };
    const maps = getPositionsMapForTimelineLayers(config);
    expect(keysOf(maps.rootTimelineItemsPositionsMap, 'a')).toEqual(['1-2', '2-3', '3-4']);
    expect(keysOf(maps.rootStartTimelineItemsPositionsMap, 'a')).toEqual(['1-2']);
    expect(keysOf(maps.rootEndTimelineItemsPositionsMap, 'a')).toEqual(['3-4']);
    expect(keysOf(maps.rootTimelineItemsPositionsMap, 'late')).toEqual([]);
    expect(keysOf(maps.rootStartTimelineItemsPositionsMap, 'late')).toEqual(['10-11']);
    expect(keysOf(maps.rootEndTimelineItemsPositionsMap, 'late')).toEqual(['7-8']);
  });

  test('of an item in a group that starts later', () => {
    const { itemsMap, ...config } = timelineOf(['g:group 2-10@1'], {
      g: { timelineLayers: [{ id: 'inner', timeline: ['a', 'gone'] }] },
    });
    // The group starts at 2 with 1 s trimmed, so its inner times shift by 1: a runs from 1 to 4
    // but is visible only from 2. The id without a record is passed over.
    const items = { ...itemsMap, a: { id: 'a', type: 'video', start: 0, end: 3 } as const };
    const maps = getPositionsMapForTimelineLayers({ ...config, itemsMap: items });
    expect(keysOf(maps.timelineItemsPositionsMap, 'a')).toEqual(['2-3', '3-4']);
    expect(maps.timelineItemsPositionsMap['2-3'][0]).toMatchObject({
      startSecondsOffset: 1,
      minStart: 2,
      maxEnd: 10,
      parentGroupsPath: [{ timelineItemId: 'g' }],
    });
    expect(keysOf(maps.timelineItemsPositionsMap, 'g')).toEqual([]);
  });
});
