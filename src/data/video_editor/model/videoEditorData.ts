import type { PositionsMap } from '@/data/video_editor/editorRecords';

/**
 * What changes too often for the store, or is derived from it. The positions maps are replaced whole
 * after each change of the layers.
 */
export const videoEditorData = {
  /** What stands on the video's own layers; a group is one item. */
  rootTimelineItemsPositionsMap: {} as PositionsMap,
  /** What can be drawn: groups are replaced by their items. */
  timelineItemsPositionsMap: {} as PositionsMap,
  /** As the first one, each item only where it starts. */
  rootStartTimelineItemsPositionsMap: {} as PositionsMap,
  /** As the first one, each item only where it ends. */
  rootEndTimelineItemsPositionsMap: {} as PositionsMap,
  /** Ms since 1970; null while nothing plays. */
  startPlayingTs: null as number | null,
};

/** By id: what starts a failed step of an item again. */
export const retryFunctions: Record<string, () => void> = {};

// For tools that look into a running editor.
Object.assign(globalThis, { videoEditorData, retryFunctions });
