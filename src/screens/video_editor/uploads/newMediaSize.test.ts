import { expect, test } from '@jest/globals';
import { newMediaSize } from './newMediaSize';

const frame = { width: 1080, height: 1920 };

test.each([
  ['a film from a phone', 'video', 720, 1280, 1080, 1920],
  ['a film nearly of the frame’s shape', 'video', 1080, 1800, 1080, 1920],
  ['a film on its side', 'video', 1920, 1080, 1080, 608],
  ['a photo from a phone', 'image', 3024, 4032, 864, 1152],
  ['a portrait as large as the frame', 'image', 1440, 2560, 1080, 1920],
  ['a logo', 'image', 400, 200, 400, 200],
  ['a tiny logo', 'image', 40, 40, 324, 324],
  ['a film that has no size here', 'video', 0, 0, 1080, 1920],
])('%s', (_name, type, width, height, shownWidth, shownHeight) => {
  expect(newMediaSize(type, { width, height }, frame)).toEqual({
    width: shownWidth,
    height: shownHeight,
  });
});
