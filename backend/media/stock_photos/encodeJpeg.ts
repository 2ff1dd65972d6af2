/** One picture: red, green and blue of each point from 0 to 1, line by line. */
export interface Picture {
  width: number;
  height: number;
  colors: Float32Array;
}

// Quantisation and code lengths are the example tables that nearly every JPEG file carries.
const LUMINANCE =
  '16 11 10 16 24 40 51 61 12 12 14 19 26 58 60 55 14 13 16 24 40 57 69 56 14 17 22 29 51 87 80 62 18 22 37 56 68 109 103 77 24 35 55 64 81 104 113 92 49 64 78 87 103 121 120 101 72 92 95 98 112 100 103 99';
const CHROMINANCE =
  '17 18 24 47 99 99 99 99 18 21 26 66 99 99 99 99 24 26 56 99 99 99 99 99 47 66 99 99 99 99 99 99' +
  ' 99'.repeat(32);
const ZIGZAG =
  '0 1 8 16 9 2 3 10 17 24 32 25 18 11 4 5 12 19 26 33 40 48 41 34 27 20 13 6 7 14 21 28 35 42 49 56 57 50 43 36 29 22 15 23 30 37 44 51 58 59 52 45 38 31 39 46 53 60 61 54 47 55 62 63'
    .split(' ')
    .map(Number);

/** Halves the steps of the tables: about the quality that photo sites send. */
const scaled = (table: string) => table.split(' ').map(step => Math.ceil(Number(step) * 0.5));
const steps = [scaled(LUMINANCE), scaled(CHROMINANCE)];

interface Code {
  length: number;
  bits: number;
}

/**
 * Codes for the size of a first value (0 to 11) and for run and size of the others: short ones for
 * what is frequent. All fit into 16 bits, and none is all ones.
 */
const DC_LENGTHS = [0, 1, 5, 1, 1, 1, 1, 1, 1, 0, 0, 0, 0, 0, 0, 0];
const DC_VALUES = Array.from({ length: 12 }, (_, size) => size);
const AC_LENGTHS = [0, 2, 1, 3, 3, 2, 4, 3, 5, 5, 4, 4, 0, 0, 1, 125];
const AC_START = [
  0x01, 0x02, 0x03, 0x00, 0x04, 0x11, 0x05, 0x12, 0x21, 0x31, 0x41, 0x06, 0x13, 0x51, 0x61, 0x07,
  0x22, 0x71, 0x14, 0x32, 0x81, 0x91, 0xa1, 0x08, 0x23, 0x42, 0xb1, 0xc1, 0x15, 0x52, 0xd1, 0xf0,
];
const AC_VALUES = [
  ...AC_START,
  ...Array.from({ length: 160 }, (_, index) => ((index / 10) << 4) | ((index % 10) + 1)).filter(
    value => !AC_START.includes(value),
  ),
];

function codesOf(lengths: number[], values: number[]) {
  const codes: Code[] = [];
  let bits = 0;
  let at = 0;
  lengths.forEach((count, index) => {
    for (let i = 0; i < count; i++) codes[values[at++]] = { length: index + 1, bits: bits++ };
    bits <<= 1;
  });
  return codes;
}
const dcCodes = codesOf(DC_LENGTHS, DC_VALUES);
const acCodes = codesOf(AC_LENGTHS, AC_VALUES);

const cosines = Float32Array.from({ length: 64 }, (_, index) => {
  const [frequency, x] = [index >> 3, index & 7];
  const factor = frequency ? 0.5 : Math.SQRT1_2 / 2;
  return factor * Math.cos(((2 * x + 1) * frequency * Math.PI) / 16);
});

/** A baseline JPEG without a program from elsewhere: photos are there on every machine. */
export function encodeJpeg({ width, height, colors }: Picture): Buffer {
  const planes = toPlanes(width, height, colors);
  const writer = new BitWriter();
  const last = [0, 0, 0];
  const block = new Float32Array(64);
  for (let top = 0; top < height; top += 8) {
    for (let left = 0; left < width; left += 8) {
      planes.forEach((plane, index) => {
        for (let i = 0; i < 64; i++) {
          const y = Math.min(top + (i >> 3), height - 1);
          block[i] = plane[y * width + Math.min(left + (i & 7), width - 1)];
        }
        last[index] = writeBlock(writer, transform(block), steps[index ? 1 : 0], last[index]);
      });
    }
  }
  return Buffer.concat([header(width, height), writer.end(), Buffer.from([0xff, 0xd9])]);
}

