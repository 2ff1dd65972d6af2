/** Red, green and blue from 0 to 1. */
export type Color = readonly [number, number, number];

/**
 * What a camera would see at a point. Photos are 2/3 wide and 1 high: x runs from -1/3 to 1/3, y from
 * 0 at the top to 1. Shapes are measured in the same unit.
 */
export type Scene = (x: number, y: number) => Color;

export const color = (hex: string): Color => [
  Number.parseInt(hex.slice(1, 3), 16) / 255,
  Number.parseInt(hex.slice(3, 5), 16) / 255,
  Number.parseInt(hex.slice(5, 7), 16) / 255,
];

export const mix = (a: Color, b: Color, share: number): Color => [
  a[0] + (b[0] - a[0]) * share,
  a[1] + (b[1] - a[1]) * share,
  a[2] + (b[2] - a[2]) * share,
];

export const scale = (a: Color, by: number): Color => [a[0] * by, a[1] * by, a[2] * by];

export const add = (a: Color, b: Color, by = 1): Color => [
  a[0] + b[0] * by,
  a[1] + b[1] * by,
  a[2] + b[2] * by,
];

/** 0 up to `from`, 1 from `to` on, and a soft way between them. */
export function smooth(from: number, to: number, value: number) {
  const share = Math.min(1, Math.max(0, (value - from) / (to - from)));
  return share * share * (3 - 2 * share);
}

/** A number from 0 to 1 that belongs to a point of the grid. */
export function chance(x: number, y: number, seed = 0) {
  let n = Math.imul(x, 374761393) + Math.imul(y, 668265263) + Math.imul(seed, 1442695041);
  n = Math.imul(n ^ (n >>> 13), 1274126177);
  return ((n ^ (n >>> 16)) >>> 0) / 4294967296;
}

/** Soft irregular spots about one unit wide, from 0 to 1. */
export function noise(x: number, y: number, seed = 0) {
  const left = Math.floor(x);
  const top = Math.floor(y);
  const u = x - left;
  const v = y - top;
  const across = u * u * (3 - 2 * u);
  const down = v * v * (3 - 2 * v);
  const a = chance(left, top, seed);
  const b = chance(left + 1, top, seed);
  const c = chance(left, top + 1, seed);
  const d = chance(left + 1, top + 1, seed);
  return a + (b - a) * across + (c - a + (a - b - c + d) * across) * down;
}

/** Spots on spots, as in clouds, rock and wood; around 0.5. */
export function texture(x: number, y: number, seed = 0, octaves = 5) {
  let sum = 0;
  let weight = 0.5;
  for (let i = 0; i < octaves; i++) {
    sum += weight * noise(x, y, seed + i);
    // Turned a little each time, or the grids would show.
    [x, y] = [1.6 * x + 1.2 * y, 1.6 * y - 1.2 * x];
    weight /= 2;
  }
  return sum / (1 - 2 * weight);
}

export const turn = (x: number, y: number, degrees: number): [number, number] => {
  const angle = (degrees * Math.PI) / 180;
  const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
  return [x * cos + y * sin, y * cos - x * sin];
};

// Distances from the edge of a shape: below 0 inside.

/** Half its width and height from the middle; the corners are rounded. */
export function box(x: number, y: number, width: number, height: number, corner = 0) {
  const dx = Math.abs(x) - width + corner;
  const dy = Math.abs(y) - height + corner;
  return Math.hypot(Math.max(dx, 0), Math.max(dy, 0)) + Math.min(Math.max(dx, dy), 0) - corner;
}

/** A line with round ends, which may be thicker at its second one. */
export function stick(
  x: number,
  y: number,
  [fromX, fromY, toX, toY]: readonly [number, number, number, number],
  thickness: number,
  thicknessAtEnd = thickness,
) {
  const [dx, dy] = [toX - fromX, toY - fromY];
  const along = ((x - fromX) * dx + (y - fromY) * dy) / (dx * dx + dy * dy || 1);
  const share = Math.min(1, Math.max(0, along));
  return (
    Math.hypot(x - fromX - dx * share, y - fromY - dy * share) -
    thickness -
    (thicknessAtEnd - thickness) * share
  );
}

/** How much of the point a shape covers: edges are a little soft, as through a lens. */
export const cover = (distance: number, softness = 0.0016) =>
  1 - smooth(-softness, softness, distance);

/** The shade of something that lies `height` above the ground, with the light from the upper left. */
export const shade = (distance: number, height: number, strength = 0.45) =>
  1 - strength * (1 - smooth(-height, height * 1.6, distance));

/** Shapes that grow into each other like limbs into a body. */
export const join = (...distances: number[]) =>
  distances.reduce((a, b) => {
    const near = Math.max(0, JOINT - Math.abs(a - b)) / JOINT;
    return Math.min(a, b) - (near * near * JOINT) / 4;
  });

const JOINT = 0.05;
