/** Above it black is easier to read than white. */
const MIDDLE = 155;

/** The colour of a text on this ground, "#rrggbb". */
export function lightOrDark(color: string): 'black' | 'white' {
  const digits = color.replace('#', '');
  const [red, green, blue] = [0, 2, 4].map(start => parseInt(digits.slice(start, start + 2), 16));
  return (299 * red + 587 * green + 114 * blue) / 1000 > MIDDLE ? 'black' : 'white';
}
