import { createAction } from '@reduxjs/toolkit';
import type { GhostTimelineItemMeta, LayerDisplayItem } from './editorRecords';
import type { Size, TimelineItem, TimelineVideoConfig } from './timelineVideoRecords';
import type { ExportedVideo } from './videoServices';

// What starts a workflow of the editor; some of it also changes the state first (videoEditorSlice.ts).

const action = <Payload = void>(name: string) => createAction<Payload>(`VIDEO_EDITOR/${name}`);

/** The drafts of the organization, from the newest on. */
export const loadExistingVideos = action('loadExistingVideos');
export const loadExistingVideosNextPage = action('loadExistingVideosNextPage');

export const startNewVideo = action<{ resolution?: Size }>('startNewVideo');
export const loadVideo = action<{ videoId: string }>('loadVideo');
/** The editor goes on with a copy. One that is only a look joins the drafts when it is changed. */
export const cloneExistingVideo = action<{ videoId: string; isLook?: boolean }>(
  'cloneExistingVideo',
);

export interface SaveRequest {
  /** In ms; a newer request starts the wait anew. */
  delay?: number;
  /** The creator asked for it. */
  isManual?: boolean;
  processId?: string;
  onDone?(): void;
  onError?(error: unknown): void;
}
export const saveVideo = action<SaveRequest>('saveVideo');
export const createExportedVideo = action<{ exportedVideo: Omit<ExportedVideo, 'id'> }>(
  'createExportedVideo',
);

/** An item on its way to a layer: what is missing is worked out when it is placed. */
export type NewTimelineItem = Partial<TimelineItem> & Pick<TimelineItem, 'type'>;

export interface Placement {
  timelineItem: NewTimelineItem;
  /** The playhead when there is none. */
  start?: number;
  duration?: number;
  layerId?: string;
  /** The id of the layer that is made when none is free. */
  newTimelineId?: string;
  beforeLayerId?: string;
  afterLayerId?: string;
  /** The item lies on this layer already; its old place there is given up in any case. */
  removeExistingItem?: boolean;
  onAddToTimeline?(placed: PlacedItem): void;
}
export interface PlacedItem {
  timelineItem: TimelineItem;
  timelineLayer: TimelineVideoConfig['timelineLayers'][number];
  /** Later items had to make room. */
  withTimelineItemsShift: boolean;
}
export const addToTimeline = action<Placement>('addToTimeline');
export const removeEmptyTimelineLayers = action('removeEmptyTimelineLayers');

interface GhostHover {
  newGhostTimelineItemMeta: GhostTimelineItemMeta;
  mouseSeconds: number;
  hoverLayerDisplayItem?: LayerDisplayItem | null;
}
/** The dragged item is over a layer, or over a place for a new one. */
export const timelineGhostItemHoverTimelineLayer = action<GhostHover>(
  'timelineGhostItemHoverTimelineLayer',
);
/** What a dragged item pushed aside goes back. */
export const resetGhostTimelineLayerPrevState = action<GhostHover | undefined>(
  'resetGhostTimelineLayerPrevState',
);

export const updateTimelineMeta = action<{ videoConfig?: TimelineVideoConfig } | undefined>(
  'updateTimelineMeta',
);
export const updateCanvas = action<{ seconds?: number } | undefined>('updateCanvas');
export const refreshCanvas = action<{ seconds?: number } | undefined>('refreshCanvas');

export const trimTimelineItemStart = action<{
  start: number;
  onTrim?(edge: { start: number }): void;
}>('trimTimelineItemStart');
export const trimTimelineItemEnd = action<{ end: number; onTrim?(edge: { end: number }): void }>(
  'trimTimelineItemEnd',
);
export const splitTimelineItem = action<{
  timelineLayerId: string;
  timelineItemId: string;
  seconds: number;
}>('splitTimelineItem');
export const removeTimelineItem = action<{ timelineItemId: string; fromTimeline?: boolean }>(
  'removeTimelineItem',
);
export const pasteTimelineItem = action('pasteTimelineItem');
/** An item that has grown into the next one gets a layer of its own. */
export const updateTimelineItemLayer = action<{
  timelineItemId: string;
  timelineLayerId?: string;
  onChangeLayer?(placed: PlacedItem): void;
}>('updateTimelineItemLayer');
export const updateTimelineItemWithCloudAssetDuration = action<{ timelineItemId: string }>(
  'updateTimelineItemWithCloudAssetDuration',
);
export const setGeneratedSubtitlesEnabledState = action<{ enabled: boolean }>(
  'setGeneratedSubtitlesEnabledState',
);
export const updateVideoDuration = action('updateVideoDuration');
export const clearStateForTimelineItem = action<{ timelineItemId: string }>(
  'clearStateForTimelineItem',
);

/** A step has ended whose item is in a video that was left. */
export const completeLeftItem = action<{
  timelineItemId: string;
  changes: Partial<TimelineItem>;
}>('completeLeftItem');

export const playVideo = action('playVideo');

/** The creator is done with the timeline video: the intro pipeline makes it the vesk's intro. */
export const webVideoExport = action('webVideoExport');
