import { createSelector } from '@reduxjs/toolkit';
import {
  processingTimelineItemsSelector,
  videoConfigSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import type { TimelineLayer } from '@/data/video_editor/timelineVideoRecords';

const mediaTypes: readonly string[] = ['video', 'image', 'audio', 'gif'];

/** Why the film can't go on to the vesk yet; null when it can. */
export const continueBlockSelector = createSelector(
  [videoConfigSeletor, processingTimelineItemsSelector],
  (config, steps) => {
    if (!config) return 'loading';
    const waiting = new Set<string>();
    let isEmpty = true;
    const walk = (layers: TimelineLayer[]) => {
      for (const id of layers.flatMap(({ timeline }) => timeline)) {
        if (!Object.hasOwn(config.itemsMap, id)) continue;
        const { type, cloudAssetId, timelineLayers } = config.itemsMap[id];
        // The rendered film would lack it, and nobody would say so.
        if (mediaTypes.includes(type) && !cloudAssetId) waiting.add(id);
        isEmpty = false;
        walk(timelineLayers ?? []);
      }
    };
    walk(config.timelineLayers);
    if (isEmpty) return 'empty';
    if (waiting.size === 0) return null;
    const hasFailed = steps.some(
      ({ timelineItemId, isProcessing, isDone }) =>
        waiting.has(timelineItemId) && !isProcessing && !isDone,
    );
    return hasFailed ? 'failedUpload' : 'uploading';
  },
);
