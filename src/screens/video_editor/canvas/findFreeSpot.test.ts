import { expect, test } from '@jest/globals';
import { edgesOf } from './drag/geometry';
import { findFreeSpot } from './findFreeSpot';

const frame = { width: 1080, height: 1920 };
const at = (x: number, y: number, width: number, height: number) =>
  edgesOf({ x, y, width, height, rotation: 0 });
const title = at(540, 960, 864, 200);
const subtitle = at(540, 1122, 864, 60);
const text = { width: 864, height: 60 };
const logo = { width: 300, height: 200 };

test.each<[string, typeof logo, (typeof title)[], 'above' | 'below', number, number]>([
  ['the middle when it is free', logo, [at(540, 300, 864, 200)], 'above', 540, 960],
  ['a logo above a title', logo, [title], 'above', 540, 728],
  ['a line below a title', text, [title], 'below', 540, 1122],
  ['the next line below that one', text, [title, subtitle], 'below', 540, 1214],
  ['beside another logo', logo, [at(370, 960, 340, 900)], 'above', 722, 960],
  ['above when all below is taken', text, [title, at(540, 1500, 864, 800)], 'below', 540, 798],
  ['the middle when there is no room', logo, [at(540, 960, 1000, 1800)], 'above', 540, 960],
])('%s', (_name, size, others, side, x, y) => {
  expect(findFreeSpot(size, others, frame, side)).toEqual({ x, y });
});
