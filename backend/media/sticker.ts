import { readFile, writeFile } from 'node:fs/promises';
import { localAddress } from '../server/localAddress';
import { runFfmpeg } from './ffmpeg';
import { makeOnce } from './makeOnce';

export const sticker = { size: 240, frames: 24 };
const FRAMES_PER_S = 12;
/** Begins what a GIF says about a frame. */
const FRAME = Buffer.from([0x21, 0xf9, 0x04]);

export const stickerAddress = () => localAddress('/clips/sun.gif');

/** A sun whose rays turn, on a transparent ground. */
export const makeSticker = () =>
  makeOnce('sun.gif', async path => {
    const { size, frames } = sticker;
    const input = `-f rawvideo -pix_fmt rgba -s ${size}x${size} -r ${FRAMES_PER_S} -i -`;
    const palette =
      'split[a][b];[a]palettegen=reserve_transparent=1[p];[b][p]paletteuse=alpha_threshold=128';
    const pictures = Array.from({ length: frames }, (_, frame) => drawSun(size, frame / frames));
    const whole = ['-gifflags', '-offsetting-transdiff'];
    await runFfmpeg([...input.split(' '), '-filter_complex', palette, ...whole, path], pictures);
    await writeFile(path, clearAfterEachFrame(await readFile(path)));
  });

/** Older programs let each picture shine through the next one's transparent parts. */
function clearAfterEachFrame(gif: Buffer) {
  for (let at = gif.indexOf(FRAME); at >= 0; at = gif.indexOf(FRAME, at + 1)) {
    const isFrame = gif[at + 7] === 0 && gif[at + 8] === 0x2c;
    if (isFrame) gif[at + 3] = (gif[at + 3] & ~0b11100) | 0b01000;
  }
  return gif;
}

function drawSun(size: number, progress: number) {
  const pixels = Buffer.alloc(size * size * 4);
  for (let y = 0, at = 0; y < size; y += 1) {
    for (let x = 0; x < size; x += 1, at += 4) {
      const [across, down] = [x - size / 2, y - size / 2];
      const radius = Math.hypot(across, down) / (size / 2);
      // Twelve rays, which come back to their places once in a round.
      const ray = Math.cos(12 * Math.atan2(down, across) + 2 * Math.PI * progress);
      const isFace = radius < 0.55;
      if (!isFace && (radius < 0.64 || radius > 0.78 + 0.2 * ray)) continue;
      const isEye = isFace && Math.hypot(Math.abs(across) - size * 0.09, down + size * 0.06) < 9;
      const smile = Math.hypot(across, down - size * 0.02) / (size / 2);
      const isMouth = isFace && down > size * 0.05 && smile > 0.27 && smile < 0.33;
      const color = isEye || isMouth ? [92, 58, 18] : isFace ? [255, 206, 74] : [255, 158, 44];
      pixels.set([...color, 255], at);
    }
  }
  return pixels;
}
