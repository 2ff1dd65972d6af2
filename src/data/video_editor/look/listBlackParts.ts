import type { TimelineVideoConfig } from '@/data/video_editor/timelineVideoRecords';
import { listShownItems } from './listShownItems';

/** Shorter ones are hardly seen, in seconds. */
const LEAST = 0.2;

/** When a film shows nothing at all, from its first second to its last. */
export function listBlackParts(config: TimelineVideoConfig): { start: number; end: number }[] {
  const seen = listShownItems(config, ({ type }) => type !== 'audio').sort(
    (a, b) => a.start - b.start,
  );
  const parts: { start: number; end: number }[] = [];
  let until = 0;
  for (const { start, end } of [...seen, { start: config.duration, end: config.duration }]) {
    if (start - until >= LEAST) parts.push({ start: until, end: start });
    until = Math.max(until, end);
  }
  return parts;
}
