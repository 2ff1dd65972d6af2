import { describe, expect, test } from '@jest/globals';
import { getAcceptTypes } from '@/data/video_editor/placement/layers';
import { timelineOf } from '@/test/timelineVideo';
import { shiftItems } from '@/data/video_editor/edits/shiftItems';
import type { TimelineItemType } from '@/data/video_editor/timelineVideoRecords';
import { findDropPlace } from './findDropPlace';
import { findNeighbour } from './findNeighbour';
import { getRulerMarks } from './rulerMarks';
import { getSnapTargets, snapEdges } from './snapping';
import { ROW_HEIGHT, toRows } from './timelineLayout';

const config = timelineOf(['s:audio 0-9', 'a 0-4, b 4-8, c 10-12', 't:text 3-5']);

describe('an item is dropped', () => {
  test.each<[TimelineItemType, number, string]>([
    ['video', 1.5, 'layer1'],
    ['text', 0.5, 'layer0 of texts'],
    ['text', 1.05, 'border 1'],
    ['gif', 0.6, 'border 1'],
    ['video', 7, 'border 2'],
    ['audio', 2.5, 'sounds'],
    ['audio', 0.2, 'border 2'],
    ['audio', 9, 'border 3'],
  ])('%s at row %d: %s', (type, rows, expected) => {
    const names = { layer1: 'layer1', layer2: 'layer0 of texts', layer0: 'sounds' };
    const y = rows * ROW_HEIGHT;
    const { over, border } = findDropPlace(
      toRows(config.timelineLayers),
      getAcceptTypes(config),
      type,
      y,
    );
    const place = over.type === 'layer' ? names[over.layer.id as 'layer0'] : `border ${border}`;
    expect(place).toBe(expected);
  });

  test('on an empty timeline', () => {
    expect(findDropPlace([], {}, 'video', 30)).toMatchObject({ border: 0 });
  });
});

test.each([
  [[3.95, 7.95], 0.05, 4],
  [[4.4, 8.4], 0, null],
  [[0.09], -0.09, 0],
])('edges at %j move by %d to hold at %s', (edges, by, at) => {
  const snap = snapEdges(edges, getSnapTargets(config, ['b'], 20), 50);
  expect(snap.by).toBeCloseTo(by);
  expect(snap.at).toBe(at);
});

test.each([
  [['b'], 1, ['b 5-9']],
  [['b'], 9, ['b 6-10']],
  [['a', 'b'], 9, ['a 2-6', 'b 6-10']],
  [['a', 't'], -2, ['a 0-4', 't 3-5']],
])('%j moved by %d: %j', (ids, by, expected) => {
  const items = shiftItems(config, ids, by);
  expect(ids.map(id => `${id} ${items[id].start}-${items[id].end}`)).toEqual(expected);
});

test.each([
  ['a', 'ArrowRight', 'b'],
  ['a', 'ArrowLeft', undefined],
  ['t', 'ArrowDown', 'a'],
  ['c', 'ArrowUp', 't'],
  ['c', 'ArrowDown', 's'],
])('from %s, %s leads to %s', (id, key, next) => {
  expect(findNeighbour(config, id, key)).toBe(next);
});

test.each([
  [0, 10, 50, ['0:00', '0:02', '0:04', '0:06', '0:08', '0:10']],
  [59, 61.2, 150, ['0:59.0', '0:59.5', '1:00.0', '1:00.5', '1:01.0']],
  [0, 900, 0.5, ['0:00', '5:00', '10:00', '15:00']],
])('from %d to %d s at %d pixels per second the ruler says %j', (from, to, scale, expected) => {
  const labels = getRulerMarks(from, to, scale).flatMap(({ label }) => label ?? []);
  expect(labels).toEqual(expected);
});
