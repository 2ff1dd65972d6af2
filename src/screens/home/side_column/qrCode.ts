// Model 2 codes of versions 1 to 5 with the lowest error correction: one block of up to 106 bytes.
// Names follow ISO/IEC 18004.

/** Data and error-correction codewords of each version. */
const CODEWORDS = [
  [19, 7],
  [34, 10],
  [55, 15],
  [80, 20],
  [108, 26],
] as const;

type Grid = (boolean | undefined)[][];

/** The dark modules of a code for a text, by rows. The quiet zone is left to the drawing. */
export function getQrModules(text: string): boolean[][] {
  const bytes = [...new TextEncoder().encode(text)];
  const version = CODEWORDS.findIndex(([data]) => bytes.length + 2 <= data) + 1;
  if (version === 0) throw new Error('The text is too long for a small code.');
  const [dataSize, correctionSize] = CODEWORDS[version - 1];
  const data = getDataCodewords(bytes, dataSize);
  const grid = drawPatterns(version);
  placeCodewords(grid, [...data, ...getCorrection(data, correctionSize)]);
  return grid.map(row => row.map(module => module === true));
}

/** Byte mode (0100), the length, the bytes, a terminator (0000), then filling. */
function getDataCodewords(bytes: number[], size: number) {
  const nibbles = [4, bytes.length >> 4, bytes.length & 15];
  for (const byte of bytes) nibbles.push(byte >> 4, byte & 15);
  nibbles.push(0);
  const codewords: number[] = [];
  for (let i = 0; i < nibbles.length; i += 2) codewords.push((nibbles[i] << 4) | nibbles[i + 1]);
  for (let filling = 0xec; codewords.length < size; filling ^= 0xec ^ 0x11) codewords.push(filling);
  return codewords;
}

/** In the field of 256 elements of the standard. */
function multiply(a: number, b: number) {
  let product = 0;
  for (let bit = 7; bit >= 0; bit--) {
    product = (product << 1) ^ ((product >> 7) * 0x11d);
    product ^= ((b >> bit) & 1) * a;
  }
  return product;
}

/** The remainder after division by (x - 1)(x - 2)(x - 4) ... */
function getCorrection(data: number[], size: number) {
  let generator = [1];
  for (let i = 0, root = 1; i < size; i++, root = multiply(root, 2)) {
    const next = [...generator, 0];
    generator.forEach((factor, at) => (next[at + 1] ^= multiply(factor, root)));
    generator = next;
  }
  const rest = [...data, ...Array<number>(size).fill(0)];
  for (let i = 0; i < data.length; i++) {
    const lead = rest[i];
    generator.forEach((factor, at) => (rest[i + at] ^= multiply(factor, lead)));
  }
  return rest.slice(data.length);
}

/** Correction level L with mask 0, protected as the standard says. */
const FORMAT = 0b111011111000100;

function drawPatterns(version: number): Grid {
  const size = 17 + 4 * version;
  const grid: Grid = Array.from({ length: size }, () => Array<undefined>(size).fill(undefined));
  const drawSquare = (
    row: number,
    column: number,
    radius: number,
    isDark: (ring: number) => boolean,
  ) => {
    for (let y = -radius; y <= radius; y++) {
      for (let x = -radius; x <= radius; x++) {
        if (grid[row + y] && column + x >= 0 && column + x < size) {
          grid[row + y][column + x] = isDark(Math.max(Math.abs(x), Math.abs(y)));
        }
      }
    }
  };
  for (let i = 0; i < size; i++) grid[6][i] = grid[i][6] = i % 2 === 0;
  if (version > 1) drawSquare(size - 7, size - 7, 2, ring => ring !== 1);
  for (const [row, column] of [
    [3, 3],
    [3, size - 4],
    [size - 4, 3],
  ]) {
    drawSquare(row, column, 4, ring => ring !== 2 && ring !== 4);
  }

  for (let bit = 0; bit < 15; bit++) {
    const isDark = ((FORMAT >> bit) & 1) === 1;
    const near = bit < 6 ? bit : bit < 8 ? bit + 1 : size - 15 + bit;
    const far = bit < 8 ? size - 1 - bit : bit === 8 ? 7 : 14 - bit;
    grid[near][8] = isDark;
    grid[8][far] = isDark;
  }
  grid[size - 8][8] = true;
  return grid;
}

/** In columns two modules wide, from the right end up and down again. */
function placeCodewords(grid: Grid, codewords: number[]) {
  const size = grid.length;
  let bit = 0;
  let isUpward = true;
  for (let right = size - 1; right > 0; right -= 2) {
    if (right === 6) right = 5;
    for (let step = 0; step < size; step++) {
      const row = isUpward ? size - 1 - step : step;
      for (const column of [right, right - 1]) {
        if (grid[row][column] !== undefined) continue;
        const value = ((codewords[bit >> 3] ?? 0) >> (7 - (bit & 7))) & 1;
        grid[row][column] = (value === 1) !== ((row + column) % 2 === 0);
        bit++;
      }
    }
    isUpward = !isUpward;
  }
}
