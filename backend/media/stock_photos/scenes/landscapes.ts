/*
 * Builds outdoor photos as functions that work out the color of one point at a time. The builders
 * look up a named light, prepare colors and layers once, and return a closure that starts from the
 * sky and paints over it from the farthest layer to the nearest. Haze is mixed in more strongly
 * for far layers, which gives the depth. Land and ground are split at a shore height, and the lake
 * calls the land function again to get its mirror image. Shapes come from seeded noise, so the
 * same arguments give the same picture.
 */
import {
  add,
  chance,
  type Color,
  color,
  mix,
  noise,
  scale,
  type Scene,
  smooth,
  texture,
} from '../paint';
import { type Light, type LightName, lights, paintSky } from './sky';

const white = color('#f4f7fb');

/** A range of mountains: its edge, and what light and snow make of its slopes. */
function range(
  light: Light,
  { top, rise, far, snow, seed }: Record<'top' | 'rise' | 'far' | 'snow' | 'seed', number>,
) {
  const rock = mix(light.shadow, light.haze, 0.28);
  // Relief is measured by a step toward the side the light is on, so a light left of the middle
  // needs a negative step.
  const sunny = light.at[0] < 0 ? -0.012 : 0.012;
  // Folding noise with 1 - |2n - 1| turns its middle value into a sharp crest. The weights 0.72
  // and 0.28 add up to 1, so the edge stays between top - rise and top: with top 0.66 and rise
  // 0.38, from 0.28 to 0.66.
  const edge = (x: number) => {
    const at = x * 3.2 + seed * 7.7;
    const ridge = 1 - Math.abs(2 * noise(at, 0, seed) - 1);
    const teeth = 1 - Math.abs(2 * texture(at * 3, 1, seed, 4) - 1);
    return top - rise * (0.72 * ridge + 0.28 * teeth);
  };
  const slope = (x: number, y: number) => texture(x * 15 + seed, y * 9 + 2.4 * x, seed, 5);
  return {
    edge,
    paint(x: number, y: number, ridge: number): Color {
      // Positive where the slope drops toward the light, which makes the point sunny; negative
      // values fall into shadow.
      const relief = slope(x, y) - slope(x + sunny, y - 0.006);
      const lit = smooth(-0.05, 0.07, relief);
      // The limits run backward on purpose: the result is 0 at the foot and 1 at the highest
      // possible crest, because y grows downward.
      const height = smooth(top + 0.04, top - rise, y);
      // The texture shifts the snow line up or down by as much as 0.25 of the height, so it is
      // ragged. `snow` caps how white the ground can get.
      const covered = snow * smooth(0.32, 0.6, height + 0.5 * (slope(x * 1.7, y) - 0.5));
      const ground = mix(rock, white, covered);
      const shaded = mix(
        scale(mix(ground, light.sky[0], 0.35), 0.62),
        add(ground, light.sun, 0.12),
        lit,
      );
      // Haze gathers toward the foot. With far 0.22 it grows from 0.22 at the crest to 0.72 in the
      // valley.
      const valley = smooth(ridge, top + 0.05, y);
      return mix(shaded, light.haze, Math.min(1, far + 0.5 * valley * valley));
    },
  };
}

/** The uneven tops of a far forest. */
const firs = (x: number, seed: number) => {
  // 95 trees fit in one unit of width. The whole part of `at` picks a tree and its height, the
  // fraction draws its tip as a triangle.
  const at = x * 95;
  const tip = 1 - Math.abs(2 * (at - Math.floor(at)) - 1);
  return 0.016 * tip * (0.4 + chance(Math.floor(at), seed)) + 0.004 * noise(x * 240, 0, seed);
};

export interface Mountains {
  light: LightName;
  seed: number;
  snow?: number;
  /** Height of the shore; without one the foot of the mountains is grass. */
  lake?: number;
}

