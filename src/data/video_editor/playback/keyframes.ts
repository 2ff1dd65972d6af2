import type { TimelineItemMeta } from '@/data/video_editor/editorRecords';
import { metasOf, placeIn, ROOT, visibleTimes } from '@/data/video_editor/placement/positionsMaps';
import type {
  TimelineItem,
  TimelineItems,
  TimelineLayer,
  TimelineVideoConfig,
} from '@/data/video_editor/timelineVideoRecords';

/** A moment at which other items come on screen, or leave it. */
interface Keyframe {
  /** Of the video, at most its duration. */
  seconds: number;
  /** For each of the video's own layers what changes next on it; null where nothing is left. */
  items: (TimelineItemMeta | null)[];
}

interface Change {
  seconds: number;
  meta: TimelineItemMeta;
}

/** The next one after a second. */
export function getNextKeyframeBySeconds(
  { timelineLayers, itemsMap, duration }: TimelineVideoConfig,
  seconds: number,
): Keyframe {
  const changes = timelineLayers.map(layer => findNextChange([layer], itemsMap, seconds));
  return {
    seconds: Math.min(duration, ...changes.map(change => change?.seconds ?? duration)),
    items: changes.map(change => change?.meta ?? null),
  };
}

function findNextChange(
  layers: readonly TimelineLayer[],
  itemsMap: TimelineItems,
  after: number,
  place = ROOT,
): Change | undefined {
  let next: Change | undefined;
  for (const { item, meta } of metasOf(layers, itemsMap, place)) {
    for (const change of changesOf(item, meta)) {
      if (change && change.seconds > after && !(next && next.seconds <= change.seconds))
        next = change;
    }
  }
  return next;

  function changesOf(item: TimelineItem, meta: TimelineItemMeta): (Change | undefined)[] {
    const { start, end } = visibleTimes(item, meta);
    if (end <= after || end <= start) return [];
    const own = [start, end].map(seconds => ({ seconds, meta }));
    if (item.type !== 'group' || start > after) return own;
    return [
      ...own,
      findNextChange(item.timelineLayers ?? [], itemsMap, after, placeIn(item, meta)),
    ];
  }
}
