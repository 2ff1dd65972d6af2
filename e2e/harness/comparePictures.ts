import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { runFfmpeg } from '../../backend/media/ffmpeg';

/** Small, so that only counts what one would see. */
const WIDTH = 180;
const HEIGHT = 320;
/** Between two values of red, green or blue. */
const CLEARLY = 34;

/** The pictures in a film, or the one in a file of a browser, as plain colours. */
export async function readPictures(file: Buffer) {
  const folder = mkdtempSync(join(tmpdir(), 'vesks-picture-'));
  try {
    const [from, to] = [join(folder, 'from'), join(folder, 'to')];
    writeFileSync(from, file);
    const filter = `scale=${WIDTH}:${HEIGHT}:flags=area`;
    await runFfmpeg(['-i', from, '-vf', filter, ...'-pix_fmt rgb24 -f rawvideo'.split(' '), to]);
    const colours = readFileSync(to);
    const size = WIDTH * HEIGHT * 3;
    return Array.from({ length: colours.length / size }, (_, index) =>
      colours.subarray(index * size, (index + 1) * size),
    );
  } finally {
    rmSync(folder, { recursive: true, force: true });
  }
}

/**
 * The share of pixels, in percent, whose colour lies beyond all that is around their place in the other
 * picture. Edges may thus lie one pixel, six of a film, beside each other.
 */
export function compare(one: Buffer, other: Buffer) {
  let count = 0;
  for (let y = 0; y < HEIGHT; y += 1) {
    for (let x = 0; x < WIDTH; x += 1) {
      const isOther = [0, 1, 2].some(part => {
        const value = one[(y * WIDTH + x) * 3 + part];
        const around = valuesAround(other, x, y, part);
        return value < Math.min(...around) - CLEARLY || value > Math.max(...around) + CLEARLY;
      });
      if (isOther) count += 1;
    }
  }
  return (100 * count) / (WIDTH * HEIGHT);
}

function valuesAround(picture: Buffer, x: number, y: number, part: number) {
  const values: number[] = [];
  for (let row = Math.max(0, y - 1); row <= Math.min(HEIGHT - 1, y + 1); row += 1) {
    for (let column = Math.max(0, x - 1); column <= Math.min(WIDTH - 1, x + 1); column += 1) {
      values.push(picture[(row * WIDTH + column) * 3 + part]);
    }
  }
  return values;
}
