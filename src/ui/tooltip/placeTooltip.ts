export interface Size {
  width: number;
  height: number;
}

/** Relative to the layer that the bubble is drawn in. */
export interface Rect extends Size {
  x: number;
  y: number;
}

export interface Insets {
  top: number;
  bottom: number;
  left: number;
  right: number;
}

export type Placement = 'top' | 'bottom';

/** Between bubble and anchor, for the arrow. */
const GAP = 9;
/** The bubble never touches the edge of the screen. */
const MARGIN = 8;
/** The arrow keeps clear of the bubble's round corners. */
const ARROW_INSET = 14;

const clamp = (value: number, least: number, most: number) =>
  Math.max(least, Math.min(value, most));

/**
 * The asked side of the anchor, unless the bubble doesn't fit there and the other side has more
 * room. `arrow` is the arrow's middle, from the bubble's left edge.
 */
export function placeTooltip(
  anchor: Rect,
  bubble: Size,
  layer: Size,
  asked: Placement,
  clearOf: Partial<Insets> = {},
) {
  const insets = { top: 0, bottom: 0, left: 0, right: 0, ...clearOf };
  const room = {
    top: anchor.y - insets.top - MARGIN - GAP,
    bottom: layer.height - insets.bottom - MARGIN - GAP - (anchor.y + anchor.height),
  };
  const other = asked === 'top' ? 'bottom' : 'top';
  const side: Placement = bubble.height > room[asked] && room[other] > room[asked] ? other : asked;

  const middle = anchor.x + anchor.width / 2;
  const mostX = layer.width - insets.right - MARGIN - bubble.width;
  const x = clamp(middle - bubble.width / 2, insets.left + MARGIN, mostX);
  const y = side === 'top' ? anchor.y - GAP - bubble.height : anchor.y + anchor.height + GAP;
  const mostY = layer.height - insets.bottom - MARGIN - bubble.height;
  return {
    side,
    x: Math.max(x, insets.left + MARGIN),
    y: clamp(y, insets.top + MARGIN, Math.max(mostY, insets.top + MARGIN)),
    arrow: clamp(middle - x, ARROW_INSET, bubble.width - ARROW_INSET),
  };
}
