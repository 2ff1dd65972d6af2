import { setImmediate as letOthersRun } from 'node:timers/promises';
import { encodeJpeg } from './encodeJpeg';
import { chance, type Scene } from './paint';

const ASPECT = 2 / 3;
/** Painting takes a second for a large photo: other requests come in between after this, ms. */
const SLICE_MS = 10;

/** The scene cropped to a size in pixels, as a JPEG file. */
export async function takePhoto(scene: Scene, width: number, height: number): Promise<Buffer> {
  const colors = new Float32Array(width * height * 3);
  // The whole photo is cut to the shape asked for, around its middle.
  const size = 1 / Math.max(height, width / ASPECT);
  let sliceEnd = performance.now() + SLICE_MS;
  for (let row = 0, at = 0; row < height; row++) {
    if (performance.now() > sliceEnd) {
      await letOthersRun();
      sliceEnd = performance.now() + SLICE_MS;
    }
    const y = 0.5 + (row + 0.5 - height / 2) * size;
    for (let column = 0; column < width; column++) {
      const x = (column + 0.5 - width / 2) * size;
      const [r, g, b] = scene(x, y);
      // Lenses leave the corners darker, and film has a grain.
      const light = 1.03 - 0.5 * (x * x + (y - 0.5) * (y - 0.5));
      const grain = 0.022 * (chance(column, row) - 0.5);
      colors[at++] = expose(r * light) + grain;
      colors[at++] = expose(g * light) + grain;
      colors[at++] = expose(b * light) + grain;
    }
  }
  return encodeJpeg({ width, height, colors });
}

/** What is brighter than white gets there softly. */
const expose = (light: number) =>
  light < 0.75 ? light : 1 - 0.25 * Math.exp((0.75 - light) / 0.25);
