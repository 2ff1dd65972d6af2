/** Items of one layer never overlap and stand in the order of their `start`. */
export interface TimelineLayer {
  id: string;
  timeline: string[];
}

export type TimelineItemType = 'video' | 'image' | 'text' | 'gif' | 'shape' | 'group' | 'audio';

/**
 * How an item looks and sounds, the same on the canvas and in the rendered film. Missing fields mean
 * what a new item has (`itemDefaults`), so that older videos open.
 */
export interface TimelineItemLook {
  /** The centre of the item, in pixels of the frame, as are all sizes here. */
  x?: number;
  y?: number;
  width?: number;
  height?: number;
  /** Degrees, clockwise. */
  rotation?: number;
  /** 0 to 1. */
  opacity?: number;

  /** Pictures, films and GIFs: whether they fill their box or are shown whole. */
  fit?: 'cover' | 'contain';

  /** Films and sounds: 0 to 1. */
  volume?: number;
  isMuted?: boolean;
  /** Seconds. */
  fadeIn?: number;
  fadeOut?: number;

  text?: string;
  fontSize?: number;
  /** Colours are #rrggbb; null is none. */
  color?: string;
  background?: string | null;
  textAlign?: 'start' | 'center' | 'end';
  /** Times the font size. */
  lineHeight?: number;
  outlineColor?: string;
  outlineWidth?: number;

  shape?: TimelineShape;
  fill?: string | null;
  lineColor?: string;
  lineWidth?: number;
  cornerRadius?: number;
}

export type TimelineShape =
  'rectangle' | 'rounded' | 'circle' | 'triangle' | 'line' | 'arrow' | 'star' | 'speech_bubble';

/** All times in seconds. */
export interface TimelineItem extends TimelineItemLook {
  id: string;
  type: TimelineItemType;
  start: number;
  end: number;
  /** How much of the source is skipped. */
  trimStart?: number;
  /** Of a sound whose end nobody has chosen: where it was put, and its length, in seconds of its file. */
  freeEnd?: { at: number; latest: number };
  /** Media without one still wait for their upload. */
  cloudAssetId?: string;
  /** Of a copy made during the upload: the item whose file it waits for. */
  uploadOfItemId?: string;
  fontFamily?: string;
  fontWeight?: number;
  textItalic?: boolean;
  enabled?: boolean;
  generatedMeta?: { isSubtitlesOfTimelineItemId?: string };
  /** Of a group; its items stand in the same map as all others. */
  timelineLayers?: TimelineLayer[];
}

export type TimelineItems = Record<string, TimelineItem>;

/** Of a frame, a picture or a film, in pixels. */
export interface Size {
  width: number;
  height: number;
}

export interface TimelineVideoConfig {
  timelineLayers: TimelineLayer[];
  itemsMap: TimelineItems;
  resolution: Size;
  duration: number;
  /** Noted by whoever orders it; no edit changes it. */
  film?: OrderedFilm;
}

/** The film that the server was last asked to make of a video, for whoever comes next. */
export interface OrderedFilm {
  exportId: string;
  /** Of the upload that it becomes. */
  taskId: string;
  veskId: number;
  /** While it is on its way: the intro that it takes the place of, '' for none. */
  introBefore?: string;
  /** The vesk's when it was ordered: another one that it has by now was chosen, and stays. */
  coverBefore?: string | null;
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
