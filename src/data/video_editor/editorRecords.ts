import type {
  TimelineItems,
  TimelineLayer,
  TimelineVideo,
} from '@/data/video_editor/timelineVideoRecords';

/** One step of undo: the whole video as it was. */
export interface UndoEntry {
  id: string;
  video: TimelineVideo;
}

/** A long step of one item, such as its upload, as its clip shows it. */
export interface ProcessingTimelineItem {
  timelineItemId: string;
  label: string;
  isProcessing: boolean;
  isDone: boolean;
  /** Of `retryFunctions`. */
  retryFunctionId?: string;
  errorCode: unknown;
  error: unknown;
}

/** Where an item stands, also within groups. */
export interface TimelineItemMeta {
  timelineLayerId: string;
  timelineLayerIndex: number;
  timelineItemId: string;
  timelineItemIndex: number;
  /** Added to the item's own times, this gives seconds of the video. */
  startSecondsOffset: number;
  /** The groups around it, outermost first. */
  parentGroupsPath: TimelineItemMeta[];
  /** What the groups around it leave visible, in seconds of the video. */
  minStart?: number;
  maxEnd?: number;
}

/** By second of the video, "12-13": what is there in it. */
export type PositionsMap = Record<string, TimelineItemMeta[]>;

/** The item that is dragged along the timeline. */
export interface GhostTimelineItemMeta {
  timelineItemId: string;
  /** Where it lies now; none while it is over no layer. */
  timelineLayerId?: string | null;
  /** The start that the pointer asks for. */
  seconds: number;
  [field: string]: unknown;
}

/** A layer as it was before a dragged item pushed others aside. */
export interface GhostTimelineLayerPrevState {
  timelineLayerId: string;
  timeline: string[];
  itemsMap: TimelineItems;
}

/** What the pointer is over: a layer, or a place where a new one would be made. */
export type LayerDisplayItem =
  | { type: 'layer'; layer: TimelineLayer }
  | { type: 'placeholder'; accept: TimelineLayerVisualType[]; layer?: TimelineLayer };

export type TimelineLayerVisualType = 'visual' | 'audio';
