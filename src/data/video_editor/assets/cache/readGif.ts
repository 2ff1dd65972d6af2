import { decompressFrame, parseGIF, type ParsedFrame, type ParsedGif } from 'gifuct-js';

export type GifFrame = Pick<
  ParsedFrame,
  'dims' | 'delay' | 'disposalType' | 'patch' | 'transparentIndex'
>;

export interface Gif {
  frames: GifFrame[];
  size: { width: number; height: number };
}

/** Of raw pixels, which is what frames are kept as. */
const MOST_BYTES = 96 * 1024 * 1024;
/** How long the page may stand still. */
const SLICE_MS = 12;
/** What browsers make of frames without a delay, in ms. */
const USUAL_DELAY = 100;

type Frame = Extract<ParsedGif['frames'][number], { image: unknown }>;

/**
 * The frames of a GIF, read in slices so that the page stays alive. Of very long ones only every
 * second, third ... frame is kept, whole and for as much longer.
 */
export async function readGif(file: ArrayBuffer): Promise<Gif> {
  const gif = parseGIF(file);
  const { width, height } = gif.lsd;
  const pictures = gif.frames.filter((frame): frame is Frame => 'image' in frame);
  if (pictures.length === 0) throw new Error('The GIF has no frames');

  const bytes = pictures.reduce((sum, { image }) => {
    const { descriptor } = image;
    return sum + descriptor.width * descriptor.height * 4;
  }, 0);
  const isTooLong = bytes > MOST_BYTES;
  const step = isTooLong ? Math.ceil((pictures.length * width * height * 4) / MOST_BYTES) : 1;
  const whole = isTooLong ? new GifCanvas({ width, height }) : null;

  const frames: GifFrame[] = [];
  let pause = Date.now() + SLICE_MS;
  for (const [index, picture] of pictures.entries()) {
    const { dims, delay, disposalType, patch, transparentIndex } = decompressFrame(
      picture,
      gif.gct,
      true,
    );
    const frame = { dims, delay: delay || USUAL_DELAY, disposalType, patch, transparentIndex };
    if (!whole) frames.push(frame);
    else {
      whole.draw(frame);
      if (index % step === 0) frames.push({ ...frame, ...whole.copy() });
      else frames.at(-1)!.delay += frame.delay;
    }
    if (Date.now() > pause) {
      await new Promise(resolve => setTimeout(resolve, 0));
      pause = Date.now() + SLICE_MS;
    }
  }
  return { frames, size: { width, height } };
}

/** Where the frames of a GIF are laid over one another. */
export class GifCanvas {
  readonly pixels: Uint8ClampedArray<ArrayBuffer>;
  /** What the last frame leaves behind. */
  private dispose = () => {};

  constructor(readonly size: Gif['size']) {
    this.pixels = new Uint8ClampedArray(size.width * size.height * 4);
  }

  clear() {
    this.pixels.fill(0);
    this.dispose = () => {};
  }

  draw({ dims, disposalType, patch }: GifFrame) {
    this.dispose();
    const before = disposalType === 3 ? this.pixels.slice() : null;
    this.eachRow(dims, (at, row, count) => {
      for (let pixel = 0; pixel < count * 4; pixel += 4) {
        if (patch[row + pixel + 3] === 0) continue;
        for (let part = 0; part < 4; part += 1) {
          this.pixels[at + pixel + part] = patch[row + pixel + part];
        }
      }
    });
    this.dispose = () => {
      if (before) this.pixels.set(before);
      if (disposalType !== 2) return;
      this.eachRow(dims, (at, _, count) => void this.pixels.fill(0, at, at + count * 4));
    };
  }

  /** As a frame of its own, which replaces all before it. */
  copy() {
    const { width, height } = this.size;
    return {
      dims: { left: 0, top: 0, width, height },
      disposalType: 2,
      patch: this.pixels.slice(),
    };
  }

  /** Some files have frames that reach over the edge. */
  private eachRow(
    { left, top, width, height }: GifFrame['dims'],
    run: (at: number, row: number, count: number) => void,
  ) {
    const count = Math.min(width, this.size.width - left);
    const rows = Math.min(height, this.size.height - top);
    for (let y = 0; y < rows; y += 1) {
      run(((top + y) * this.size.width + left) * 4, y * width * 4, count);
    }
  }
}
