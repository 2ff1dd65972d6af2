import {
  add,
  box,
  chance,
  type Color,
  color,
  cover,
  mix,
  noise,
  scale,
  type Scene,
  shade,
  smooth,
  stick,
  texture,
  turn,
} from '../paint';
import { paper } from './surfaces';

/** Slices of oranges and lemons on a bright ground. */
export function fruit({ ground, seed }: { ground: Color; seed: number }): Scene {
  const surface = paper(ground);
  const slices = [0, 1, 2, 3, 4, 5, 6].map(i => ({
    x: -0.25 + 0.25 * (i % 3) + 0.05 * (chance(i, 0, seed) - 0.5),
    y: 0.14 + 0.36 * Math.floor(i / 3) + 0.16 * (i % 2) + 0.04 * chance(i, 1, seed),
    size: 0.1 + 0.035 * chance(i, 2, seed),
    turned: chance(i, 3, seed) * 6,
    hue: [color('#ff8a1f'), color('#f9d342'), color('#f2564b')][(i + seed) % 3],
  }));
  return (x, y) => {
    let result = surface(x, y);
    for (const { x: left, y: top, size, turned, hue } of slices) {
      const [u, v] = [(x - left) / size, (y - top) / size];
      const distance = Math.hypot(u, v);
      if (distance > 1.6) continue;
      result = scale(result, shade((Math.hypot(u - 0.1, v - 0.14) - 1) * size, 0.022, 0.4));
      const peel = mix(hue, scale(hue, 0.82), smooth(0.94, 1, distance));
      const segment = (((Math.atan2(v, u) + turned) / (2 * Math.PI)) * 10 + 20) % 1;
      const wall = Math.min(segment, 1 - segment) * distance * 0.63;
      const flesh = Math.max(0.028 - wall, distance - 0.83, 0.09 - distance);
      const pulp = texture(Math.atan2(v, u) * 13, distance * 5 + seed, seed, 3);
      const juicy = add(scale(hue, 0.84 + 0.3 * pulp), [1, 1, 1], 0.26 * smooth(0.62, 0.85, pulp));
      const slice = mix(
        mix(color('#fff3d9'), peel, smooth(0.9, 0.94, distance)),
        juicy,
        1 - smooth(-0.012, 0.012, flesh),
      );
      result = mix(result, slice, cover((distance - 1) * size));
    }
    return result;
  };
}

/** Coloured pencils side by side. */
export function pencils({ seed, hues }: { seed: number; hues: readonly Color[] }): Scene {
  const ground = paper(color('#f4efe6'));
  const width = 0.062;
  return (x, y) => {
    const place = (x + 0.5) / width;
    const number = Math.floor(place);
    const across = place - number - 0.5;
    const hue = hues[(number + seed) % hues.length];
    const tip = 0.2 + 0.09 * chance(number, 0, seed) + 0.06 * Math.sin(number * 0.9 + seed);
    const down = y - tip;
    const half = Math.min(0.49, down * 3.9);
    const round =
      0.62 + 0.6 * Math.exp(-Math.pow((across + 0.14) / 0.2, 2)) - 0.4 * smooth(0.3, 0.5, across);
    const shadow =
      1 - 0.4 * smooth(-0.05, 0.02, down) * smooth(0.75, 0.45, Math.abs(across - 0.1) - half + 0.5);
    const cut = 0.125 + 0.016 * Math.abs(Math.sin(across * 9.4));
    const timber = scale(
      color('#e9c292'),
      round * (0.92 + 0.14 * texture(across * 20, y * 9, number, 2)),
    );
    const body = down < 0.04 ? scale(hue, round * 0.95) : down < cut ? timber : scale(hue, round);
    return mix(scale(ground(x, y), shadow), body, cover((Math.abs(across) - half) * width));
  };
}

/** Notes on a board. */
export function notes({ seed, hues }: { seed: number; hues: readonly Color[] }): Scene {
  const ground = paper(color('#e9edf1'));
  return (x, y) => {
    let result = ground(x, y);
    for (let i = 0; i < 8; i++) {
      const left = -0.17 + 0.33 * (i % 2) + 0.05 * (chance(i, 0, seed) - 0.5);
      const top = 0.13 + 0.25 * Math.floor(i / 2) + 0.03 * (chance(i, 1, seed) - 0.5);
      const [u, v] = turn(x - left, y - top, 16 * (chance(i, 2, seed) - 0.5));
      const half = 0.106;
      // The lower edge curls up, so the shadow is wider there.
      const curl = smooth(-half, half, v);
      result = scale(
        result,
        shade(
          box(u - 0.006, v - 0.008 - 0.01 * curl, half, half, 0.004),
          0.006 + 0.022 * curl,
          0.38,
        ),
      );
      const sheet = scale(
        hues[(i + seed) % hues.length],
        0.93 + 0.1 * smooth(0.2, 1, curl) - 0.06 * smooth(0.08, 0, curl),
      );
      const row = Math.round((v + 0.06) / 0.036);
      const line =
        Math.abs(v + 0.06 - row * 0.036 - 0.005 * Math.sin(u * 260 + i) * noise(u * 50, row, i)) -
        0.0021;
      const isWritten =
        row >= 0 && row < 2 + (i % 3) && Math.abs(u + 0.01) < 0.074 - 0.03 * chance(row, i, seed);
      const ink = isWritten && noise(u * 44, row * 5, i) > 0.25 ? 0.82 * cover(line) : 0;
      result = mix(result, mix(sheet, color('#2b3350'), ink), cover(box(u, v, half, half, 0.002)));
    }
    return result;
  };
}

