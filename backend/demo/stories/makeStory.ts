import { createHash } from 'node:crypto';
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
  const raw = `-f rawvideo -pix_fmt rgba -s ${width}x${height} -r ${FRAMES_PER_S} -i -`;
  await runFfmpeg(
    [...raw.split(' '), ...sound(clip), ...encoding, path],
    await frames(clip, cover, title),
  );
}

async function frames({ width, height, seconds }: Clip, cover: string, title: string) {
  const { createCanvas, loadImage } = canvasPackage();
  const short = Math.min(width, height);
  const large = Math.max(width, height);
  const context = createCanvas(width, height).getContext('2d');
  context.imageSmoothingQuality = 'low';
  /** Drawn once: vectors and letters take longer than their pixels. */
  const prepare = (size: number, paint: (on: CanvasRenderingContext2D) => void) => {
    const canvas = createCanvas(size, size);
    paint(canvas.getContext('2d'));
    return canvas as unknown as CanvasImageSource;
  };
  const layers = drawCoverLayers(cover)!;
  const [backdrop, object] = await Promise.all(
    [layers.backdrop, layers.object].map(async (drawing, index) => {
      const image = await loadImage(Buffer.from(asCoverFile(drawing)));
      const size = index === 0 ? large : short;
      return prepare(size, on => on.drawImage(image, 0, 0, size, size));
    }),
  );
  const words = prepare(short, on => {
    on.translate(short / 2, short / 2);
    paintText(on, {
      text: title,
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
  });
  const count = seconds * FRAMES_PER_S;

  /** Squares, around the middle of the film. */
  const place = (image: CanvasImageSource, size: number, down: number) =>
    context.drawImage(image, (width - size) / 2, (height - size) / 2 + down, size, size);

  return (function* () {
    for (let frame = 0; frame < count; frame++) {
      const part = frame / (count - 1);
      const sway = Math.sin((frame / FRAMES_PER_S) * 1.4);
      place(backdrop, Math.max(width, height) * (1.02 + 0.12 * part), 0);
      place(object, short * (1.18 + 0.14 * part), short * (0.14 + 0.012 * sway));
      place(words, short, -height * 0.3);
      yield Buffer.from(context.getImageData(0, 0, width, height).data.buffer);
    }
  })();
}
