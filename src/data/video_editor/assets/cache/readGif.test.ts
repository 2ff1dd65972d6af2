import { readFileSync } from 'node:fs';
import { expect, test } from '@jest/globals';
import { makeSticker } from '../../../../../backend/media/sticker';
import { type GifFrame, readGif } from './readGif';
import { createGifPainter } from './showGif';

const size = { width: 2, height: 1 };
const frame = (left: number, red: number, disposalType: number): GifFrame => ({
  dims: { left, top: 0, width: 1, height: 1 },
  delay: 100,
  disposalType,
  patch: new Uint8ClampedArray([red, 0, 0, 255]),
  transparentIndex: 0,
});

class FakeImageData {
  constructor(readonly data: Uint8ClampedArray) {}
}

test.each([
  ['stay', 1, [1, 2]],
  ['are cleared', 2, [0, 2]],
  ['give back what was there', 3, [0, 2]],
])('frames that %s are drawn over one another, in a loop', (_, disposalType, second) => {
  Object.assign(globalThis, { ImageData: FakeImageData });
  const paint = createGifPainter({ size, frames: [frame(0, 1, disposalType), frame(1, 2, 1)] });
  const at = (seconds: number) => {
    let shown: number[] = [];
    const putImageData = ({ data }: ImageData) => {
      shown = [data[0], data[4]];
    };
    paint({ putImageData }, seconds);
    return shown;
  };
  expect([at(0), at(0.15), at(0.17), at(0.2), at(1.35)]).toEqual([
    [1, 0],
    second,
    [],
    [1, 0],
    second,
  ]);
});

test('a real file has all its frames', async () => {
  const file = readFileSync(await makeSticker());
  const bytes = file.buffer.slice(file.byteOffset, file.byteOffset + file.length);
  const { frames, size: found } = await readGif(bytes);
  expect([frames.length, found]).toEqual([24, { width: 240, height: 240 }]);
});
