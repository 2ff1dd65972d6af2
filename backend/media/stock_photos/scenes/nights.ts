/*
 * Paints night and party pictures as functions from a point to a color. The builders take a seed,
 * and some take hues, and return a closure that lays light over a dark or tinted background. Two
 * of them share the same starry sky, and the lake and river get their reflections by asking the
 * sky or skyline function for a point higher up. Random details come from grid cells: the cell's
 * numbers and the seed decide whether something is there, where it sits and how bright it is, so
 * no state is kept between points.
 */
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
  smooth,
  stick,
  texture,
} from '../paint';

const night = { top: color('#060b22'), low: color('#27417c'), dark: color('#04060f') };

/** Stars and the Milky Way. */
function starrySky(seed: number): Scene {
  return (x, y) => {
    // y must not be negative, since a fractional power of a negative number is NaN.
    let result = mix(night.top, night.low, Math.pow(y / 0.8, 2.2));
    // Roughly the distance from a slanted line, so the band below fades out on both sides of it.
    const across = x * 0.8 + (y - 0.4) * 0.62 - 0.06;
    const dust = texture(x * 7 + seed, y * 7, seed, 5);
    const band = Math.exp(-Math.pow(across / 0.13, 2)) * smooth(0.25, 0.75, dust);
    result = add(
      result,
      mix(color('#8a7fd0'), color('#ffd9c0'), smooth(0.4, 0.8, dust)),
      0.42 * band,
    );
    // Two grids of stars: a fine one that gets denser inside the band, from 7 up to 37 percent of
    // its cells, and a coarse one that is even everywhere.
    for (const [size, share] of [
      [0.014, 0.07 + 0.3 * band],
      [0.05, 0.3],
    ]) {
      const [column, row] = [Math.floor(x / size), Math.floor(y / size)];
      if (chance(column, row, seed) > share) continue;
      // The star keeps to the middle 60 percent of its cell, because neighboring cells are not
      // searched and a star at the border would be cut off.
      const left = (column + 0.2 + 0.6 * chance(column, row, seed + 1)) * size;
      const top = (row + 0.2 + 0.6 * chance(column, row, seed + 2)) * size;
      const bright = chance(column, row, seed + 3);
      const star = Math.exp(
        -Math.pow(Math.hypot(x - left, y - top) / (0.0008 + 0.0014 * bright * bright), 2),
      );
      result = add(result, color('#f1f4ff'), star * (0.35 + bright));
    }
    return result;
  };
}

/** A lit tent under the stars. */
export function camp({ seed, glow }: { seed: number; glow: Color }): Scene {
  const sky = starrySky(seed);
  return (x, y) => {
    const hill = 0.76 - 0.14 * noise(x * 2.6 + seed, 0, seed) - 0.03 * noise(x * 11, 0, seed);
    let result = mix(sky(x, y), mix(night.dark, night.low, 0.22), smooth(-0.002, 0.002, y - hill));
    const ground = 0.82 + 0.012 * noise(x * 14, 0, seed);
    const [u, v] = [x - 0.02, y - 0.83];
    const light = Math.exp(-Math.hypot(u, v * 1.5) * 9);
    const grass = mix(night.dark, glow, 0.4 * light * (0.5 + noise(x * 150, y * 60, seed)));
    result = mix(
      result,
      grass,
      smooth(-0.003, 0.003, y - ground + 0.012 * noise(x * 200, 0, seed)),
    );
    // The half width shrinks in a curve from 0.135 at the ground to 0 at a height of 0.15; halfway
    // up it is about 0.087.
    const side = Math.abs(u) - 0.135 * (1 - Math.pow(Math.max(0, -v) / 0.15, 1.5));
    // The largest distance counts, so a point is in the tent only if it is within the sides, the
    // floor and the top.
    const tent = Math.max(side, v - 0.012, -v - 0.15);
    const seam = Math.min(Math.abs(u + v * 0.22), Math.abs(u - 0.03 - v * 0.5)) - 0.0016;
    const lit = mix(scale(glow, 0.5), color('#fff0c4'), Math.exp(-Math.hypot(u, v + 0.035) * 12));
    // The glow is added to the surroundings first and the tent covers it afterwards, so the tent's
    // own colors stay as chosen.
    result = mix(
      add(result, glow, 0.22 * light),
      mix(lit, scale(glow, 0.35), 0.7 * cover(seam)),
      cover(tent),
    );
    return result;
  };
}

