/** The part of a picture that stays; all as parts of the whole, from the upper edge and the left. */
export interface Frame {
  x: number;
  y: number;
  width: number;
  height: number;
}

export const WHOLE: Frame = { x: 0, y: 0, width: 1, height: 1 };

/** No side gets shorter. */
const LEAST = 0.1;

export type Corner = readonly [side: 'left' | 'right', edge: 'top' | 'bottom'];

const within = (value: number, least: number, most: number) =>
  Math.min(most, Math.max(least, value));

export const isWhole = ({ width, height }: Frame) => width > 0.999 && height > 0.999;

export const moveFrame = (frame: Frame, along: number, down: number): Frame => ({
  ...frame,
  x: within(frame.x + along, 0, 1 - frame.width),
  y: within(frame.y + down, 0, 1 - frame.height),
});

/** Pulls one corner; the opposite one stays where it is. */
export function pullCorner(
  { x, y, width, height }: Frame,
  [side, edge]: Corner,
  along: number,
  down: number,
): Frame {
  const left = side === 'left' ? within(x + along, 0, x + width - LEAST) : x;
  const right = side === 'right' ? within(x + width + along, x + LEAST, 1) : x + width;
  const top = edge === 'top' ? within(y + down, 0, y + height - LEAST) : y;
  const bottom = edge === 'bottom' ? within(y + height + down, y + LEAST, 1) : y + height;
  return { x: left, y: top, width: right - left, height: bottom - top };
}

/** The same part after a quarter turn clockwise. */
export const turnFrame = ({ x, y, width, height }: Frame): Frame => ({
  x: 1 - y - height,
  y: x,
  width: height,
  height: width,
});

/** In pixels of a picture of this size. */
export function toPixels(frame: Frame, size: { width: number; height: number }) {
  const originX = Math.round(frame.x * size.width);
  const originY = Math.round(frame.y * size.height);
  return {
    originX,
    originY,
    width: Math.min(size.width - originX, Math.round(frame.width * size.width)),
    height: Math.min(size.height - originY, Math.round(frame.height * size.height)),
  };
}
