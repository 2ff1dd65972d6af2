import type { Clip } from './clips';

type Color = [number, number, number];

interface Scene {
  sky: [Color, Color];
  sun: Color;
  /** From the farthest range of hills to the nearest; the last one is water where `water` is set. */
  hills: Color[];
  water?: boolean;
}

const scenes: Record<Clip['scene'], Scene> = {
  lake: {
    sky: [
      [126, 182, 255],
      [255, 232, 205],
    ],
    sun: [255, 250, 226],
    hills: [
      [150, 178, 214],
      [104, 146, 178],
      [58, 112, 128],
      [58, 138, 176],
    ],
    water: true,
  },
  dusk: {
    sky: [
      [58, 44, 110],
      [255, 154, 112],
    ],
    sun: [255, 214, 140],
    hills: [
      [164, 92, 128],
      [118, 62, 112],
      [74, 42, 92],
      [40, 28, 64],
    ],
  },
  forest: {
    sky: [
      [178, 222, 214],
      [250, 246, 218],
    ],
    sun: [255, 252, 232],
    hills: [
      [146, 192, 168],
      [92, 156, 122],
      [46, 112, 84],
      [24, 76, 62],
    ],
  },
  coast: {
    sky: [
      [92, 172, 232],
      [214, 240, 250],
    ],
    sun: [255, 248, 214],
    hills: [
      [176, 200, 214],
      [142, 182, 158],
      [232, 208, 158],
      [34, 128, 174],
    ],
    water: true,
  },
  snow: {
    sky: [
      [128, 158, 204],
      [236, 240, 250],
    ],
    sun: [255, 255, 250],
    hills: [
      [196, 210, 234],
      [222, 232, 246],
      [206, 220, 240],
      [246, 250, 255],
    ],
  },
};

const mix = (from: Color, to: Color, share: number): Color => [
  from[0] + (to[0] - from[0]) * share,
  from[1] + (to[1] - from[1]) * share,
  from[2] + (to[2] - from[2]) * share,
];

/** One picture as raw RGB: hills pass by while the sun crosses the sky; `progress` goes from 0 to 1. */
export function drawFrame({ width, height, scene, seconds }: Clip, progress: number) {
  const { sky, sun, hills, water } = scenes[scene];
  const pixels = Buffer.allocUnsafe(width * height * 3);
  const nearest = hills.length - 1;
  const ridges = hills.map((_, layer) =>
    ridge(layer, hills.length, { width, height }, progress * seconds),
  );
  const sunX = width * (0.15 + 0.7 * progress);
  const sunY = height * (0.3 - 0.14 * Math.sin(Math.PI * progress));
  const sunSize = Math.min(width, height) * 0.09;
  const waves = Float64Array.from(
    { length: width },
    (_, x) => 3 * Math.sin(x * 0.012 + progress * seconds),
  );

  for (let y = 0, at = 0; y < height; y++) {
    const air = mix(sky[0], sky[1], Math.min(1, y / (height * 0.62)));
    const isLit = y < height * 0.6;
    for (let x = 0; x < width; x++, at += 3) {
      // What lies behind the nearest hill that covers this place is never seen.
      let layer = nearest;
      while (layer >= 0 && y - ridges[layer][x] < 0.5) layer--;
      let color = layer < 0 ? air : hills[layer];
      if (layer < 0 && isLit) {
        const distance = Math.sqrt((x - sunX) ** 2 + (y - sunY) ** 2);
        const glow = Math.min(1, Math.max(0, sunSize + 0.5 - distance));
        const halo = 0.35 * Math.exp(-Math.max(0, distance - sunSize) / (sunSize * 1.4));
        color = mix(air, sun, Math.max(glow, halo));
      }
      while (++layer <= nearest) {
        // Less than a pixel below the ridge: a soft edge.
        const cover = y - ridges[layer][x] + 0.5;
        if (cover > 0) color = mix(color, hills[layer], cover);
      }
      if (water && y > ridges[nearest][x] && Math.sin(y * 0.19 + waves[x]) > 0.93) {
        color = mix(color, sky[1], 0.22);
      }
      pixels[at] = color[0];
      pixels[at + 1] = color[1];
      pixels[at + 2] = color[2];
    }
  }
  return pixels;
}

/** The upper edge of a range of hills for each column; near ones pass faster. */
function ridge(
  layer: number,
  layers: number,
  size: { width: number; height: number },
  time: number,
) {
  const { width, height } = size;
  const base = height * (0.5 + (0.34 * layer) / (layers - 1));
  const rise = height * 0.055;
  const shift = time * (0.06 + 0.1 * layer) + layer * 2.1;
  return Float32Array.from({ length: width }, (_, x) => {
    const at = (x / Math.min(width, height)) * 3 + shift;
    const curve = Math.sin(at) + 0.45 * Math.sin(at * 2.3 + layer) + 0.18 * Math.sin(at * 5.1);
    return base - rise * curve * (layer === layers - 1 ? 0.12 : 1);
  });
}
