import type { PositionsMap } from '@/data/video_editor/editorRecords';

export interface PositionsMaps {
  /** What stands on the video's own layers; a group is one item. */
  rootTimelineItemsPositionsMap: PositionsMap;
  /** What can be drawn: groups are replaced by their items. */
  timelineItemsPositionsMap: PositionsMap;
  /** As the first one, each item only where it starts. */
  rootStartTimelineItemsPositionsMap: PositionsMap;
  /** As the first one, each item only where it ends. */
  rootEndTimelineItemsPositionsMap: PositionsMap;
}

let build = (): PositionsMaps => ({
  rootTimelineItemsPositionsMap: {},
  timelineItemsPositionsMap: {},
  rootStartTimelineItemsPositionsMap: {},
  rootEndTimelineItemsPositionsMap: {},
});
let built: PositionsMaps | undefined;

/** The layers have changed. The maps are made when one is read: a drag changes layers in every frame. */
export function replacePositionsMaps(next: () => PositionsMaps) {
  build = next;
  built = undefined;
}

const read = (name: keyof PositionsMaps) => (built ??= build())[name];

/** What changes too often for the store, or is derived from it. */
export const videoEditorData = {
  get rootTimelineItemsPositionsMap() {
    return read('rootTimelineItemsPositionsMap');
  },
  get timelineItemsPositionsMap() {
    return read('timelineItemsPositionsMap');
  },
  get rootStartTimelineItemsPositionsMap() {
    return read('rootStartTimelineItemsPositionsMap');
  },
  get rootEndTimelineItemsPositionsMap() {
    return read('rootEndTimelineItemsPositionsMap');
  },
  /** Ms since 1970; null while nothing plays. */
  startPlayingTs: null as number | null,
};

/** By id: what starts a failed step of an item again. */
export const retryFunctions: Record<string, () => void> = {};

// For tools that look into a running editor.
Object.assign(globalThis, { videoEditorData, retryFunctions });
