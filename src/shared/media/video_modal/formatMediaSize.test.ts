import { expect, jest, test } from '@jest/globals';
import { formatMediaSize } from './formatMediaSize';

// Two factors that tell the directions apart.
jest.mock('@/ui/scaling/scaling', () => ({
  calcWidth: (size: number) => size * 2,
  calcHeight: (size: number) => size * 3,
}));

const limits = { maxWidth: 400, maxHeight: 300 };

test.each([
  ['wide', [1920, 1080], [800, 675]],
  ['square, on a phone', [500, 500], [800, 1200]],
  ['upright', [1080, 1920], [337.5, 900]],
  ['upright, wider than the limit', [900, 1000], [400, 900]],
  ['without a picture', [0, 0], [337.5, 900]],
])('%s media', (_name, [initialWidth, initialHeight], [width, height]) => {
  expect(formatMediaSize({ initialWidth, initialHeight, ...limits })).toEqual({ width, height });
});

test('a presentation stays wide enough to be read', () => {
  const narrow = { initialWidth: 100, initialHeight: 1000, ...limits };
  expect(formatMediaSize(narrow).width).toBe(60);
  expect(formatMediaSize({ ...narrow, isGoogleSlides: true }).width).toBe(580);
});
