import {
  add,
  box,
  type Color,
  color,
  cover,
  mix,
  scale,
  type Scene,
  shade,
  smooth,
  stick,
  texture,
  turn,
} from '../paint';

type Place = readonly [x: number, y: number, degrees?: number, size?: number];

/** Lays a thing on a surface: `draw` answers the new colour of a point in the thing's own measures. */
export const lay =
  (
    ground: Scene,
    [left, top, degrees = 0, size = 1]: Place,
    draw: (x: number, y: number, under: Color) => Color,
  ): Scene =>
  (x, y) => {
    const [u, v] = turn((x - left) / size, (y - top) / size, degrees);
    return draw(u, v, ground(x, y));
  };

/** A cup of coffee with a heart of milk in it. */
export const cup = (china: Color) => (x: number, y: number, under: Color) => {
  const distance = Math.hypot(x, y);
  const light = 0.5 - (x + y) * 2.2;
  let result = scale(under, shade(Math.hypot(x - 0.02, y - 0.025) - 0.155, 0.04));
  const ring = 0.5 + 0.5 * Math.cos((distance - 0.1) * 75);
  result = mix(result, scale(china, 0.84 + 0.12 * ring + 0.1 * light), cover(distance - 0.155));
  result = scale(result, shade(Math.hypot(x - 0.014, y - 0.018) - 0.098, 0.025, 0.4));
  const handle = Math.abs(box(x - 0.108, y, 0.032, 0.024, 0.022)) - 0.009;
  result = mix(result, scale(china, 0.93 + 0.1 * light), cover(handle));
  result = mix(result, scale(china, 0.9 + 0.24 * light), cover(distance - 0.1));
  const foam = texture(x * 60, y * 60, 2, 3);
  const coffee = mix(
    color('#7d4320'),
    color('#b87a43'),
    smooth(0.03, 0.087, distance) + 0.3 * (foam - 0.5),
  );
  const heartX = Math.abs(x) * 1.05;
  const v = -(y - 0.004) - 0.16 * Math.sqrt(heartX) + 0.018;
  const heart = Math.hypot(heartX, v) - 0.046;
  const drink = mix(coffee, color('#f7e6cc'), 0.94 * (1 - smooth(-0.004, 0.004, heart)));
  const inside = scale(drink, 1 - 0.45 * smooth(0.07, 0.091, Math.hypot(x + 0.008, y + 0.01)));
  return mix(result, inside, cover(distance - 0.088));
};

/** An open notebook with a few written lines. */
export const notebook = (ink: Color) => (x: number, y: number, under: Color) => {
  const outline = box(x, y, 0.225, 0.16, 0.008);
  let result = scale(under, shade(box(x - 0.012, y - 0.018, 0.225, 0.16, 0.01), 0.035));
  const page = Math.abs(x);
  const fold = 1 - 0.3 * Math.exp(-page * 45) + 0.04 * Math.sin(page * 16);
  let sheet = scale(color('#fbf8f0'), fold);
  const line = (y + 0.16) / 0.021;
  const ruled = Math.abs(line - Math.round(line)) * 0.021 - 0.0005;
  sheet = mix(sheet, color('#b9c8dd'), 0.7 * cover(ruled, 0.001) * smooth(0.012, 0.02, page));
  const row = Math.round(line - 0.35);
  const writing =
    Math.abs(
      y +
        0.16 -
        (row + 0.35) * 0.021 -
        0.0045 * Math.sin(x * 620 + row * 9) * texture(x * 55, row, 4, 2),
    ) - 0.0011;
  const end = 0.1 + 0.095 * texture(row * 3.3, x > 0 ? 1 : 5, 8, 1);
  const isWritten =
    row > 1 &&
    row < (x > 0 ? 9 : 14) &&
    page > 0.025 &&
    (x < 0 ? x > -0.2 && x < -0.21 + end : x < end);
  if (isWritten && texture(x * 42, row * 7, 5, 1) > 0.34)
    sheet = mix(sheet, ink, 0.85 * cover(writing, 0.0012));
  return mix(result, sheet, cover(outline));
};

