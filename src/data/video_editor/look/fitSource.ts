import type { Size, TimelineItemLook } from '@/data/video_editor/timelineVideoRecords';

/**
 * How large a picture or film is drawn for its box, around the same middle: "cover" fills the box,
 * which cuts off the rest, "contain" shows all.
 */
export function fitSource(source: Size, box: Size, fit: TimelineItemLook['fit']): Size {
  const scales = [box.width / source.width, box.height / source.height];
  const scale = fit === 'contain' ? Math.min(...scales) : Math.max(...scales);
  return { width: source.width * scale, height: source.height * scale };
}
