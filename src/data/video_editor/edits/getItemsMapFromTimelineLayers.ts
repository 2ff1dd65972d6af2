import { createSelector } from '@reduxjs/toolkit';
import { isMedia } from '@/data/video_editor/model/isMedia';
import { findItem, itemsById, type Layers } from '@/data/video_editor/placement/layers';
import type { TimelineItem, TimelineLayer } from '@/data/video_editor/timelineVideoRecords';
import { videoConfigSeletor } from '@/data/video_editor/videoEditorSelectors';

/** What a video is made of: the items on its layers, also within groups, whose files are there. */
function listUsedItems({ timelineLayers, itemsMap }: Layers): TimelineItem[] {
  const used = new Set<TimelineItem>();
  const walk = (layers: readonly TimelineLayer[]) => {
    for (const { timeline } of layers) {
      for (const id of timeline) {
        const item = findItem(itemsMap, id);
        if (!item || used.has(item) || (isMedia(item) && !item.cloudAssetId)) continue;
        used.add(item);
        if (item.timelineLayers) walk(item.timelineLayers);
      }
    }
  };
  walk(timelineLayers);
  return [...used];
}

export const getItemsMapFromTimelineLayers = (layers: Layers) => itemsById(listUsedItems(layers));

/** Of the open video. */
export const usedItemsSelector = createSelector([videoConfigSeletor], config =>
  config ? listUsedItems(config) : [],
);