/** Brightness and two differences of colour, around zero. */
function toPlanes(width: number, height: number, colors: Float32Array) {
  const planes = [0, 1, 2].map(() => new Float32Array(width * height));
  const level = (value: number) => 255 * Math.min(1, Math.max(0, value));
  for (let i = 0; i < width * height; i++) {
    const r = level(colors[3 * i]);
    const g = level(colors[3 * i + 1]);
    const b = level(colors[3 * i + 2]);
    planes[0][i] = 0.299 * r + 0.587 * g + 0.114 * b - 128;
    planes[1][i] = -0.1687 * r - 0.3313 * g + 0.5 * b;
    planes[2][i] = 0.5 * r - 0.4187 * g - 0.0813 * b;
  }
  return planes;
}

const rows = new Float32Array(64);
const frequencies = new Float32Array(64);

function transform(block: Float32Array) {
  for (let y = 0; y < 64; y += 8) {
    for (let u = 0; u < 8; u++) {
      let sum = 0;
      for (let x = 0; x < 8; x++) sum += block[y + x] * cosines[8 * u + x];
      rows[y + u] = sum;
    }
  }
  for (let u = 0; u < 8; u++) {
    for (let v = 0; v < 8; v++) {
      let sum = 0;
      for (let y = 0; y < 8; y++) sum += rows[8 * y + u] * cosines[8 * v + y];
      frequencies[8 * v + u] = sum;
    }
  }
  return frequencies;
}

function writeBlock(writer: BitWriter, values: Float32Array, table: number[], before: number) {
  const first = Math.round(values[0] / table[0]);
  writer.value(dcCodes, 0, first - before);
  let zeros = 0;
  for (let i = 1; i < 64; i++) {
    const place = ZIGZAG[i];
    const value = Math.round(values[place] / table[place]);
    if (!value) {
      zeros++;
      continue;
    }
    for (; zeros > 15; zeros -= 16) writer.code(acCodes[0xf0]);
    writer.value(acCodes, zeros, value);
    zeros = 0;
  }
  if (zeros) writer.code(acCodes[0]);
  return first;
}

class BitWriter {
  private readonly bytes: number[] = [];
  private held = 0;
  private count = 0;

  code({ length, bits }: Code) {
    this.write(bits, length);
  }

  /** The code for the run before it and for its size, then its own bits. */
  value(codes: Code[], run: number, value: number) {
    const size = 32 - Math.clz32(Math.abs(value));
    this.code(codes[(run << 4) | size]);
    if (size) this.write(value < 0 ? value + (1 << size) - 1 : value, size);
  }

  end() {
    if (this.count) this.write(0x7f, 8 - this.count);
    return Buffer.from(this.bytes);
  }

  private write(bits: number, length: number) {
    this.held = (this.held << length) | (bits & ((1 << length) - 1));
    this.count += length;
    while (this.count >= 8) {
      const byte = (this.held >> (this.count - 8)) & 0xff;
      this.bytes.push(byte);
      // A reader would take 255 for the beginning of a marker.
      if (byte === 0xff) this.bytes.push(0);
      this.count -= 8;
    }
    this.held &= (1 << this.count) - 1;
  }
}

function header(width: number, height: number) {
  const segment = (marker: number, ...content: number[]) => {
    const length = content.length + 2;
    return [0xff, marker, length >> 8, length & 0xff, ...content];
  };
  const tables = steps.flatMap((table, index) => [index, ...ZIGZAG.map(place => table[place])]);
  const components = [1, 2, 3].flatMap(id => [id, 0x11, id === 1 ? 0 : 1]);
  return Buffer.from([
    0xff,
    0xd8,
    ...segment(0xe0, 0x4a, 0x46, 0x49, 0x46, 0, 1, 1, 0, 0, 1, 0, 1, 0, 0),
    ...segment(0xdb, ...tables),
    ...segment(0xc0, 8, height >> 8, height & 0xff, width >> 8, width & 0xff, 3, ...components),
    ...segment(0xc4, 0x00, ...DC_LENGTHS, ...DC_VALUES, 0x10, ...AC_LENGTHS, ...AC_VALUES),
    ...segment(0xda, 3, 1, 0, 2, 0, 3, 0, 0, 63, 0),
  ]);
}
