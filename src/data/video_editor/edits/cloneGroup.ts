import { createUuid } from '@/platform/random/createUuid';
import { isMedia } from '@/data/video_editor/model/isMedia';
import { findItem } from '@/data/video_editor/placement/layers';
import type { TimelineItem, TimelineItems } from '@/data/video_editor/timelineVideoRecords';

/**
 * A copy of an item under an id of its own; a group's items and layers are copied with it, to any
 * depth. Their films and pictures are shared. `items` holds all new records.
 */
export function cloneItem(itemsMap: TimelineItems, original: TimelineItem) {
  const items: TimelineItems = {};
  const clone = (item: TimelineItem): TimelineItem => {
    const copy: TimelineItem = { ...item, id: createUuid() };
    if (isMedia(item) && !item.cloudAssetId) copy.uploadOfItemId = item.uploadOfItemId ?? item.id;
    if (item.type === 'group') {
      copy.timelineLayers = (item.timelineLayers ?? []).map(({ timeline }) => ({
        id: createUuid(),
        timeline: timeline.flatMap(id => {
          const child = findItem(itemsMap, id);
          return child ? clone(child).id : [];
        }),
      }));
    }
    items[copy.id] = copy;
    return copy;
  };
  return { timelineItem: clone(original), items };
}
