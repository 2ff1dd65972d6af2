import { add, type Color, color, mix, smooth, texture } from '../paint';

/** The light of a time of day. */
export interface Light {
  /** From the top of the sky to the horizon. */
  sky: readonly [Color, Color, Color];
  sun: Color;
  /** Where the sun stands, in the photo's units; below the horizon it only colours the sky. */
  at: readonly [number, number];
  clouds: Color;
  /** How much of the sky they cover, from 0 to 1. */
  cloudiness: number;
  /** What far things fade into. */
  haze: Color;
  /** What the sun doesn't reach. */
  shadow: Color;
}

const sky = (top: string, middle: string, horizon: string) =>
  [color(top), color(middle), color(horizon)] as const;

export const lights = {
  dawn: {
    sky: sky('#5b7fb4', '#e3b7a8', '#ffdcae'),
    sun: color('#fff0c8'),
    at: [0.1, 0.4],
    clouds: color('#f7c3ad'),
    cloudiness: 0.45,
    haze: color('#e9c3ae'),
    shadow: color('#2c3550'),
  },
  day: {
    sky: sky('#2f74b8', '#7fb4dd', '#d5e8f2'),
    sun: color('#fffdf0'),
    at: [-0.25, 0.05],
    clouds: color('#ffffff'),
    cloudiness: 0.55,
    haze: color('#c5d9e6'),
    shadow: color('#1d3340'),
  },
  golden: {
    sky: sky('#3f5f8c', '#e8a35a', '#ffc76a'),
    sun: color('#fff3cf'),
    at: [-0.08, 0.43],
    clouds: color('#f38d4e'),
    cloudiness: 0.5,
    haze: color('#f3b266'),
    shadow: color('#2a1f2e'),
  },
  dusk: {
    sky: sky('#1f2a57', '#8a5590', '#f58f6f'),
    sun: color('#ffd0a0'),
    at: [0.05, 0.47],
    clouds: color('#d8637a'),
    cloudiness: 0.6,
    haze: color('#b26a86'),
    shadow: color('#17142e'),
  },
  mist: {
    sky: sky('#a9b8c0', '#c6d0d3', '#e4e6e0'),
    sun: color('#fffbe8'),
    at: [0.12, 0.26],
    clouds: color('#e6eaea'),
    cloudiness: 0.7,
    haze: color('#d5dbd9'),
    shadow: color('#2b3b40'),
  },
  blue: {
    sky: sky('#0c1a3d', '#23447f', '#7d9fca'),
    sun: color('#dfe9ff'),
    at: [0.2, 0.5],
    clouds: color('#4a669c'),
    cloudiness: 0.4,
    haze: color('#5c7fae'),
    shadow: color('#070d22'),
  },
} satisfies Record<string, Light>;

export type LightName = keyof typeof lights;

/** The sky above a horizon, with the sun and clouds that it shines through. */
export function paintSky(light: Light, horizon: number, seed: number) {
  const { sky: colors, sun, at, clouds, cloudiness } = light;
  return (x: number, y: number): Color => {
    const height = Math.min(1, Math.max(0, y / horizon));
    const air =
      height < 0.55
        ? mix(colors[0], colors[1], height / 0.55)
        : mix(colors[1], colors[2], (height - 0.55) / 0.45);
    const distance = Math.hypot(x - at[0], y - at[1]);
    const glow = 0.5 * Math.exp(-distance * 7) + 0.25 * Math.exp(-distance * 2.4);
    // Clouds get flat towards the horizon.
    const depth = 0.12 + 1.15 * Math.max(0, horizon - y);
    const puffs = texture(x / depth / 1.2 + seed, 1.1 / depth + y * 3, seed);
    const thick = smooth(0.62 - 0.3 * cloudiness, 0.86 - 0.2 * cloudiness, puffs);
    const rim = texture(x / depth / 1.2 + seed + 0.06, 1.1 / depth + y * 3 + 0.05, seed, 4);
    const lit = mix(mix(clouds, colors[0], 0.35), clouds, smooth(-0.1, 0.12, puffs - rim + 0.02));
    const disc = 1 - smooth(0.018, 0.034, distance);
    return add(
      mix(add(air, sun, glow), add(lit, sun, glow * 0.7), thick * 0.85),
      sun,
      disc * (1 - thick * 0.7),
    );
  };
}
