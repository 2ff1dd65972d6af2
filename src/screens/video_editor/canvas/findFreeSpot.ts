import type { Edges, Point } from './drag/geometry';
import type { Size } from '@/data/video_editor/timelineVideoRecords';

/**
 * The middle for something new on the frame: that of the frame, or near it when others stand there, first
 * on the side that is asked for. What finds no room stays in the middle.
 */
export function findFreeSpot(
  { width, height }: Size,
  others: readonly Edges[],
  frame: Size,
  side: 'above' | 'below',
): Point {
  const gap = Math.round(Math.min(frame.width, frame.height) * 0.03);
  const middle = { x: frame.width / 2, y: frame.height / 2 };
  const isFree = ({ x, y }: Point) =>
    others.every(
      ({ left, top, right, bottom }) =>
        x + width / 2 <= left ||
        x - width / 2 >= right ||
        y + height / 2 <= top ||
        y - height / 2 >= bottom,
    );
  const isInside = ({ x, y }: Point) =>
    x >= width / 2 &&
    x <= frame.width - width / 2 &&
    y >= height / 2 &&
    y <= frame.height - height / 2;
  // The nearest free place touches the middle lines or one of the others.
  const xs = others.flatMap(({ left, right }) => [left - gap - width / 2, right + gap + width / 2]);
  const ys = others.flatMap(({ top, bottom }) => [
    top - gap - height / 2,
    bottom + gap + height / 2,
  ]);
  const isOnSide = ({ y }: Point) => (side === 'above' ? y <= middle.y : y >= middle.y);
  const cost = (spot: Point) =>
    Math.hypot(spot.x - middle.x, spot.y - middle.y) + (isOnSide(spot) ? 0 : frame.height);
  const free = [middle.x, ...xs]
    .flatMap(x => [middle.y, ...ys].map(y => ({ x: Math.round(x), y: Math.round(y) })))
    .filter(spot => isInside(spot) && isFree(spot));
  return free.reduce((best, spot) => (cost(spot) < cost(best) ? spot : best), free[0] ?? middle);
}
