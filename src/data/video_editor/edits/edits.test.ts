import { describe, expect, test } from '@jest/globals';
import { getAcceptTypes } from '@/data/video_editor/placement/layers';
import { linesOf, timelineOf } from '@/test/timelineVideo';
import { getItemLook } from '@/data/video_editor/look/getItemLook';
import { getLookInGroups } from '@/data/video_editor/look/getLookInGroups';
import type { TimelineItem } from '@/data/video_editor/timelineVideoRecords';
import { cloneItem } from './cloneGroup';
import { enableSubtitles } from './generatedSubtitles';
import { groupItems } from './groupItems';
import { moveItems } from './moveItems';
import { moveToOwnLayer } from './moveToOwnLayer';
import { splitItem } from './splitItem';
import { swapWithNext } from './swapWithNext';
import { trimEnd, trimStart } from './trimItem';
import { ungroupItem } from './ungroupItem';

describe('trimming', () => {
  const cases: [string, { start?: number; end?: number; assetSeconds?: number }, string][] = [
    ['a:image 4-10', { start: 9.8 }, '9.5-10'],
    ['a:image 4-10', { start: -3 }, '0-10'],
    ['b:image 0-2, a:image 4-10', { start: -3 }, '2-10'],
    ['b:image 0-2, c:image 3.2-3.6, a:image 4-10', { start: 0 }, '3.6-10'],
    ['a 5-12@2', { start: 1, assetSeconds: 20 }, '3-12@0'],
    ['a 5-12@2', { end: 30, assetSeconds: 20 }, '5-23@2'],
    ['a 5-12', { end: 5.1, assetSeconds: 0.3 }, '5-5.3'],
    ['a:image 4-10, b:image 12-13', { end: 30 }, '4-12'],
    ['a:group 4-10@1', { start: 0 }, '3-10@0'],
    ['a:group 4-10@1', { end: 30 }, '4-30@1'],
  ];
  test.each(cases)('%s, %j: %s', (line, { start, end, assetSeconds }, expected) => {
    const config = timelineOf([line]);
    const trim = { item: config.itemsMap.a, timelineLayerId: 'layer0', assetSeconds };
    const item =
      start === undefined
        ? trimEnd(config, { ...trim, end: end! })
        : trimStart(config, { ...trim, start });
    const cut = item.trimStart === undefined ? '' : `@${item.trimStart}`;
    expect(`${item.start}-${item.end}${cut}`).toBe(expected);
  });
});

const ids = (items: Record<string, TimelineItem>) => Object.keys(items);

describe('splitting', () => {
  test('gives a second part that goes on where the first one ends', () => {
    const config = timelineOf(['a 2-10@1, b 10-12']);
    const split = { item: config.itemsMap.a, timelineLayerId: 'layer0', seconds: 6 };
    const placed = splitItem(config, getAcceptTypes(config), split)!;
    const names = { [placed.timelineItem.id]: 'second' };
    expect(linesOf(placed.config, names)).toEqual(['a 2-6@1, second 6-10@5, b 10-12']);
    for (const seconds of [1, 2, 10, 11]) {
      expect(splitItem(config, getAcceptTypes(config), { ...split, seconds })).toBeUndefined();
    }
  });

  test('leaves no gap in what is heard', () => {
    const config = timelineOf(['a 2-10']);
    const item = { ...config.itemsMap.a, fadeIn: 1, fadeOut: 2 };
    const split = { item, timelineLayerId: 'layer0', seconds: 6 };
    const placed = splitItem(config, getAcceptTypes(config), split)!;
    const fades = [placed.config.itemsMap.a, placed.timelineItem].map(({ fadeIn, fadeOut }) => [
      fadeIn,
      fadeOut,
    ]);
    expect(fades).toEqual([
      [1, undefined],
      [undefined, 2],
    ]);
  });

  test('a group is cut into two that have nothing in common', () => {
    const { config } = groupItems(timelineOf(['a 0-4, b 4-8', 't:text 0-8']), ['a', 'b', 't'])!;
    const [first] = Object.values(config.itemsMap).filter(({ type }) => type === 'group');
    const split = { item: first, timelineLayerId: config.timelineLayers[0].id, seconds: 3 };
    const placed = splitItem(config, getAcceptTypes(config), split)!;
    const second = placed.timelineItem;
    expect(second).toMatchObject({ start: 3, end: 8, trimStart: 3 });
    const inside = (group: TimelineItem) =>
      group.timelineLayers!.flatMap(({ id, timeline }) => [id, ...timeline]);
    expect(inside(second)).toHaveLength(5);
    expect(inside(second).filter(id => inside(first).includes(id))).toEqual([]);
    expect(ids(placed.config.itemsMap)).toEqual(
      expect.arrayContaining(second.timelineLayers!.flatMap(({ timeline }) => timeline)),
    );
  });
});

