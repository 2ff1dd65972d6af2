import { localAddress } from '../server/localAddress';
import { runFfmpeg } from './ffmpeg';
import { makeOnce } from './makeOnce';

export const sticker = { size: 240, frames: 24 };
const FRAMES_PER_S = 12;

export const stickerAddress = () => localAddress('/clips/sun.gif');

/** A sun whose rays turn, on a transparent ground. */
export const makeSticker = () =>
  makeOnce('sun.gif', path => {
    const { size, frames } = sticker;
    const input = `-f rawvideo -pix_fmt rgba -s ${size}x${size} -r ${FRAMES_PER_S} -i -`;
    const palette =
      'split[a][b];[a]palettegen=reserve_transparent=1[p];[b][p]paletteuse=alpha_threshold=128';
    const pictures = Array.from({ length: frames }, (_, frame) => drawSun(size, frame / frames));
    return runFfmpeg([...input.split(' '), '-filter_complex', palette, path], pictures);
  });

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
