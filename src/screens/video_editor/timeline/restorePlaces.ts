import type { TimelineVideoConfig } from '@/data/video_editor/timelineVideoRecords';

/** A film with its layers and times as they were before a drag; uploads that have ended meanwhile stay. */
export function restorePlaces(
  now: TimelineVideoConfig,
  { timelineLayers, duration, itemsMap: before }: TimelineVideoConfig,
): TimelineVideoConfig {
  const itemsMap = { ...now.itemsMap };
  for (const [id, { start, end }] of Object.entries(before)) {
    if (itemsMap[id].start === start && itemsMap[id].end === end) continue;
    itemsMap[id] = { ...itemsMap[id], start, end };
  }
  return { ...now, timelineLayers, duration, itemsMap };
}
