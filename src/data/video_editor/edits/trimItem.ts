import { MIN_ITEM_SECONDS } from '@/data/video_editor/model/editorConstants';
import {
  getMaxNoOverlapPosition,
  getMinNoOverlapPosition,
} from '@/data/video_editor/placement/freeRoom';
import type { Layers } from '@/data/video_editor/placement/layers';
import type { TimelineItem } from '@/data/video_editor/timelineVideoRecords';

interface Trim {
  item: TimelineItem;
  timelineLayerId: string;
  /** Of the item's film or sound. */
  assetSeconds?: number | null;
}

/** The item with another edge; the same record when nothing changes. */
export function trimStart(config: Layers, trim: Trim & { start: number }): TimelineItem {
  const { item, start: asked, assetSeconds } = trim;
  const hasSource = ['video', 'audio', 'group'].includes(item.type);
  const shortest = hasSource ? shortestOf(assetSeconds) : MIN_ITEM_SECONDS;
  /** Where the source would begin if nothing were cut off. */
  const sourceStart = hasSource ? item.start - (item.trimStart ?? 0) : 0;

  let start = Math.max(sourceStart, Math.min(Math.max(asked, 0), item.end - shortest));
  if (start < item.start) {
    const room = getMinNoOverlapPosition(config, {
      min: start,
      ...neighbours(trim),
      from: item.start,
    });
    start = Math.max(start, room.position);
  }
  if (!hasSource) return start === item.start ? item : { ...item, start };
  const trimStart = Math.max(0, start - sourceStart);
  const isSame = start === item.start && trimStart === item.trimStart;
  return isSame ? item : { ...item, start, trimStart };
}

export function trimEnd(config: Layers, trim: Trim & { end: number }): TimelineItem {
  const { item, end: asked, assetSeconds } = trim;
  const hasSource = ['video', 'audio'].includes(item.type);
  const shortest = hasSource ? shortestOf(assetSeconds) : MIN_ITEM_SECONDS;

  let end = Math.max(asked, item.start + shortest);
  if (hasSource && assetSeconds)
    end = Math.min(end, item.start - (item.trimStart ?? 0) + assetSeconds);
  if (end > item.end) {
    const room = getMaxNoOverlapPosition(config, { max: end, ...neighbours(trim), from: item.end });
    end = Math.min(end, room.position);
  }
  return end === item.end ? item : { ...item, end };
}

const shortestOf = (assetSeconds?: number | null) =>
  Math.min(MIN_ITEM_SECONDS, assetSeconds || MIN_ITEM_SECONDS);

const neighbours = ({ item, timelineLayerId }: Trim) => ({ timelineLayerId, exceptIds: [item.id] });