/** Tablets and capsules. */
export function pills({ seed, ground }: { seed: number; ground: Color }): Scene {
  const surface = paper(ground);
  const hues = [color('#ffffff'), color('#f2655c'), color('#4d8fe0'), color('#f6c445')];
  return (x, y) => {
    let result = surface(x, y);
    const size = 0.145;
    const [column, row] = [Math.floor(x / size), Math.floor(y / size)];
    for (let j = row - 1; j <= row + 1; j++) {
      for (let i = column - 1; i <= column + 1; i++) {
        const [left, top] = [
          i + 0.5 + 0.28 * (chance(i, j, seed) - 0.5),
          j + 0.5 + 0.28 * (chance(i, j, seed + 1) - 0.5),
        ];
        const [u, v] = turn(x - left * size, y - top * size, 180 * chance(i, j, seed + 2));
        const hue = hues[Math.floor(chance(i, j, seed + 3) * 4)];
        const isRound = chance(i, j, seed + 4) > 0.6;
        const distance = isRound
          ? Math.hypot(u, v) - 0.037
          : stick(u, v, [-0.032, 0, 0.032, 0], 0.021);
        result = scale(result, shade(distance - 0.002, 0.016, 0.36));
        const high = smooth(0, -0.02, distance);
        const skin = isRound ? color('#fbfbfa') : u > 0 ? hue : color('#f7f7f4');
        const groove = isRound
          ? 0.16 * cover(Math.abs(u) - 0.0018)
          : 0.2 * cover(Math.abs(u) - 0.0009);
        const shine = isRound
          ? 0
          : 0.75 * Math.exp(-Math.pow((v + 0.008) / 0.0042, 2)) * smooth(0.045, 0.03, Math.abs(u));
        result = mix(
          result,
          add(scale(skin, 0.74 + 0.28 * high - groove), [1, 1, 1], shine),
          cover(distance),
        );
      }
    }
    return result;
  };
}

/** Big leaves in soft light. */
export function leaves({ seed, hue }: { seed: number; hue: Color }): Scene {
  const all = Array.from({ length: 13 }, (_, i) => ({
    x: -0.4 + 0.8 * chance(i, 0, seed),
    y: -0.05 + 1.05 * ((i * 0.29 + 0.25 * chance(i, 1, seed)) % 1),
    degrees: 360 * chance(i, 2, seed),
    size: 0.2 + 0.12 * chance(i, 3, seed),
    light: 0.35 + (0.65 * i) / 12,
  }));
  return (x, y) => {
    let result = scale(hue, 0.12);
    for (const { x: left, y: top, degrees, size, light } of all) {
      const [u, v] = turn((x - left) / size, (y - top) / size, degrees);
      if (Math.abs(u) > 1.2 || Math.abs(v) > 0.8) continue;
      const along = (u + 1) / 2;
      const half =
        0.47 *
        Math.pow(
          Math.max(0, Math.sin(Math.PI * Math.pow(Math.min(1, Math.max(0, along)), 0.8))),
          0.85,
        );
      const edge = Math.abs(v) - half;
      result = scale(result, shade(edge * size - 0.006, 0.035, 0.5));
      const rib = (u - Math.abs(v) * 0.85) * 5.2;
      const vein = Math.abs(rib - Math.round(rib));
      const bulge = smooth(0, 0.5, vein) * (v < 0 ? 1.12 : 0.86);
      const green = mix(scale(hue, 0.55), add(hue, color('#d9e86a'), 0.22), 0.25 + 0.6 * bulge);
      const veins = Math.max(
        cover((vein - 0.035) * 0.05, 0.001),
        cover((Math.abs(v) - 0.016 * (1.2 - along)) * size),
      );
      const leaf = mix(
        scale(green, light * (0.9 + 0.2 * noise(u * 30, v * 30, seed))),
        scale(color('#c4dc8f'), light),
        0.6 * veins,
      );
      result = mix(result, leaf, cover(edge * size));
    }
    return result;
  };
}
