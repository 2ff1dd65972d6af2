/*
 * Draws people, canoes and a cyclist as silhouettes in front of skies and lakes. Figures are
 * distance functions in their own units with y = 0 near the ground or water and negative y upward.
 * The scene builders move and scale a photo point into these units, take the distance, multiply it
 * back to photo units and turn it into coverage, so edges are equally soft at any figure size.
 * Body parts are joined smoothly, while gear such as the paddle or bicycle frame is combined by
 * the plain minimum and keeps its crisp outline.
 */
import {
  box,
  chance,
  type Color,
  cover,
  join,
  mix,
  noise,
  scale,
  type Scene,
  smooth,
  stick,
  texture,
} from '../paint';
import { mountains } from './landscapes';
import { type LightName, lights, paintSky } from './sky';

interface Pose {
  arms: 'up' | 'wide' | 'hips' | 'down';
  /** Half the distance of the feet. */
  stride?: number;
}

/** Distance from somebody who stands on (0, 0) and is one unit high. */
function person(x: number, y: number, { arms, stride = 0.09 }: Pose) {
  // Far from the body the shapes need not be measured; 1 simply means well outside.
  if (Math.abs(x) > 0.6 || y > 0.1 || y < -1.5) return 1;
  // Joints for the right side only; `side` below mirrors them to the left.
  const [elbow, hand] = {
    up: [
      [0.2, -0.88],
      [0.25, -1.12],
    ],
    wide: [
      [0.24, -0.84],
      [0.44, -0.98],
    ],
    hips: [
      [0.23, -0.62],
      [0.1, -0.5],
    ],
    down: [
      [0.15, -0.6],
      [0.15, -0.4],
    ],
  }[arms];
  const side = Math.abs(x);
  // The head's center is at -0.925 and it reaches about 0.074 higher, which makes the figure one
  // unit tall.
  return join(
    Math.hypot(x, (y + 0.925) * 0.84) - 0.062,
    stick(x, y, [0, -0.88, 0, -0.74], 0.03, 0.045),
    stick(x, y, [0, -0.7, 0, -0.56], 0.092, 0.07),
    stick(side, y, [0.02, -0.72, 0.1, -0.75], 0.045, 0.036),
    stick(x, y, [0, -0.54, 0, -0.46], 0.075, 0.08),
    stick(side, y, [0.045, -0.46, 0.05 + stride / 2, -0.25], 0.066, 0.045),
    stick(side, y, [0.05 + stride / 2, -0.25, 0.04 + stride, -0.03], 0.045, 0.028),
    stick(side, y, [0.04 + stride, -0.015, 0.085 + stride, -0.01], 0.022),
    stick(side, y, [0.1, -0.75, elbow[0], elbow[1]], 0.038, 0.03),
    stick(side, y, [elbow[0], elbow[1], hand[0], hand[1]], 0.029, 0.024),
  );
}

/**
 * `team` steps through these by index plus seed, so neighbors differ. The seed should be a whole
 * number of at least 0, or the index finds no pose.
 */
const poses: Pose[] = [
  { arms: 'up' },
  { arms: 'wide', stride: 0.14 },
  { arms: 'hips' },
  { arms: 'up', stride: 0.13 },
  { arms: 'down' },
];

/** Friends or colleagues on a hill against the light. */
export function team({
  light: name,
  count,
  seed,
}: {
  light: LightName;
  count: number;
  seed: number;
}): Scene {
  const light = lights[name];
  // Moves the light behind the group, wherever the named light has it; the copy leaves the shared
  // entry unchanged.
  const sky = paintSky({ ...light, at: [0.02, 0.52] }, 0.72, seed);
  const ground = (x: number) =>
    0.76 - 0.05 * Math.cos(x * 3.4 + seed) + 0.008 * noise(x * 30, 0, seed);
  // More people are drawn smaller: 0.246 high for three, 0.21 for five.
  const size = 0.3 - 0.018 * count;
  const dark = scale(light.shadow, 0.55);
  return (x, y) => {
    const top = ground(x);
    let covered = smooth(-0.002, 0.002, y - top + 0.006 * noise(x * 320, 0, seed));
    // Stops as soon as the point is fully covered, since more people could not change it.
    for (let i = 0; i < count && covered < 1; i++) {
      // Centered around 0. Five people stand 0.104 apart, from -0.208 to 0.208; the limit of 0.19
      // keeps two from drifting apart.
      const at = (i - (count - 1) / 2) * Math.min(0.19, 0.52 / count);
      const tall = size * (0.9 + 0.18 * chance(i, seed));
      const pose = poses[(i + seed) % poses.length];
      // The ground is taken at the person's own center, so the figure stays upright on a slope,
      // and 0.004 lower, so the feet sink into the grass.
      const distance = person((x - at) / tall, (y - ground(at) - 0.004) / tall, pose);
      covered = Math.max(covered, cover(distance * tall));
    }
    return mix(sky(x, y), dark, covered);
  };
}

export interface Canoe {
  light: LightName;
  seed: number;
  /** Length of the canoe; 1 is the height of the photo. */
  size: number;
  /**
   * Middle of the canoe and height of its waterline in the photo.
   */
  at: readonly [number, number];
  paddlers?: number;
  hull?: Color;
}

