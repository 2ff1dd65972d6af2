import {
  add,
  box,
  chance,
  type Color,
  color,
  cover,
  mix,
  scale,
  type Scene,
  smooth,
  stick,
  texture,
} from '../paint';
import { wood } from './surfaces';

/** Of letters on keys: left, right, top, middle, bottom and across. */
const STROKES = {
  l: [-0.008, -0.01, -0.008, 0.01],
  r: [0.008, -0.01, 0.008, 0.01],
  t: [-0.008, -0.01, 0.008, -0.01],
  m: [-0.008, 0, 0.007, 0],
  b: [-0.008, 0.01, 0.008, 0.01],
  d: [0.008, -0.01, -0.008, 0.01],
} as const;

const SHELF = 0.26;
const BOARD = 0.02;

/** What a thing on the shelf looks like at a point, or nothing where one looks past it. */
type Goods = (x: number, up: number, shelf: number) => Color | undefined;

function shelves(goods: Goods, tone: Color, seed: number): Scene {
  const timber = wood(tone, seed);
  const wall = scale(mix(tone, color('#2c2320'), 0.6), 0.6);
  return (x, y) => {
    const shelf = Math.floor((y + 0.03) / SHELF);
    const up = (shelf + 1) * SHELF - 0.03 - y - BOARD;
    if (up < 0) return scale(timber(y * 1.3, x * 1.3), up > -0.003 ? 1.25 : 0.95);
    const inside = SHELF - BOARD;
    const lamp = 1 - 0.45 * smooth(inside - 0.05, inside, up);
    const thing = goods(x, up, shelf);
    return thing ? scale(thing, lamp) : scale(wall, lamp * (0.75 + 0.5 * smooth(0, 0.2, up)));
  };
}

/** A library. */
export function books({ seed, hues }: { seed: number; hues: readonly Color[] }): Scene {
  const rows = new Map<number, { left: number; width: number }[]>();
  const rowOf = (shelf: number) => {
    const row = rows.get(shelf) ?? [];
    for (let left = -0.55; !rows.has(shelf) && left < 0.55; left += row[row.length - 1].width) {
      row.push({ left, width: 0.02 + 0.03 * chance(row.length, shelf, seed) });
    }
    rows.set(shelf, row);
    return row;
  };
  const goods: Goods = (x, up, shelf) => {
    const row = rowOf(shelf);
    const index = row.findIndex(({ left, width }) => x < left + width);
    if (index < 0) return undefined;
    const { left, width } = row[index];
    const luck = (kind: number) => chance(index, shelf * 7 + kind, seed);
    const tall = 0.15 + 0.07 * luck(1);
    if (up > tall) return undefined;
    const across = (x - left) / width;
    const round =
      0.5 + 0.75 * Math.sin(Math.PI * Math.min(1, Math.max(0, across))) ** 0.6 - 0.25 * across;
    const cloth = scale(
      hues[Math.floor(luck(2) * hues.length)],
      0.86 + 0.2 * texture(x * 210, up * 210, index, 2),
    );
    const band = Math.min(Math.abs(up - tall * 0.86), Math.abs(up - tall * 0.18)) - 0.0016;
    const title = box(across - 0.5, (up - tall * 0.55) / tall, 0.13, 0.17 + 0.06 * luck(3));
    const letters = texture(up * 260, index, seed, 1) > 0.35 ? 0.85 : 0;
    const gold = Math.max(cover(band), letters * cover(title, 0.03));
    return scale(mix(cloth, color('#f0d9a0'), gold * (0.4 + 0.5 * luck(4))), round);
  };
  return shelves(goods, color('#9a6a43'), seed);
}

