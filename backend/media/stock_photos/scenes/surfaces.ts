import { type Color, color, mix, scale, type Scene, smooth, texture } from '../paint';

/** Boards of a table, seen from above. */
export function wood(tone: Color, seed: number): Scene {
  const dark = mix(scale(tone, 0.45), color('#3a2013'), 0.35);
  return (x, y) => {
    const board = Math.floor((x + 1) / 0.17);
    const edge = Math.abs((x + 1) / 0.17 - board - 0.5);
    const own = seed + board * 17;
    const warp = texture(x * 5, y * 0.9 + own, own, 3);
    const rings = texture((x + 0.05 * warp) * 40, y * 1.7 + own, own, 4);
    const pores = texture(x * 190, y * 7, own, 2);
    const grain = mix(tone, dark, 0.5 * smooth(0.42, 0.72, rings) + 0.16 * smooth(0.5, 0.9, pores));
    const board1 = scale(grain, 0.92 + 0.13 * texture(board * 3.1, 1, seed, 1));
    return mix(board1, scale(dark, 0.4), smooth(0.488, 0.5, edge) * 0.9);
  };
}

/** Polished stone. */
export function marble(seed: number): Scene {
  const vein = color('#8d939b');
  return (x, y) => {
    const bend = texture(x * 2.4, y * 2.4, seed, 4);
    const lines = Math.abs(texture(x * 2.2 + bend * 1.8, y * 2.2 - bend, seed + 5, 5) - 0.5);
    const cloud = texture(x * 4, y * 4, seed + 9, 4);
    const base = mix(color('#f7f6f4'), color('#dfe0e2'), smooth(0.4, 0.8, cloud));
    return mix(base, vein, 0.6 * (1 - smooth(0, 0.035, lines)));
  };
}

/** A painted board or a sheet of paper. */
export const paper =
  (tone: Color): Scene =>
  (x, y) =>
    scale(tone, 0.965 + 0.07 * texture(x * 130, y * 130, 3, 2) - 0.07 * (x + y - 0.5));