/** Distance from a canoe with its crew, seen from the side; its waterline is y = 0, it is 2 long. */
function canoe(x: number, y: number, paddlers: number) {
  const curve = 0.2 * x * x * Math.abs(x);
  // The space between a top edge that rises toward the ends, a curved bottom and two slanted tips.
  // In the middle the hull reaches from -0.13 to 0.07, so a little of it is under water.
  const hull = Math.max(
    -0.13 - curve - y,
    y - 0.07 * (1 - x * x),
    Math.abs(x) - 1.02 + 0.2 * Math.max(0, y + 0.3),
  );
  // Starts well outside, so without paddlers there is no crew to see.
  let crew = 1;
  for (let i = 0; i < paddlers; i++) {
    // One paddler sits at 0.1, two at -0.42 and 0.44. A third would sit at 1.3, beyond the end of
    // the hull.
    const seat = paddlers === 1 ? 0.1 : -0.42 + i * 0.86;
    const [u, v] = [x - seat, y + 0.1];
    crew = Math.min(
      crew,
      join(
        Math.hypot(u - 0.035, v + 0.5) - 0.068,
        stick(u, v, [0.03, -0.45, 0.02, -0.34], 0.03, 0.05),
        stick(u, v, [0.02, -0.33, 0, -0.05], 0.088, 0.085),
        stick(u, v, [0.03, -0.35, 0.19, -0.23], 0.034, 0.028),
        stick(u, v, [0.03, -0.35, 0.13, -0.42], 0.032, 0.026),
      ),
      stick(u, v, [0.11, -0.46, 0.29, 0.1], 0.011),
      stick(u, v, [0.28, 0.04, 0.32, 0.17], 0.022, 0.036),
    );
  }
  return { hull, crew };
}

/** A canoe on a calm lake, with its picture in the water. */
export function canoeing({ light: name, seed, size, at, paddlers = 1, hull: paint }: Canoe): Scene {
  const light = lights[name];
  const lake = mountains({ light: name, seed, lake: 0.5, snow: 0.7 });
  const dark = scale(light.shadow, 0.7);
  const painted = paint ? mix(paint, light.shadow, 0.15) : dark;
  const [left, waterline] = at;
  const draw = (x: number, y: number, under: Color, strength: number) => {
    // The canoe is 2 units long, so one unit is half of `size`; the distances below are scaled
    // back by the same factor.
    const [u, v] = [(2 * (x - left)) / size, (2 * (y - waterline)) / size];
    if (Math.abs(u) > 1.3 || v < -0.9 || v > 0.4) return under;
    const { hull, crew } = canoe(u, v, paddlers);
    // The crew goes first and the hull over it, which hides the lower bodies inside the canoe.
    const withCrew = mix(under, dark, strength * cover((crew * size) / 2));
    const side = mix(painted, light.sun, 0.25 * smooth(0, -0.2, v));
    return mix(withCrew, side, strength * cover((hull * size) / 2));
  };
  return (x, y) => {
    const color = lake(x, y);
    if (y < waterline) return draw(x, y, color, 1);
    const down = y - waterline;
    const wave = texture(x * 14, y * 60, seed, 3) - 0.5;
    // Looks up the canoe as far above the waterline as the point is below it. The shift by waves
    // grows with the distance, and a strength of 0.72 lets the lake shine through.
    const mirrored = draw(
      x + wave * (0.01 + 0.06 * down),
      waterline - down + wave * 0.03,
      color,
      0.72,
    );
    // The real canoe is drawn last because its bottom reaches below the waterline and has to cover
    // the reflection.
    return draw(x, y, mirrored, 1);
  };
}

/** Somebody on a bicycle on a road along the horizon. */
export function cycling({ light: name, seed }: { light: LightName; seed: number }): Scene {
  const light = lights[name];
  const sky = paintSky({ ...light, at: [0.1, 0.5] }, 0.74, seed);
  const dark = scale(light.shadow, 0.5);
  const size = 0.36;
  return (x, y) => {
    const [u, v] = [(x + 0.01) / size, (y - 0.735) / size];
    const wheel = Math.min(Math.hypot(u + 0.36, v + 0.21), Math.hypot(u - 0.36, v + 0.21));
    // A ring of radius 0.2 around the nearer wheel's center; `wheel - 0.02` below adds the hub.
    // The centers are 0.21 above the ground line, so the wheels just touch it.
    const spokes = Math.abs(wheel - 0.2) - 0.012;
    const ride = Math.min(
      spokes,
      wheel - 0.02,
      stick(u, v, [-0.36, -0.21, -0.02, -0.2], 0.012),
      stick(u, v, [-0.02, -0.2, -0.12, -0.5], 0.013),
      stick(u, v, [-0.1, -0.44, 0.24, -0.47], 0.013),
      stick(u, v, [-0.02, -0.2, 0.25, -0.44], 0.013),
      stick(u, v, [0.22, -0.53, 0.36, -0.21], 0.013),
      stick(u, v, [0.22, -0.54, 0.3, -0.55], 0.015),
      box(u + 0.12, v + 0.52, 0.06, 0.014, 0.012),
      // The rider leans on the handlebar.
      join(
        Math.hypot((u - 0.19) * 0.9, v + 1.0) - 0.06,
        stick(u, v, [0.15, -0.95, 0.08, -0.86], 0.034, 0.05),
        stick(u, v, [0.06, -0.84, -0.09, -0.6], 0.08, 0.078),
        stick(u, v, [0.09, -0.84, 0.16, -0.69], 0.037, 0.03),
        stick(u, v, [0.16, -0.69, 0.29, -0.57], 0.028, 0.022),
        stick(u, v, [-0.07, -0.57, 0.13, -0.42], 0.062, 0.046),
        stick(u, v, [0.13, -0.42, 0.03, -0.14], 0.044, 0.026),
        stick(u, v, [0.02, -0.12, 0.1, -0.1], 0.022),
      ),
    );
    // The edge of the grass wavers between 0.734 and 0.74, so the blades overlap the bottom of the
    // tires.
    const grass = smooth(-0.002, 0.002, y - 0.74 + 0.006 * noise(x * 320, 0, seed));
    return mix(sky(x, y), dark, Math.max(grass, cover(ride * size)));
  };
}