/** Jars, boxes and folded clothes of a shop. */
export function shop({ seed, hues }: { seed: number; hues: readonly Color[] }): Scene {
  const goods: Goods = (x, up, shelf) => {
    const width = [0.085, 0.165, 0.11][(shelf + seed) % 3];
    const index = Math.floor((x + 1) / width);
    const across = (x + 1) / width - index - 0.5;
    const hue = hues[Math.floor(chance(index, shelf, seed) * hues.length)];
    const u = across * width;
    switch ((shelf + seed) % 3) {
      case 0: {
        const jar = Math.min(
          box(u, up - 0.065, 0.034, 0.066, 0.012),
          box(u, up - 0.142, 0.025, 0.012, 0.003),
        );
        if (jar > 0.001) return undefined;
        const round =
          0.6 + 0.6 * Math.exp(-Math.pow((u + 0.012) / 0.013, 2)) - 0.25 * smooth(0.01, 0.034, u);
        const label = box(u, up - 0.06, 0.04, 0.028);
        const skin = up > 0.13 ? color('#d8c79a') : mix(hue, color('#fbf6ea'), cover(label));
        return scale(
          mix(skin, hue, up < 0.13 ? 0.8 * cover(Math.hypot(u, up - 0.06) - 0.012) : 0),
          round,
        );
      }
      case 1: {
        const fold = 0.0235;
        const layer = Math.floor(up / fold);
        const count = 4 + Math.floor(3 * chance(index, shelf + 5, seed));
        const edge = Math.abs(u) - 0.072 + 0.005 * chance(layer, index, seed);
        if (layer >= count || edge > 0) return undefined;
        const inFold = up / fold - layer;
        const cloth = hues[Math.floor(chance(index * 3 + layer, shelf, seed) * hues.length)];
        const knit = texture(u * 230, up * 420, layer, 2);
        return scale(
          cloth,
          (0.55 + 0.55 * Math.sin(Math.PI * inFold) ** 0.7) * (0.88 + 0.24 * knit),
        );
      }
      default: {
        const tall = 0.09 + 0.09 * chance(index, shelf, seed + 4);
        if (Math.abs(u) > 0.047 || up > tall) return undefined;
        const stripe = cover(Math.abs(up - tall * 0.62) - 0.014);
        const face = add(hue, [1, 1, 1], 0.08 * smooth(0.03, -0.04, u));
        return scale(mix(face, color('#fdfaf2'), stripe), Math.abs(u) > 0.045 ? 0.6 : 0.95);
      }
    }
  };
  return shelves(goods, color('#d9b28a'), seed);
}

const LETTERS = ['l t b', 'l r m', 'l t m b', 'l t m', 'l b r', 't d b', 'l r d', 'l r t b'].map(
  strokes => strokes.split(' ').map(name => STROKES[name as keyof typeof STROKES]),
);

/** The keyboard of a computer, from above. */
export function keyboard({
  keys,
  accent,
  seed,
}: {
  keys: Color;
  accent: Color;
  seed: number;
}): Scene {
  const size = 0.112;
  const dark = scale(keys, 0.32);
  return (px, py) => {
    const [x, y] = [px * 0.97 + py * 0.24 - 0.1, py * 0.97 - px * 0.24];
    const row = Math.floor(y / size);
    const place = x / size + 0.33 * row + 40;
    const column = Math.floor(place);
    const [u, v] = [(place - column - 0.5) * size, (y / size - row - 0.5) * size];
    const outline = box(u, v, size * 0.45, size * 0.45, 0.013);
    const top = box(u, v + 0.004, size * 0.36, size * 0.36, 0.012);
    const hue = chance(column, row, seed) > 0.9 ? accent : keys;
    const side = scale(hue, 0.62 + (v < 0 ? 0.16 : -0.06) + (u < 0 ? 0.07 : 0));
    const face = scale(hue, 0.95 + 0.9 * (-v - u) + 0.05 * texture(x * 160, y * 160, seed, 2));
    const strokes = LETTERS[Math.floor(chance(column, row, seed + 1) * LETTERS.length)];
    const letter = Math.min(...strokes.map(stroke => stick(u + 0.014, v + 0.014, stroke, 0.0016)));
    const sign = cover(letter);
    const key = mix(side, mix(face, scale(hue, 0.3), 0.75 * sign), cover(top, 0.003));
    return mix(scale(dark, 0.6 + 0.5 * smooth(0.02, 0, outline)), key, cover(outline, 0.002));
  };
}
