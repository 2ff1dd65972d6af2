import {
  add,
  type Color,
  color,
  mix,
  noise,
  scale,
  type Scene,
  smooth,
  texture,
  turn,
} from '../paint';
import { type LightName, lights, paintSky } from './sky';

/** Open water up to the horizon. */
export function sea({ light: name, seed }: { light: LightName; seed: number }): Scene {
  const light = lights[name];
  const horizon = 0.5;
  const sky = paintSky({ ...light, at: [light.at[0] / 2, 0.43] }, horizon, seed);
  const deep = mix(light.shadow, color('#0d4a66'), 0.5);
  return (x, y) => {
    if (y < horizon) return sky(x, y);
    const down = y - horizon;
    const far = 0.02 + down;
    const swell = texture((x * 1.1) / far + seed, 10 * Math.log(far), seed, 5);
    const fine = texture((x * 7) / far, 34 * Math.log(far), seed + 4, 3);
    const mirrored = sky(
      x + 0.3 * (swell - 0.5),
      Math.max(0.05, horizon - down * 0.7 - 0.25 * (swell - 0.5)),
    );
    const body = mix(mirrored, deep, 0.25 + 0.55 * smooth(0.35, 0.65, 1 - swell));
    const path = Math.exp(-Math.pow((x - light.at[0] / 2) / (0.03 + 0.22 * down), 2));
    const sparks = smooth(0.5, 0.66, fine) * path;
    return add(mix(body, light.haze, 0.5 * Math.exp(-down * 30)), light.sun, 0.75 * sparks);
  };
}

/** A beach from far above: sand, foam, and water that gets deeper. */
export function beach({ seed, slant }: { seed: number; slant: number }): Scene {
  const sand = color('#eed9b4');
  const wet = color('#c9a97b');
  const waters = [color('#a5e3d8'), color('#2fb4bf'), color('#0f6f97')] as const;
  const foam = color('#ffffff');
  return (px, py) => {
    const [x, y] = turn(px, py - 0.5, slant);
    const shore = x - 0.09 * (texture(y * 2.3, seed, seed, 3) - 0.5) * 2;
    const grains = texture(x * 90, y * 90, seed, 3);
    const dry = mix(scale(sand, 0.88 + 0.24 * grains), wet, smooth(-0.09, -0.015, shore));
    const depth = shore;
    const sea =
      depth < 0.1
        ? mix(waters[0], waters[1], smooth(0, 0.1, depth))
        : mix(waters[1], waters[2], smooth(0.1, 0.38, depth));
    const ripple = texture(x * 22 + seed, y * 9, seed + 2, 4);
    const caustics = 1 - Math.abs(2 * texture(x * 26, y * 26, seed + 7, 3) - 1);
    const water = add(
      scale(sea, 0.86 + 0.28 * ripple),
      foam,
      0.16 * smooth(0.82, 0.98, caustics) * (1 - smooth(0, 0.2, depth)),
    );
    let result = mix(dry, water, smooth(-0.006, 0.01, depth));
    for (const [at, width] of [
      [0, 0.02],
      [0.075, 0.016],
      [0.17, 0.012],
    ]) {
      const line = depth - at - 0.028 * (texture(y * 5, at * 50, seed + 3, 4) - 0.5) * 2;
      const lace = texture(x * 60, y * 60, seed + 5, 3);
      const edge =
        line < 0 ? smooth(-0.004, 0, line) : 1 - smooth(0, width * (0.6 + 2.2 * lace), line);
      result = mix(result, foam, 0.92 * edge * smooth(0.22, 0.5, lace + 0.22));
    }
    return result;
  };
}

/** A flight above the clouds. */
export function clouds({ light: name, seed }: { light: LightName; seed: number }): Scene {
  const light = lights[name];
  const horizon = 0.4;
  const sky = paintSky({ ...light, cloudiness: 0.1, at: [0.08, 0.3] }, horizon, seed);
  const dark = mix(light.sky[0], light.clouds, 0.45);
  return (x, y) => {
    let result: Color = sky(x, y);
    for (let layer = 0; layer < 9; layer++) {
      const near = layer / 8;
      const size = 0.07 + 0.5 * near * near;
      const at = (x / size) * 1.1 + seed + layer * 3.3;
      const puff = Math.abs(2 * texture(at, layer, seed, 4) - 1);
      const top = horizon + 0.62 * near * near - size * 0.42 * (1 - 1.6 * puff);
      const down = (y - top) / size;
      if (down < -0.05) continue;
      const soft = texture(at * 2.1, (y / size) * 2.1, seed + 2, 4);
      const lit = 1 - smooth(0.02, 0.75, down + 0.6 * (soft - 0.5));
      const body = mix(dark, add(light.clouds, light.sun, 0.18), lit);
      result = mix(
        result,
        mix(body, light.haze, 0.5 * (1 - near)),
        smooth(-0.04, 0.09, down + 0.12 * (soft - 0.5)),
      );
    }
    return result;
  };
}

/** Rows of flowers that meet at the horizon. */
export function field({
  light: name,
  seed,
  bloom,
}: {
  light: LightName;
  seed: number;
  bloom: Color;
}): Scene {
  const light = lights[name];
  const horizon = 0.46;
  const sky = paintSky({ ...light, at: [0.08, 0.4] }, horizon, seed);
  const green = color('#3d5b2c');
  const earth = mix(color('#6b4a33'), light.shadow, 0.35);
  return (x, y) => {
    const hill = horizon - 0.035 * noise(x * 3 + seed, 0, seed) - 0.004 * noise(x * 130, 0, seed);
    if (y < hill) return sky(x, y);
    const far = Math.max(0.004, y - horizon);
    if (y < horizon + 0.004) return mix(mix(light.shadow, green, 0.6), light.haze, 0.45);
    const row = (x - 0.02) / far / 0.34;
    const place = Math.abs(row - Math.round(row)) * 2;
    const tufts = texture(row * 7, 26 * Math.log(far), seed, 4);
    const height = place + 0.5 * (tufts - 0.5);
    const flowers = mix(scale(bloom, 0.55), add(bloom, light.sun, 0.16), smooth(0.3, 0.7, tufts));
    const leaves = mix(green, flowers, smooth(0.82, 0.5, height));
    const ground = mix(leaves, earth, smooth(0.86, 0.98, height));
    return mix(ground, light.haze, 0.6 * Math.exp(-far * 16));
  };
}
