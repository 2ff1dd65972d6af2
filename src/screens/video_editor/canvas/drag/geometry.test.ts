import { describe, expect, test } from '@jest/globals';
import { edgesOf, gripPlace, resizeBox, turnTowards, type Box, type Grip } from './geometry';
import { snapMove } from './snapMove';
import { snapResize } from './snapResize';

const box: Box = { x: 500, y: 400, width: 300, height: 200, rotation: 0 };
const near = (value: number) => expect.closeTo(value, 6) as unknown as number;

describe('resizing', () => {
  const corners: Grip[] = [
    [-1, -1],
    [1, -1],
    [1, 1],
    [-1, 1],
  ];

  test.each([0, 30, 90, -135])(
    'leaves the opposite corner in its place, turned by %d',
    rotation => {
      const turned = { ...box, rotation };
      for (const grip of corners) {
        const opposite = grip.map(side => -side) as unknown as Grip;
        const resized = resizeBox(turned, grip, { x: 720, y: 130 }, false);
        const [before, after] = [gripPlace(turned, opposite), gripPlace(resized, opposite)];
        expect(after).toEqual({ x: near(before.x), y: near(before.y) });
        expect(resized.width / resized.height).toBeCloseTo(1.5);
      }
    },
  );

  test('a free corner follows the pointer, also when turned', () => {
    const pointer = { x: 900, y: 700 };
    const resized = resizeBox({ ...box, rotation: 20 }, [1, 1], pointer, true);
    expect(gripPlace(resized, [1, 1])).toEqual({ x: near(900), y: near(700) });
  });

  test('a side changes one length only, and nothing turns inside out', () => {
    expect(resizeBox(box, [1, 0], { x: 800, y: 0 }, false)).toMatchObject({
      width: 450,
      height: 200,
      x: 575,
    });
    const crushed = resizeBox(box, [1, 1], { x: 0, y: 0 }, false);
    expect(Math.max(crushed.width, crushed.height)).toBeCloseTo(24);
  });
});

test.each([
  [{ x: 500, y: 0 }, false, 0],
  [{ x: 900, y: 410 }, false, 90],
  [{ x: 500, y: 900 }, false, -180],
  [{ x: 640, y: 100 }, false, 25],
  [{ x: 640, y: 100 }, true, 30],
])('turned towards %j it stands at an angle that holds', (pointer, isStepped, expected) => {
  expect(turnTowards(box, pointer, isStepped)).toBe(expected);
});

test('a move is held by the nearest line within reach, on each axis by itself', () => {
  const frame = { left: 0, top: 0, right: 1080, bottom: 1920 };
  const other = { left: 345, top: 900, right: 600, bottom: 1000 };
  const moved = edgesOf({ ...box, x: 500, y: 1500 });
  expect(snapMove(moved, [frame, other], 8)).toEqual({
    step: { x: -5, y: 0 },
    guides: [{ axis: 'x', at: 345 }],
  });
  expect(snapMove(moved, [frame], 8)).toEqual({ step: { x: 0, y: 0 }, guides: [] });
});

test('an edge that is drawn near a line is held there, and the shape is kept', () => {
  const frame = { left: 0, top: 0, right: 1080, bottom: 1920 };
  const pointer = { x: 1075, y: 783 };
  const corner = snapResize({ box, grip: [1, 1], pointer, isFree: false }, [frame], 8);
  expect(corner.guides).toEqual([{ axis: 'x', at: 1080 }]);
  expect(gripPlace(corner.box, [1, 1]).x).toBeCloseTo(1080);
  expect(gripPlace(corner.box, [-1, -1])).toEqual({ x: near(350), y: near(300) });
  expect(corner.box.width / corner.box.height).toBeCloseTo(1.5);

  const side = snapResize(
    { box, grip: [0, 1], pointer: { x: 0, y: 955 }, isFree: false },
    [frame],
    8,
  );
  expect(side.guides).toEqual([{ axis: 'y', at: 960 }]);
  expect(side.box).toMatchObject({ width: 300, height: near(660) });

  const turned = { ...box, rotation: 10 };
  expect(
    snapResize({ box: turned, grip: [1, 1], pointer, isFree: false }, [frame], 8).guides,
  ).toEqual([]);
});