export const pen = (paint: Color) => (x: number, y: number, under: Color) => {
  const body = stick(x, y, [-0.13, 0, 0.1, 0], 0.0105);
  const point = stick(x, y, [0.1, 0, 0.142, 0], 0.0095, 0.001);
  const result = scale(under, shade(stick(x - 0.004, y - 0.01, [-0.13, 0, 0.14, 0], 0.009), 0.016));
  const round = 0.5 + 0.75 * Math.exp(-Math.pow((y + 0.004) / 0.006, 2));
  const metal = scale(color('#c9ced6'), round);
  const isMetal = x > 0.085 || Math.abs(x + 0.02) < 0.004 || x < -0.125;
  return mix(result, isMetal ? metal : scale(paint, round), Math.max(cover(body), cover(point)));
};

/** Sealed and ready to be sent. */
export const parcel = (tape: Color) => (x: number, y: number, under: Color) => {
  const outline = box(x, y, 0.19, 0.15, 0.006);
  const result = scale(under, shade(box(x - 0.022, y - 0.03, 0.19, 0.15, 0.01), 0.06, 0.5));
  const fibres = texture(x * 14, y * 130, 6, 3);
  let lid = scale(color('#cf9f68'), 0.9 + 0.18 * fibres - 0.25 * (x + y));
  lid = scale(lid, 1 - 0.4 * cover(Math.abs(y) - 0.0012));
  const strip = Math.abs(y) - 0.026;
  lid = mix(lid, add(tape, [1, 1, 1], 0.22 * texture(x * 30, y * 5, 3, 2)), 0.82 * cover(strip));
  const label = box(x + 0.09, y + 0.085, 0.062, 0.038, 0.003);
  lid = mix(lid, color('#fdfdfb'), cover(label));
  const bars = box(x + 0.09, y + 0.075, 0.048, 0.015);
  if (Math.sin(x * 1400) * Math.sin(x * 530) > 0.05) lid = mix(lid, color('#22252b'), cover(bars));
  lid = mix(lid, color('#22252b'), 0.8 * cover(box(x + 0.105, y + 0.106, 0.032, 0.0022)));
  return mix(result, lid, cover(outline));
};

/** A pair of hiking boots, from above. */
export const boots = (leather: Color) => (x: number, y: number, under: Color) => {
  const [u, v] = turn(Math.abs(x) - 0.1, y, 7);
  const sole = stick(u, v, [-0.004, 0.13, 0.004, -0.12], 0.062, 0.074);
  let result = scale(under, shade(sole - 0.004, 0.04, 0.55));
  result = mix(result, color('#26211f'), cover(sole));
  const upper = stick(u, v, [-0.004, 0.13, 0.004, -0.115], 0.053, 0.064);
  const skin = texture(u * 70, v * 70, 4, 3);
  const round = 1.12 - 5 * Math.abs(u + 0.016) + 0.16 * (skin - 0.5);
  result = mix(result, scale(leather, round), cover(upper));
  const toe = stick(u, v, [0.004, -0.115, 0.004, -0.116], 0.064) + 1.4 * Math.max(0, v + 0.125);
  result = mix(result, scale(leather, 0.62 * round), cover(toe));
  const tongue = stick(u, v, [0, 0.06, 0.002, -0.065], 0.032, 0.026);
  result = mix(result, scale(leather, 0.72 * round), cover(tongue));
  const opening = Math.hypot(u / 0.036, (v - 0.11) / 0.052) - 1;
  result = mix(result, scale(color('#4a3a33'), 0.5 + 2.6 * (0.16 - v)), cover(opening * 0.036));
  for (let i = 0; i < 5; i++) {
    const height = -0.066 + i * 0.026;
    const lace = Math.min(
      stick(u, v, [-0.036, height, 0.036, height + 0.016], 0.0032),
      stick(u, v, [0.036, height, -0.036, height + 0.016], 0.0032),
    );
    result = mix(result, color('#e9c14b'), cover(lace));
  }
  return result;
};
