import { flags } from './flags';

interface FlagShape {
  fill: string;
  /** An SVG path on a square of 24. */
  d: string;
}

const palette: Record<string, string> = {
  w: 'ffffff',
  k: '1c1c1c',
  r: 'd52b1e',
  m: '8a1538',
  o: 'f58220',
  y: 'ffce00',
  g: '128a43',
  b: '1d4fa3',
  n: '0b2a6f',
  s: '5aa9e6',
  c: '12a5c4',
  e: 'a86b25',
};

const SIZE = 24;
const MIDDLE = SIZE / 2;

const shape = (colour: string, d: string): FlagShape => ({ fill: `#${palette[colour]}`, d });
const round = (value: number) => Math.round(value * 100) / 100;
const polygon = (points: number[][]) =>
  `M${points.map(([x, y]) => `${round(x)} ${round(y)}`).join('L')}z`;

const rect = (x: number, y: number, width: number, height: number) =>
  `M${round(x)} ${round(y)}h${round(width)}v${round(height)}h${round(-width)}z`;

const disc = (r: number, x = MIDDLE, y = MIDDLE) =>
  `M${round(x - r)} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0z`;

/** Five points, one of them on top. */
const star = (r: number, x = MIDDLE, y = MIDDLE) =>
  polygon(
    Array.from({ length: 10 }, (_, corner) => {
      const angle = (corner * Math.PI) / 5;
      const reach = corner % 2 === 0 ? r : r * 0.42;
      return [x + reach * Math.sin(angle), y - reach * Math.cos(angle)];
    }),
  );

/** A moon, open towards the end of the flag. */
function crescent(r: number, x = MIDDLE, y = MIDDLE) {
  const tip = round(x + r * 0.45);
  const [top, bottom] = [round(y - r * 0.89), round(y + r * 0.89)];
  const inner = round(r * 0.92);
  return `M${tip} ${top}A${r} ${r} 0 1 0 ${tip} ${bottom}A${inner} ${inner} 0 1 1 ${tip} ${top}z`;
}

function shield(r: number, x = MIDDLE, y = MIDDLE) {
  const [half, low, tip] = [0.85 * r, 0.8 * r, 0.2 * r].map(round);
  return `M${round(x - half)} ${round(y - r)}h${2 * half}v${r}q0 ${low} ${-half} ${r}q${-half} ${-tip} ${-half} ${-r}z`;
}

const cross = (width: number, length = SIZE) =>
  rect(MIDDLE - width / 2, MIDDLE - length / 2, width, length) +
  rect(MIDDLE - length / 2, MIDDLE - width / 2, length, width);

/** Its upright stands nearer to the mast. */
const northernCross = (width: number) =>
  rect(9 - width / 2, 0, width, SIZE) + rect(0, MIDDLE - width / 2, SIZE, width);

/** A band from the lower left corner up; with `falls` from the upper left one down. */
function diagonal(width: number, falls = false, size = SIZE) {
  const half = width * Math.SQRT1_2;
  const points = [
    [0, size - half],
    [size - half, 0],
    [size, 0],
    [size, half],
    [half, size],
    [0, size],
  ];
  return polygon(falls ? points.map(([x, y]) => [x, size - y]) : points);
}

const saltire = (width: number, size = SIZE) =>
  diagonal(width, false, size) + diagonal(width, true, size);

const triangle = (reach: number) => `M0 0L${reach} ${MIDDLE} 0 ${SIZE}z`;

const EAGLE =
  'M12 7.5l-1.5-2-2 .3.8 1.5-1 .7-4.3-1 1 2-1.5.5 2 1.3-1 .9 2.3.8-.8 1.5 2.8-.5-.8 2 2.3-.8L12 19l1.7-4.3 2.3.8-.8-2 2.8.5-.8-1.5 2.3-.8-1-.9 2-1.3-1.5-.5 1-2-4.3 1-1-.7.8-1.5-2-.3z';

/** The British flag: the whole, or the quarter that many others carry. */
const unionJack = (size: number) => [
  shape('n', rect(0, 0, size, size)),
  shape('w', saltire(size * 0.2, size)),
  shape('r', saltire(size * 0.08, size)),
  shape('w', rect(size * 0.35, 0, size * 0.3, size) + rect(0, size * 0.35, size, size * 0.3)),
  shape('r', rect(size * 0.41, 0, size * 0.18, size) + rect(0, size * 0.41, size, size * 0.18)),
];

/** "r w2 b": three stripes, the middle one twice as wide. */
function stripes(parts: string[], isVertical: boolean) {
  const widths = parts.map(part => Number(part.slice(1) || 1));
  const unit = SIZE / widths.reduce((sum, width) => sum + width, 0);
  let at = 0;
  return parts.map((part, index) => {
    // Each reaches to the far edge, under those after it: no seams show.
    const d = isVertical ? rect(at, 0, SIZE - at, SIZE) : rect(0, at, SIZE, SIZE - at);
    at += widths[index] * unit;
    return shape(part[0], d);
  });
}

/** Steps of one colour. Unless they are given, x and y are those of the middle. */
const drawings: Record<string, (...sizes: number[]) => string> = {
  o: disc,
  s: star,
  c: crescent,
  i: shield,
  '+': cross,
  x: width => saltire(width),
  d: width => diagonal(width),
  D: width => diagonal(width, true),
  q: (width, height) => rect(0, 0, width, height),
  t: triangle,
  a: () => EAGLE,
};

function draw(step: string): FlagShape[] {
  const [kind, ...parts] = step.split(' ');
  const [colour, ...rest] = parts;
  if (kind === 'h' || kind === 'v') return stripes(parts, kind === 'v');
  if (kind === 'u') return unionJack(SIZE);
  if (kind === 'U') return unionJack(MIDDLE);
  if (kind === 'p') return [shape(colour, rest.join(' '))];
  if (kind === 'n') return parts.map((part, i) => shape(part, northernCross(i === 0 ? 5 : 2.4)));
  return [shape(colour, drawings[kind](...rest.map(Number)))];
}

const drawn = new Map<string, FlagShape[]>();

export function getFlagShapes(country: string) {
  const known = drawn.get(country);
  if (known) return known;
  const shapes = Object.hasOwn(flags, country) ? flags[country].split('/').flatMap(draw) : [];
  drawn.set(country, shapes);
  return shapes;
}
