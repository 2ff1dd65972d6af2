import type { ItemLook } from './getItemLook';
import { getLookInGroups } from './getLookInGroups';
import {
  metasOf,
  type Place,
  placeIn,
  ROOT,
  visibleTimes,
} from '@/data/video_editor/placement/positionsMaps';
import type {
  TimelineItem,
  TimelineLayer,
  TimelineVideoConfig,
} from '@/data/video_editor/timelineVideoRecords';

export interface ShownItem {
  item: TimelineItem;
  /** On the frame of the video. */
  look: ItemLook;
  /** Seconds of the video. */
  start: number;
  end: number;
  /** What its groups cut off at its start, in seconds. */
  cut: number;
}

/** All that is seen or heard, the lowest first. Groups are replaced by what is in them. */
export function listShownItems(
  { timelineLayers, itemsMap, resolution, duration }: TimelineVideoConfig,
  isWanted: (item: TimelineItem) => boolean = () => true,
): ShownItem[] {
  const shown: ShownItem[] = [];
  const walk = (
    layers: readonly TimelineLayer[],
    place: Place,
    groups: readonly TimelineItem[],
  ) => {
    for (const { item, meta } of metasOf(layers, itemsMap, place)) {
      if (item.enabled === false) continue;
      if (item.type === 'group') {
        walk(item.timelineLayers ?? [], placeIn(item, meta), [...groups, item]);
        continue;
      }
      if (!isWanted(item)) continue;
      const times = visibleTimes(item, meta);
      const start = Math.max(0, times.start);
      const end = Math.min(duration, times.end);
      if (end <= start) continue;
      const cut = start - (item.start + meta.startSecondsOffset);
      shown.push({ item, look: getLookInGroups(item, groups, resolution), start, end, cut });
    }
  };
  walk(timelineLayers, ROOT, []);
  return shown;
}
