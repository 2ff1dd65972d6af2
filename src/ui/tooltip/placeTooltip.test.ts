import { expect, test } from '@jest/globals';
import { placeTooltip, type Placement } from './placeTooltip';

const screen = { width: 400, height: 800 };
const bubble = { width: 200, height: 40 };
const anchorAt = (x: number, y: number) => ({ x, y, width: 60, height: 30 });

test.each<[string, number, number, Placement, Record<string, unknown>]>([
  ['above', 170, 400, 'top', { side: 'top', x: 100, y: 351, arrow: 100 }],
  ['below', 170, 400, 'bottom', { side: 'bottom', x: 100, y: 439, arrow: 100 }],
  ['below for want of room above', 170, 20, 'top', { side: 'bottom', y: 59 }],
  ['above for want of room below', 170, 760, 'bottom', { side: 'top', y: 711 }],
  ['clear of the left edge, still pointing', 0, 400, 'top', { x: 8, arrow: 22 }],
  ['clear of the right edge, still pointing', 340, 400, 'top', { x: 192, arrow: 178 }],
  ['with the arrow on the bubble', 390, 400, 'top', { x: 192, arrow: 186 }],
])('stands %s', (_, x, y, placement, place) => {
  expect(placeTooltip(anchorAt(x, y), bubble, screen, placement)).toMatchObject(place);
});

test('keeps clear of the parts of the screen it was told to', () => {
  const insets = { left: 50, top: 380 };
  const place = placeTooltip(anchorAt(0, 400), bubble, screen, 'top', insets);
  expect(place).toMatchObject({ side: 'bottom', x: 58 });
});