/** Two ranges under a sky, over a lake that mirrors them or over a meadow. */
export function mountains({ light: name, seed, snow = 0.8, lake }: Mountains): Scene {
  const light = lights[name];
  const shore = lake ?? 0.68;
  const sky = paintSky(light, shore, seed);
  const { edge, paint } = range(light, { top: shore - 0.02, rise: 0.38, far: 0.22, snow, seed });
  // Far wood first, then the near one, since `land` paints them in this order. The near one is
  // lower and takes less haze, 0.12 instead of 0.42.
  const woods = [0, 1].map(near => ({
    color: mix(mix(light.shadow, color('#2f5a45'), 0.45), light.haze, 0.42 - 0.3 * near),
    top: (x: number) =>
      shore -
      (0.11 - 0.07 * near) * (0.25 + noise(x * 4 + 5 * near, near, seed)) -
      firs(x, seed + near),
  }));
  const land: Scene = (x, y) => {
    let color = sky(x, y);
    const ridge = edge(x);
    // Above the ridge the blend would be 0 anyway, so the costly slope texture is worked out only
    // where it shows.
    if (y > ridge - 0.002) color = mix(color, paint(x, y, ridge), smooth(-0.002, 0.002, y - ridge));
    for (const { color: green, top } of woods) {
      const down = y - top(x);
      if (down < -0.002) continue;
      const crowns = texture(x * 70, y * 45, seed, 3);
      const shaded = scale(green, 0.72 + 0.5 * crowns);
      color = mix(
        color,
        mix(shaded, light.haze, 0.35 * smooth(0.03, 0.12, down)),
        smooth(-0.002, 0.002, down),
      );
    }
    return color;
  };
  // Compared with undefined so that a lake at height 0 still counts as a lake.
  const ground = lake === undefined ? meadow(light, shore, seed) : water(light, shore, land, seed);
  return (x, y) => (y < shore ? land(x, y) : ground(x, y));
}

/** What stands above the shore, seen again in moving water. */
export function water(light: Light, shore: number, above: Scene, seed: number): Scene {
  return (x, y) => {
    const depth = y - shore;
    // Waves look flatter and closer together the farther away they are.
    const far = 0.03 + depth;
    // `far` starts at 0.03, which keeps the division and the logarithm finite right at the shore.
    // Points above the shore must not be passed in.
    const wave = texture((x * 1.3) / far + seed, 9 * Math.log(far) + seed, seed, 4) - 0.5;
    // With shore 0.5 and y 0.6 the depth is 0.1, and still water shows the point at 0.408. Waves
    // move that by at most 0.07 of the depth, so the lookup never falls below the shore.
    const mirrored = above(
      x + wave * 0.05 * (0.2 + depth),
      shore - depth * 0.92 + wave * 0.14 * depth,
    );
    const deep = mix(light.shadow, light.sky[0], 0.45);
    const seen = mix(mirrored, deep, 0.16 + 0.5 * smooth(0, 0.5, depth));
    // A column of sparkles under the light; the falloff weakens with depth, so the column widens
    // toward the viewer.
    const glitter = smooth(0.1, 0.3, wave) * Math.exp(-Math.abs(x - light.at[0]) * (9 - 7 * depth));
    const edge = 0.25 * Math.exp(-depth * 90);
    return add(mix(seen, light.haze, edge), light.sun, 0.55 * glitter);
  };
}

function meadow(light: Light, top: number, seed: number): Scene {
  const greens = [color('#3f6b35'), color('#8aa552'), color('#c9bf6a')] as const;
  return (x, y) => {
    const far = 0.04 + y - top;
    // Dividing x by `far` and taking the logarithm of it for y packs the blades closer toward the
    // horizon.
    const blades = texture((x * 3) / far, 14 * Math.log(far), seed, 5);
    const patches = texture((x * 0.4) / far + seed, 2.2 * Math.log(far), seed + 9, 3);
    const grass = mix(
      mix(greens[0], greens[1], smooth(0.25, 0.75, blades)),
      greens[2],
      0.5 * smooth(0.5, 0.8, patches),
    );
    // Only the highest peaks of the noise become flowers, and they vanish near the horizon, where
    // they would be mere specks.
    const flower =
      smooth(0.93, 0.99, noise((x * 9) / far, 40 * Math.log(far), seed + 5)) *
      smooth(0.02, 0.2, far);
    const lit = mix(grass, mix(white, color('#f3b53f'), chance(Math.floor(x * 40), 1)), flower);
    return mix(mix(lit, light.sun, 0.12), light.haze, 0.75 * Math.exp(-far * 12));
  };
}

