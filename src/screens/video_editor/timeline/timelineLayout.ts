import type { TimelineLayer } from '@/data/video_editor/timelineVideoRecords';

// In pixels.
export const RULER_HEIGHT = 26;
/** Of a layer, with the gap below its clips. */
export const ROW_HEIGHT = 46;
export const CLIP_HEIGHT = 40;
/** Of the column that names the layers. */
export const HEADS_WIDTH = 44;
/** Before second 0, so that the playhead can be taken hold of there. */
export const LEAD = 10;

/** Below the layers, where they can be scrolled. */
const SCROLLBAR = 12;

/** Of a timeline that shows so many layers. */
export const getHeightOf = (layers: number) => RULER_HEIGHT + layers * ROW_HEIGHT + SCROLLBAR;

/** From top to bottom: what is drawn last lies on top. */
export const toRows = (timelineLayers: readonly TimelineLayer[]) => timelineLayers.toReversed();

/** The parts of the page that the timeline's gestures need. */
export interface TimelineParts {
  /** Scrolls both ways. */
  scroller: HTMLElement;
  /** Holds the clips; its left edge is second 0, its top the first row. */
  strip: HTMLElement;
  /** Over the clips, for what is being dragged. */
  overlay: HTMLElement;
}

/** Where a point of the window lies on the timeline: its second, and pixels from the first row's top. */
export function locate(
  { strip }: TimelineParts,
  scale: number,
  point: { clientX: number; clientY: number },
) {
  const { left, top } = strip.getBoundingClientRect();
  return { seconds: (point.clientX - left) / scale, y: point.clientY - top };
}
