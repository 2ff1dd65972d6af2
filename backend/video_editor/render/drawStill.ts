import { readFile } from 'node:fs/promises';
import { fitSource } from '@/data/video_editor/look/fitSource';
import { paintedShapeSize, paintShape } from '@/data/video_editor/look/paintShape';
import { paintedTextSize, paintText } from '@/data/video_editor/look/paintText';
import type { TimelineVideoConfig } from '@/data/video_editor/timelineVideoRecords';
import { canvasPackage } from './canvas';
import type { ShownItem } from '@/data/video_editor/look/listShownItems';

export interface Still {
  png: Buffer;
  /** Of its upper left corner on the frame. */
  x: number;
  y: number;
}

/** A text, shape or picture as it stands on the frame; nothing when all of it lies beside. */
export async function drawStill(
  { item, look }: ShownItem,
  file: string | undefined,
  frame: TimelineVideoConfig['resolution'],
): Promise<Still | undefined> {
  const { createCanvas, loadImage } = canvasPackage();
  const measure = createCanvas(1, 1).getContext('2d');
  const image = file ? await loadImage(await readFile(file)) : undefined;
  const size =
    item.type === 'text'
      ? paintedTextSize(measure, look)
      : item.type === 'shape'
        ? paintedShapeSize(look)
        : look;

  const turn = (look.rotation * Math.PI) / 180;
  const [cos, sin] = [Math.abs(Math.cos(turn)), Math.abs(Math.sin(turn))];
  const across = (size.width * cos + size.height * sin) / 2;
  const down = (size.width * sin + size.height * cos) / 2;
  const left = Math.max(0, Math.floor(look.x - across));
  const top = Math.max(0, Math.floor(look.y - down));
  const width = Math.min(frame.width, Math.ceil(look.x + across)) - left;
  const height = Math.min(frame.height, Math.ceil(look.y + down)) - top;
  if (width <= 0 || height <= 0) return undefined;

  const canvas = createCanvas(width, height);
  const context = canvas.getContext('2d');
  context.translate(look.x - left, look.y - top);
  context.rotate(turn);
  if (item.type === 'text') paintText(context, look);
  else if (item.type === 'shape') paintShape(context, look);
  else if (image) {
    context.beginPath();
    context.rect(-look.width / 2, -look.height / 2, look.width, look.height);
    context.clip();
    const { width: drawn, height: high } = fitSource(image, look, look.fit);
    context.imageSmoothingQuality = 'high';
    context.drawImage(image, -drawn / 2, -high / 2, drawn, high);
  }
  if (look.opacity >= 1) return { png: await canvas.encode('png'), x: left, y: top };
  // As a whole: what lies under an outline must not shine through.
  const faded = createCanvas(width, height);
  const fading = faded.getContext('2d');
  fading.globalAlpha = Math.max(0, look.opacity);
  fading.drawImage(canvas as unknown as CanvasImageSource, 0, 0);
  return { png: await faded.encode('png'), x: left, y: top };
}