/** Northern lights above a frozen lake. */
export function aurora({ seed, hue }: { seed: number; hue: Color }): Scene {
  const stars = starrySky(seed);
  const violet = color('#8a4fd8');
  const sky: Scene = (x, y) => {
    let result = scale(stars(x, y), 0.75);
    for (let curtain = 0; curtain < 3; curtain++) {
      const wave = 0.2 * (texture(x * 1.7 + curtain * 5 + seed, seed, seed + curtain, 3) - 0.5);
      const foot = 0.52 - 0.1 * curtain + 1.4 * wave;
      const up = foot - y;
      // The texture is sampled far more densely across than down, which stretches it into upright
      // rays; `wave` bends them with the curtain.
      const rays = 0.45 + 0.85 * texture(x * 26 + 20 * wave, y * 0.8, seed + curtain, 3);
      // The lower edge is sharp and the upper one fades slowly: 0.05 below the foot about 0.1 is
      // left, 0.05 above it still 0.69.
      const strength = up < 0 ? Math.exp(up * 46) : Math.exp(-up * 7.5);
      result = add(result, mix(hue, violet, smooth(0.02, 0.3, up)), 0.62 * strength * rays);
    }
    return result;
  };
  const shore = 0.66;
  return (x, y) => {
    // Lies between 0.57 and 0.69. Where it is greater than the shore, no mountain shows.
    const peaks = shore - 0.12 * (1 - Math.abs(2 * texture(x * 2.4 + seed, 3, seed, 4) - 1)) + 0.03;
    const above = (height: number) =>
      height > peaks ? mix(night.dark, night.low, 0.25) : sky(x, height);
    if (y < shore) return above(y);
    // Thin lines where the texture passes 0.5. Here y is at least 0.66, so y - 0.6 stays positive
    // for the division and the logarithm.
    const crack =
      1 -
      smooth(
        0,
        0.03,
        Math.abs(texture((x * 0.9) / (y - 0.6), 5 * Math.log(y - 0.6), seed, 4) - 0.5),
      );
    return add(
      mix(scale(above(2 * shore - y), 0.7), night.low, 0.16),
      color('#cfe6ff'),
      0.1 * crack,
    );
  };
}

/** Windows of a city after work, with its lights in the river. */
export function city({ seed }: { seed: number }): Scene {
  const sky = [color('#131f4a'), color('#6a4f8e'), color('#ff9f70')] as const;
  const bank = 0.7;
  const skyline: Scene = (x, y) => {
    const height = y / bank;
    let result =
      height < 0.5 ? mix(sky[0], sky[1], height / 0.5) : mix(sky[1], sky[2], (height - 0.5) / 0.4);
    // Back row first, so nearer houses cover farther ones. Nearer rows are wider and on the whole
    // lower, which leaves the towers behind visible.
    for (let row = 0; row < 3; row++) {
      const width = 0.065 + 0.02 * row;
      const house = Math.floor(x / width + row * 0.4);
      // The power makes tall houses rare.
      const tall = (0.17 + 0.34 * Math.pow(chance(house, row, seed), 1.6)) * (1.15 - 0.24 * row);
      // Position within the house's plot, from 0 to `width`. It must undo the same row shift of
      // 0.4 that `house` was found with.
      const left = x - (house - row * 0.4) * width;
      const [top, gap] = [bank - tall, 0.002 + 0.006 * chance(house, row, seed + 1)];
      if (y < top || left < gap || left > width - gap) continue;
      const wall = mix(color('#0b1130'), color('#5b4c82'), 0.42 - 0.19 * row);
      const [column, floor] = [Math.floor(left / 0.0085), Math.floor((y - top) / 0.0125)];
      const inside = box(
        left - (column + 0.5) * 0.0085,
        y - top - (floor + 0.5) * 0.0125,
        0.0024,
        0.0036,
      );
      // A house has at most 13 window columns, so a step of 31 keeps the windows of two houses
      // from sharing a random number.
      const isLit = chance(house * 31 + column, floor, seed + row) < 0.3 + 0.1 * row;
      const lamp = mix(
        color('#ffcf85'),
        color('#bfe0ff'),
        chance(column, floor + house, seed) > 0.75 ? 1 : 0,
      );
      result = mix(wall, lamp, isLit ? 0.9 * cover(inside) * (0.55 + 0.2 * row) : 0);
    }
    return result;
  };
  return (x, y) => {
    if (y < bank) return skyline(x, y);
    const down = y - bank;
    const wave = texture(x * 12, y * 75, seed, 3) - 0.5;
    // Lamps draw long stripes on the water.
    let stripes: Color = [0, 0, 0];
    // Averages five points of the skyline, each from higher up. For 0.1 below the bank and no wave
    // they run from 0.65 to 0.53, which smears a lamp into a stripe.
    for (let i = 0; i < 5; i++) {
      stripes = add(
        stripes,
        skyline(x + wave * 0.03, bank - down * (0.5 + 0.22 * i) - 0.008 * i),
        0.2,
      );
    }
    const quay = cover(Math.abs(down - 0.004) - 0.003);
    return mix(scale(mix(stripes, sky[0], 0.28), 0.9 + 0.5 * wave), night.dark, quay);
  };
}