test('a copied group brings the groups in it', () => {
  const inner = groupItems(timelineOf(['a 0-4', 'b 0-4', 'c 0-9']), ['a', 'b'])!;
  const { config, groupId } = groupItems(inner.config, [inner.groupId, 'c'])!;
  const { items } = cloneItem(config.itemsMap, config.itemsMap[groupId]);
  expect(
    Object.values(items)
      .map(({ type }) => type)
      .sort(),
  ).toEqual(['group', 'group', 'video', 'video', 'video']);
  expect(ids(items).filter(id => id in config.itemsMap)).toEqual([]);
});

describe('groups', () => {
  test.each([
    [
      ['a 0-4, b 5-7', 't:text 1-3'],
      ['a', 't'],
      ['b 5-7', 'group 0-4'],
    ],
    [
      ['a 2-4, b 5-7', 's:audio 1-3'],
      ['b', 's'],
      ['a 2-4', 'group 1-7'],
    ],
    [
      ['a 0.1-0.3, b 0.7-1.3', 'c 0-9'],
      ['a', 'b'],
      ['group 0.1-1.3', 'c 0-9'],
    ],
  ])('%j: %j become one item, and what they were again', (lines, chosen, expected) => {
    const before = timelineOf(lines);
    const { config, groupId } = groupItems(before, chosen)!;
    expect(linesOf(config, { [groupId]: 'group' })).toEqual(expected);
    const { config: after, itemIds } = ungroupItem(config, groupId)!;
    expect([...itemIds].sort()).toEqual([...chosen].sort());
    for (const id of ids(before.itemsMap)) {
      expect(after.itemsMap[id]).toEqual(before.itemsMap[id]);
    }
    expect(
      linesOf(after)
        .flatMap(line => line.split(', '))
        .sort(),
    ).toEqual(
      linesOf(before)
        .flatMap(line => line.split(', '))
        .sort(),
    );
  });

  test('grouping and taking apart gives back the layers', () => {
    const before = timelineOf([
      's:audio 0-2, s2:audio 3-5',
      'a 0-4, b 4-8',
      't:text 0-1, t2:text 2-8',
    ]);
    const { config, groupId } = groupItems(before, ['s2', 'b', 't2'])!;
    expect(linesOf(ungroupItem(config, groupId)!.config)).toEqual(linesOf(before));
  });

  test('what a trimmed, moved, turned and scaled group shows stays there without it', () => {
    const grouped = groupItems(timelineOf(['a 0-4, b 4-8', 't:text 0-8'], { t: { x: 200 } }), [
      'a',
      'b',
      't',
    ])!;
    const look = { x: 300, y: 500, width: 540, height: 960, rotation: 30, opacity: 0.5 };
    const group = {
      ...grouped.config.itemsMap[grouped.groupId],
      ...look,
      start: 11,
      end: 14,
      trimStart: 5,
    };
    const config = {
      ...grouped.config,
      itemsMap: { ...grouped.config.itemsMap, [group.id]: group },
    };
    const { x, y, width, fontSize } = getLookInGroups(
      config.itemsMap.t,
      [group],
      config.resolution,
    );
    const { config: after, itemIds } = ungroupItem(config, group.id)!;
    expect(itemIds).toEqual(['b', 't']);
    expect(linesOf(after)).toEqual(['b 11-14@1', 't 11-14@5']);
    const shown = { x, y, width, fontSize, rotation: 30, opacity: 0.5 };
    expect(getItemLook(after.itemsMap.t, config.resolution)).toMatchObject(shown);
  });

  test('one item is no group, and no group can’t be taken apart', () => {
    const config = timelineOf(['a 0-4']);
    expect(groupItems(config, ['a', 'gone'])).toBeUndefined();
    expect(ungroupItem(config, 'a')).toBeUndefined();
  });
});