/** Rows of spruces that fade into the fog. */
export function forest({ light: name, seed }: { light: LightName; seed: number }): Scene {
  const light = lights[name];
  const sky = paintSky({ ...light, cloudiness: 0.2 }, 0.9, seed);
  // From the farthest to the nearest row. Multiplying the seed by 11 keeps the rows of neighboring
  // seeds apart, as there are fewer than 11 layers.
  const layers = [0, 1, 2, 3, 4].map(layer => {
    const near = layer / 4;
    return {
      near,
      width: 0.05 + 0.13 * near * near,
      base: 0.42 + 0.62 * near,
      seed: seed * 11 + layer,
    };
  });
  return (x, y) => {
    let color = sky(x, y);
    for (const { near, width, base, seed: own } of layers) {
      const tree = spruces(x, y, {
        width,
        base: base + 0.07 * (noise(x * 3, 0, own) - 0.5),
        seed: own,
      });
      const fog = texture(x * 2.5 + own, y * 5, own, 4);
      const dark = mix(light.shadow, color3(near), 0.35 + 0.25 * texture(x * 60, y * 90, own, 2));
      const faded = mix(dark, light.haze, (1 - near) * 0.82 + 0.06);
      color = mix(color, faded, tree);
      // Fog goes over a row before the next nearer one is painted, so it lies between them. It
      // thickens toward the foot of the trees.
      color = mix(
        color,
        light.haze,
        (0.32 - 0.2 * near) * smooth(0.35, 0.75, fog) * smooth(base - 0.35, base, y),
      );
    }
    return color;
  };
}

const color3 = (near: number): Color => mix(color('#3a5a52'), color('#1d3a2c'), near);

function spruces(
  x: number,
  y: number,
  { width, base, seed }: Record<'width' | 'base' | 'seed', number>,
) {
  let covered = smooth(-0.01, 0.01, y - base);
  const cell = Math.floor(x / width);
  // Branches reach beyond their own cell, so the trees on both sides are tested too.
  for (let i = cell - 1; i <= cell + 1; i++) {
    const middle = (i + 0.25 + 0.5 * chance(i, 0, seed)) * width;
    const height = width * (3.1 + 2.2 * chance(i, 1, seed));
    const down = y - (base - height);
    if (down < 0 || covered === 1) continue;
    // Branches hang in tiers, each wider than the one above it.
    const tier = (down / height) * 17 + chance(i, 2, seed);
    // The fraction climbs through a tier and then drops back to 0, so the branch widens from 0.55
    // to 1 and snaps in again.
    const branch = 0.55 + 0.45 * (tier - Math.floor(tier));
    const ragged = 0.75 + 0.5 * noise(x * 260, y * 300, seed);
    const reach = down * 0.21 * branch * ragged + width * 0.012;
    covered = Math.max(covered, 1 - smooth(reach - 0.003, reach + 0.002, Math.abs(x - middle)));
  }
  return covered;
}

/** Crests of sand, lit from one side. */
export function dunes({ light: name, seed }: { light: LightName; seed: number }): Scene {
  const light = lights[name];
  const sky = paintSky({ ...light, cloudiness: 0.1 }, 0.5, seed);
  const sand = color('#e8a765');
  const dark = mix(color('#7a3f2a'), light.shadow, 0.3);
  return (x, y) => {
    let color = sky(x, y);
    for (let layer = 0; layer < 5; layer++) {
      const near = layer / 4;
      const size = 0.6 + 0.9 * near;
      const at = (x / size) * 2.2 + seed * 3.1 + layer * 1.7;
      const crest = 0.4 + 0.5 * near - 0.11 * size * (1 - Math.abs(2 * noise(at, layer, seed) - 1));
      // A dune hides whatever is behind it: the color is replaced below, not blended, so the last
      // layer that reaches this point wins.
      if (y < crest) continue;
      const down = (y - crest) / size;
      // The difference of two nearby noise values tells which way the sand tilts. Moving the
      // sample sideways with `down` makes the crest shadows run diagonally down the dune.
      const side =
        noise(at + 0.9 * down * 4, layer, seed) - noise(at + 0.9 * down * 4 + 0.08, layer, seed);
      const lit = smooth(-0.012, 0.012, side + 0.002);
      // Ripples are scaled by `near`, so the farthest dune has none and nearer ones show broader
      // bands.
      const ripples =
        Math.sin((down * 260 + 18 * texture(x * 4, y * 4, seed, 3)) / (1 + 2 * near)) * near;
      const body = mix(dark, add(sand, light.sun, 0.06), 0.12 + 0.88 * lit + 0.05 * ripples);
      color = mix(body, light.haze, (1 - near) * 0.5);
    }
    return color;
  };
}