/** Lights out of focus, as at a party. */
export function sparkle({ seed, hues }: { seed: number; hues: readonly Color[] }): Scene {
  return (x, y) => {
    // Needs at least two hues.
    let result = mix(scale(hues[0], 0.12), scale(hues[1], 0.32), smooth(0, 1, y + 0.4 * x));
    for (const [layer, size] of [0.2, 0.13, 0.08].entries()) {
      const [column, row] = [Math.floor(x / size), Math.floor(y / size)];
      // A disc's center may lie anywhere in its cell and its radius is up to 0.54 of a cell, so
      // the eight cells around can reach this point.
      for (let i = column - 1; i <= column + 1; i++) {
        for (let j = row - 1; j <= row + 1; j++) {
          const luck = chance(i, j, seed + layer);
          if (luck < 0.42) continue;
          const [left, top] = [
            (i + chance(i, j, seed + 7)) * size,
            (j + chance(i, j, seed + 8)) * size,
          ];
          const radius = size * (0.28 + 0.26 * chance(i, j, seed + 9));
          const distance = Math.hypot(x - left, y - top) - radius;
          // The largest discs, in layer 0, get edges three times as soft as the smallest.
          const disc = 1 - smooth(-0.004 * (3 - layer), 0.003 * (3 - layer), distance);
          // Brighter toward the edge, from 0.75 in the inner half to 1.3 at the rim, like a lens
          // blur.
          const rim = 0.75 + 0.55 * smooth(-radius * 0.5, 0, distance);
          const hue = hues[Math.floor(luck * 97) % hues.length];
          result = add(result, hue, disc * rim * (0.16 + 0.24 * luck));
        }
      }
    }
    return result;
  };
}

/** Balloons that rise into the sky. */
export function balloons({ seed, hues }: { seed: number; hues: readonly Color[] }): Scene {
  // Placed once, not per point. Steps of 0.37 that wrap at 1 spread the heights out, and size
  // grows with the index, so larger balloons are drawn later and in front.
  const all = Array.from({ length: 11 }, (_, i) => ({
    x: -0.27 + 0.54 * chance(i, 0, seed),
    y: 0.12 + 0.68 * ((i * 0.37 + chance(i, 1, seed) * 0.2) % 1),
    size: 0.06 + 0.055 * (i / 10),
    hue: hues[i % hues.length],
  }));
  return (x, y) => {
    const haze = texture(x * 3, y * 3 + seed, seed, 4);
    let result = mix(
      mix(color('#4f9fdc'), color('#cfeaf7'), y),
      color('#ffffff'),
      0.6 * smooth(0.5, 0.8, haze),
    );
    for (const { x: left, y: top, size, hue } of all) {
      // In units of the balloon's size, so distances are multiplied by `size` again before
      // `cover`.
      const [u, v] = [(x - left) / size, (y - top) / size];
      // The far end swings with v, so the straight stick appears as a wavy string.
      const string = stick(u, v, [0, 1.2, 0.12 * Math.sin(v * 3), 4], 0.012);
      if (v > 1.1) result = mix(result, color('#f5f5f5'), 0.7 * cover(string * size));
      const body = Math.hypot(u * (1 + 0.14 * Math.max(0, v)), v * 0.86) - 1;
      // Leaves early outside the body, but not low down, where the knot sticks out.
      if (body > 0.1 && v < 0.9) continue;
      const knot = stick(u, v, [0, 1.14, 0, 1.22], 0.02, 0.09);
      // How far the round surface bulges toward the viewer; the lower limit of 0 avoids the root
      // of a negative number outside the body. The next line compares this direction with a light
      // from the upper left.
      const side = Math.sqrt(Math.max(0, 1 - u * u - v * v * 0.74));
      const lit = 0.5 + 0.5 * (-0.45 * u - 0.5 * v + 0.74 * side);
      const shine = Math.exp(-Math.pow(Math.hypot(u + 0.38, (v + 0.45) * 0.8) / 0.17, 2));
      const skin = add(
        scale(hue, 0.4 + 0.75 * lit),
        [1, 1, 1],
        0.55 * shine + 0.12 * smooth(0.75, 0.2, side),
      );
      result = mix(result, skin, Math.max(cover(body * size), cover(knot * size)) * 0.97);
    }
    return result;
  };
}
