import { createHash } from 'node:crypto';
import { rm, writeFile } from 'node:fs/promises';
import { paintText } from '@/data/video_editor/look/paintText';
import { type Clip, type ClipName, clips } from '../../media/clips';
import { runFfmpeg } from '../../media/ffmpeg';
import { FRAMES_PER_S, sound } from '../../media/makeClip';
import { makeOnce } from '../../media/makeOnce';
import { canvasPackage } from '../../video_editor/render/canvas';
import { asCoverFile, drawCoverLayers } from '../covers/drawCover';

export interface Story {
  /** Whose size, length and sound the film has. */
  clip: ClipName;
  cover: string;
  title: string;
}

/** The path of a film in which a vesk's own cover moves slowly below its title. */
export function makeStory(story: Story) {
  const key = createHash('sha256').update(JSON.stringify(story)).digest('hex').slice(0, 16);
  return makeOnce(`story-${key}.webm`, path => draw(story, path));
}

const encoding =
  '-g 30 -c:v libvpx -deadline realtime -cpu-used 8 -crf 24 -b:v 180k -pix_fmt yuv420p'.split(' ');

async function draw({ clip: name, cover, title }: Story, path: string) {
  const clip: Clip = clips[name];
  const { width, height } = clip;
  const words = path.replace(/webm$/, 'png');
  // As pipe and drawing take most of the time, the cover moves at half the size; letters stay sharp.
  const half = { ...clip, width: width / 2, height: height / 2 };
  const raw = `-f rawvideo -pix_fmt rgba -s ${half.width}x${half.height} -r ${FRAMES_PER_S} -i -`;
  const whole = `[0:v]scale=${width}:${height}:flags=bicubic[cover];[cover][1:v]overlay`;
  try {
    await writeFile(words, await drawTitle(title, clip));
    await runFfmpeg(
      [...raw.split(' '), '-i', words, ...sound(clip), '-filter_complex', whole, ...encoding, path],
      await frames(half, cover),
    );
  } finally {
    await rm(words, { force: true });
  }
}

function drawTitle(text: string, { width, height }: Clip) {
  const canvas = canvasPackage().createCanvas(width, height);
  const context = canvas.getContext('2d');
  const short = Math.min(width, height);
  context.translate(width / 2, height * 0.2);
  paintText(context, {
    text,
    width: short * 0.86,
    fontSize: short * 0.095,
    fontFamily: 'Figtree',
    fontWeight: 800,
    textItalic: false,
    textAlign: 'center',
    lineHeight: 1.15,
    color: '#ffffff',
    outlineColor: '#1c2b4acc',
    outlineWidth: short * 0.012,
  });
  return canvas.encode('png');
}

async function frames({ width, height, seconds }: Clip, cover: string) {
  const { createCanvas, loadImage } = canvasPackage();
  const short = Math.min(width, height);
  const large = Math.max(width, height);
  const context = createCanvas(width, height).getContext('2d');
  const { backdrop, object } = drawCoverLayers(cover)!;
  const [behind, inFront] = await Promise.all(
    [backdrop, object].map(async drawing => {
      const image = await loadImage(Buffer.from(asCoverFile(drawing)));
      // Once: vectors take longer than their pixels.
      const canvas = createCanvas(large, large);
      canvas.getContext('2d').drawImage(image, 0, 0, large, large);
      return canvas as unknown as CanvasImageSource;
    }),
  );
  const count = seconds * FRAMES_PER_S;

  /** Covers are squares, and stand around the middle of the film. */
  const place = (image: CanvasImageSource, size: number, down = 0) =>
    context.drawImage(image, (width - size) / 2, (height - size) / 2 + down, size, size);

  return (function* () {
    for (let frame = 0; frame < count; frame++) {
      const part = frame / (count - 1);
      const sway = Math.sin((frame / FRAMES_PER_S) * 1.4);
      place(behind, large * (1.02 + 0.12 * part));
      place(inFront, short * (1.18 + 0.14 * part), short * (0.14 + 0.012 * sway));
      yield Buffer.from(context.getImageData(0, 0, width, height).data.buffer);
    }
  })();
}
