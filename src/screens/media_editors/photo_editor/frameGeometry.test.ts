import { expect, test } from '@jest/globals';
import { moveFrame, pullCorner, toPixels, turnFrame, WHOLE } from './frameGeometry';

const frame = { x: 0.2, y: 0.1, width: 0.5, height: 0.4 };

test('the frame stays in the picture, whatever is pulled how far', () => {
  expect(moveFrame(frame, 0.9, -0.9)).toEqual({ ...frame, x: 0.5, y: 0 });
  expect(pullCorner(frame, ['left', 'top'], -0.9, -0.9)).toMatchObject({ x: 0, y: 0 });
  const small = pullCorner(frame, ['right', 'bottom'], -0.9, -0.9);
  expect(small).toMatchObject({ x: 0.2, y: 0.1 });
  expect(small.width).toBeCloseTo(0.1);
});

test('it goes with the picture when that is turned, and four turns change nothing', () => {
  const turned = turnFrame(frame);
  expect(turned).toMatchObject({ x: 0.5, y: 0.2, width: 0.4, height: 0.5 });
  const whole = turnFrame(turnFrame(turnFrame(turned)));
  expect(whole.x).toBeCloseTo(frame.x);
  expect(whole.y).toBeCloseTo(frame.y);
});

test('its pixels never reach beyond the edge', () => {
  expect(toPixels(WHOLE, { width: 799, height: 533 })).toEqual({
    originX: 0,
    originY: 0,
    width: 799,
    height: 533,
  });
  const right = toPixels({ x: 0.4995, y: 0, width: 0.5005, height: 1 }, { width: 801, height: 9 });
  expect(right.originX + right.width).toBe(801);
});
