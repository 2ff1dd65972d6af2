import type {
  Size,
  TimelineItem,
  TimelineItemLook,
} from '@/data/video_editor/timelineVideoRecords';
import { INK, NEW_SHAPE_FILL, WHITE } from './itemColors';

/** What missing fields of an item mean; place and size depend on its kind and on the frame. */
export const itemDefaults = {
  rotation: 0,
  opacity: 1,

  fit: 'cover',

  volume: 1,
  isMuted: false,
  fadeIn: 0,
  fadeOut: 0,

  text: '',
  fontFamily: 'Arimo',
  fontWeight: 400,
  textItalic: false,
  fontSize: 96,
  color: WHITE,
  background: null,
  textAlign: 'center',
  lineHeight: 1.2,
  outlineColor: INK,
  outlineWidth: 0,

  shape: 'rectangle',
  fill: NEW_SHAPE_FILL,
  lineColor: INK,
  lineWidth: 0,
  cornerRadius: 0,
} as const satisfies TimelineItemLook & Partial<TimelineItem>;

type TextFont = Required<Pick<TimelineItem, 'fontFamily' | 'fontWeight' | 'textItalic'>>;

/** An item's look with nothing left open. */
export type ItemLook = Required<TimelineItemLook> & TextFont;

/**
 * How an item is drawn and heard. A text stands in the middle of its box's height and wraps at its
 * width; a group's box is the frame that its items are drawn in (`getLookInGroups`).
 */
export function getItemLook(item: TimelineItem, frame: Size): ItemLook {
  const place = { x: frame.width / 2, y: frame.height / 2 };
  const look = { ...place, ...itemDefaults, ...item };
  return { ...newSize(look, frame), ...look };
}

function newSize(
  {
    type,
    text,
    fontSize,
    lineHeight,
  }: Pick<ItemLook, 'text' | 'fontSize' | 'lineHeight'> & TimelineItem,
  { width, height }: Size,
) {
  if (type === 'text') {
    const lines = text.split('\n').length;
    return { width: Math.round(width * 0.8), height: Math.ceil(lines * fontSize * lineHeight) };
  }
  const side = Math.round(Math.min(width, height) * 0.4);
  return type === 'shape' ? { width: side, height: side } : { width, height };
}