test('an item that has grown into the next one gets a layer just above', () => {
  const config = timelineOf(['a 0-6, b 4-8', 'c 0-9']);
  const { config: after } = moveToOwnLayer(config, getAcceptTypes(config), {
    timelineItemId: 'a',
  })!;
  expect(linesOf(after)).toEqual(['b 4-8', 'a 0-6', 'c 0-9']);
  expect(moveToOwnLayer(config, getAcceptTypes(config), { timelineItemId: 'c' })).toBeUndefined();
});

test('generated subtitles are hidden and shown again, without a trace', () => {
  const generatedMeta = { isSubtitlesOfTimelineItemId: 'a' };
  const { itemsMap } = timelineOf(['a 0-8', 's:text 0-4, kept:text 4-8', 'title:text 0-8'], {
    s: { generatedMeta },
    kept: { generatedMeta, enabled: true },
  });
  const hidden = enableSubtitles(itemsMap, false);
  expect(ids(hidden).filter(id => hidden[id].enabled === false)).toEqual(['s']);
  expect(enableSubtitles(hidden, true)).toEqual(itemsMap);
});

describe('several items move together', () => {
  const film = ['s:audio 0-9', 'a 0-4, b 4-8', 't:text 0-3, u:text 5-6', 'l:image 0-2'];
  test.each<[string, string[], number, number, string[]]>([
    ['onto free layers', ['t', 'u'], 1, 0, ['s 0-9', 'a 0-4, b 4-8', 'l 0-2', 't 0-3, u 5-6']],
    [
      'each as far as the others',
      ['b', 'u'],
      2,
      0,
      ['s 0-9', 'a 0-4', 't 0-3', 'l 0-2, b 4-8', 'u 5-6'],
    ],
    [
      'where there is room at their new time',
      ['l'],
      -2,
      8,
      ['s 0-9', 'a 0-4, b 4-8, l 8-10', 't 0-3, u 5-6'],
    ],
    [
      'sounds and pictures keep apart',
      ['s', 'a'],
      -1,
      0,
      ['s 0-9', 'a 0-4', 'b 4-8', 't 0-3, u 5-6', 'l 0-2'],
    ],
    [
      'not before the film begins',
      ['b', 'l'],
      1,
      -9,
      ['s 0-9', 'a 0-4', 't 0-3, u 5-6', 'b 4-8', 'l 0-2'],
    ],
    ['beyond the last layer', ['l'], 3, 0, film.map(line => line.replace(/:\w+/g, ''))],
  ])('%s', (_name, ids, layers, seconds, expected) => {
    const config = timelineOf(film);
    const moved = moveItems(config, getAcceptTypes(config), ids, { layers, seconds });
    expect(linesOf(moved)).toEqual(expected);
  });
});

test.each<['left' | 'right', string, string]>([
  ['left', 'b', 'b 0-2, a 2-6, c 7-9'],
  ['right', 'a', 'b 0-2, a 2-6, c 7-9'],
  ['left', 'a', 'a 0-4, b 4-6, c 7-9'],
  ['right', 'b', 'a 0-4, c 4-6, b 7-9'],
])('to the %s %s changes places with its neighbour', (way, id, expected) => {
  expect(linesOf(swapWithNext(timelineOf(['a 0-4, b 4-6, c 7-9']), id, way))).toEqual([expected]);
});
