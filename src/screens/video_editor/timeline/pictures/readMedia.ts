import { colors } from '@/ui/theme/theme';
import { CLIP_HEIGHT } from '../timelineLayout';

/** Frames of a film side by side, as high as a clip. */
export interface FilmFrames {
  canvas: HTMLCanvasElement;
  count: number;
  /** Of one frame, in pixels. */
  width: number;
  /** Of the film, in seconds. */
  duration: number;
}

const MOST_FRAMES = 24;
/** Canvases can't be much wider everywhere, in pixels. */
const WIDEST = 8192;

function newCanvas(width: number, height = CLIP_HEIGHT) {
  const canvas = document.createElement('canvas');
  canvas.width = Math.max(1, Math.round(width));
  canvas.height = height;
  return canvas;
}

const toUrl = (canvas: HTMLCanvasElement, type: string) =>
  new Promise<string>((resolve, reject) => {
    canvas.toBlob(
      blob => {
        if (blob) resolve(URL.createObjectURL(blob));
        else reject(new Error('The picture could not be drawn'));
      },
      type,
      0.8,
    );
  });

/** A picture as small as clips show it. */
export async function readPicture(source: string) {
  const image = new Image();
  image.crossOrigin = 'anonymous';
  image.src = source;
  await image.decode();
  return drawSmall(image, image.naturalWidth / image.naturalHeight);
}

export const readFirstFrame = (source: string) =>
  withPlayer(source, async player => drawSmall(player, player.videoWidth / player.videoHeight));

async function drawSmall(picture: CanvasImageSource, shape: number) {
  const width = CLIP_HEIGHT * shape;
  const canvas = newCanvas(width * 2, CLIP_HEIGHT * 2);
  canvas.getContext('2d')!.drawImage(picture, 0, 0, canvas.width, canvas.height);
  return { url: await toUrl(canvas, 'image/webp'), width };
}

const until = (player: HTMLVideoElement, event: string) =>
  new Promise((resolve, reject) => {
    player.addEventListener(event, resolve, { once: true });
    player.addEventListener('error', reject, { once: true });
  });

/** Reads from a player that shows the first frame of a film. */
async function withPlayer<Result>(
  source: string,
  read: (player: HTMLVideoElement) => Promise<Result>,
) {
  const player = document.createElement('video');
  player.muted = true;
  player.preload = 'auto';
  const isThere = until(player, 'loadeddata');
  player.src = source;
  await isThere;
  try {
    return await read(player);
  } finally {
    player.removeAttribute('src');
    player.load();
  }
}

export const readFilm = (source: string): Promise<FilmFrames> =>
  withPlayer(source, async player => {
    const { duration, videoWidth, videoHeight } = player;
    const count = Math.min(MOST_FRAMES, Math.max(2, Math.ceil(duration)));
    const width = Math.max(1, Math.round((CLIP_HEIGHT * videoWidth) / videoHeight));
    const canvas = newCanvas(width * count);
    const context = canvas.getContext('2d')!;
    for (let frame = 0; frame < count; frame += 1) {
      const isAt = until(player, 'seeked');
      player.currentTime = ((frame + 0.5) * duration) / count;
      await isAt;
      context.drawImage(player, frame * width, 0, width, CLIP_HEIGHT);
    }
    return { canvas, count, width, duration };
  });

/** The film along its time, at a scale in pixels per second: what one sees at each place is from there. */
export function drawStrip({ canvas, count, width, duration }: FilmFrames, scale: number) {
  const strip = newCanvas(Math.min(duration * scale, WIDEST));
  const context = strip.getContext('2d')!;
  for (let x = 0; x < strip.width; x += width) {
    const frame = Math.min(count - 1, Math.floor(((x + width / 2) / strip.width) * count));
    context.drawImage(canvas, frame * width, 0, width, CLIP_HEIGHT, x, 0, width, CLIP_HEIGHT);
  }
  return toUrl(strip, 'image/webp');
}

/** Enough for a wave, and little memory for long sounds. */
const SAMPLE_RATE = 8000;
const WAVE_WIDTH = 2048;

/** The wave of a sound, from its first second to its last. */
export async function readSound(source: string) {
  const file = await (await fetch(source)).arrayBuffer();
  const sound = await new OfflineAudioContext(1, 1, SAMPLE_RATE).decodeAudioData(file);
  const samples = sound.getChannelData(0);
  const canvas = newCanvas(WAVE_WIDTH);
  const context = canvas.getContext('2d')!;
  context.fillStyle = colors.darkGray2;
  // The clip's name can be read over it.
  context.globalAlpha = 0.4;
  const step = samples.length / WAVE_WIDTH;
  const peaks = Array.from({ length: WAVE_WIDTH }, (_, x) => {
    let peak = 0;
    for (let at = Math.floor(x * step); at < (x + 1) * step; at += 4) {
      peak = Math.max(peak, Math.abs(samples[at] ?? 0));
    }
    return peak;
  });
  // Quiet voices have a wave, too.
  const loudest = Math.max(0.1, ...peaks);
  for (const [x, peak] of peaks.entries()) {
    const height = Math.max(1, (peak / loudest) * (CLIP_HEIGHT - 12));
    context.fillRect(x, (CLIP_HEIGHT - height) / 2, 1, height);
  }
  return { url: await toUrl(canvas, 'image/webp'), duration: sound.duration };
}
