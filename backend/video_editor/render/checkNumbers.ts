import type { TimelineItem, TimelineVideoConfig } from '@/data/video_editor/timelineVideoRecords';
import { isRecord } from '../../server/input';
import { Refusal } from '../../server/Refusal';

const numbers: readonly (keyof TimelineItem)[] = [
  'start',
  'end',
  'trimStart',
  'x',
  'y',
  'width',
  'height',
  'rotation',
  'opacity',
  'volume',
  'fadeIn',
  'fadeOut',
  'fontSize',
  'fontWeight',
  'lineHeight',
  'outlineWidth',
  'lineWidth',
  'cornerRadius',
];

/**
 * They become part of a script for ffmpeg, which can read any file of this machine: whatever is no number must
 * not get there.
 */
export function checkNumbers(config: TimelineVideoConfig) {
  const { resolution, duration, itemsMap } = config;
  const given: unknown[] = [resolution.width, resolution.height, duration];
  for (const item of Object.values(itemsMap)) {
    if (!isRecord(item)) throw new Refusal(400, 'An item of "itemsMap" is no record.');
    given.push(...numbers.map(name => (item as TimelineItem)[name] ?? 0));
  }
  if (given.every(Number.isFinite)) return config;
  throw new Refusal(400, 'Times, sizes and places of a video have to be numbers.');
}
