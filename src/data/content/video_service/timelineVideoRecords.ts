/** Items of one layer never overlap and stand in the order of their `start`. */
export interface TimelineLayer {
  id: string;
  timeline: string[];
}

export type TimelineItemType = 'video' | 'image' | 'text' | 'gif' | 'shape' | 'group' | 'audio';

/** All times in seconds; the editor keeps further fields of its own. */
export interface TimelineItem {
  id: string;
  type: TimelineItemType;
  start: number;
  end: number;
  /** How much of the source is skipped. */
  trimStart?: number;
  /** Media without one still wait for their upload. */
  cloudAssetId?: string;
  fontFamily?: string;
  fontWeight?: number;
  textItalic?: boolean;
  enabled?: boolean;
  generatedMeta?: { isSubtitlesOfTimelineItemId?: string };
  /** Of a group; its items stand in the same map as all others. */
  timelineLayers?: TimelineLayer[];
}

export interface TimelineVideoConfig {
  timelineLayers: TimelineLayer[];
  itemsMap: Record<string, TimelineItem>;
  resolution: { width: number; height: number };
  duration: number;
}

export interface VideoUsage {
  type: 'VESK_INTRO';
  /** The vesk. */
  id: number;
}

/** A composition of the timeline editor; null ids until the server has it. */
export interface TimelineVideo {
  id: string | null;
  orgId: number | null;
  creatorId: number | null;
  config: TimelineVideoConfig;
  assetIds: string[];
  usedIn: VideoUsage[];
  isDraft: boolean;
  clonedFromVideoId?: string;
  updateDate?: string;
}
