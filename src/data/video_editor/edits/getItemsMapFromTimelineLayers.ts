import { isMedia } from '@/data/video_editor/model/isMedia';
import { findItem, type Layers } from '@/data/video_editor/placement/layers';
import type { TimelineLayer, TimelineVideoConfig } from '@/data/video_editor/timelineVideoRecords';

/** What a video is made of: the items on its layers, also within groups, whose files are there. */
export function getItemsMapFromTimelineLayers({ timelineLayers, itemsMap }: Layers) {
  const used: TimelineVideoConfig['itemsMap'] = {};
  const walk = (layers: readonly TimelineLayer[]) => {
    for (const id of layers.flatMap(({ timeline }) => timeline)) {
      const item = findItem(itemsMap, id);
      if (!item || Object.hasOwn(used, id)) continue;
      if (isMedia(item) && !item.cloudAssetId) continue;
      used[id] = item;
      walk(item.timelineLayers ?? []);
    }
  };
  walk(timelineLayers);
  return used;
}
