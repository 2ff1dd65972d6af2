import { gripPlace, resizeBox, type Box, type Edges, type Grip, type Point } from './geometry';
import { linesOf, type Guide } from './snapMove';

interface Resize {
  box: Box;
  grip: Grip;
  pointer: Point;
  isFree: boolean;
}

const axes = ['x', 'y'] as const;

/**
 * Draws a box by a grip, as `resizeBox` does; the edges that move are held by the lines of the targets
 * when they come near. Turned boxes have no upright edges that could meet one.
 */
export function snapResize(
  { box, grip, pointer, isFree }: Resize,
  targets: readonly Edges[],
  reach: number,
): { box: Box; guides: Guide[] } {
  const resized = resizeBox(box, grip, pointer, isFree);
  if (box.rotation !== 0) return { box: resized, guides: [] };
  const edge = gripPlace(resized, grip);
  const lines = targets.map(linesOf);
  const holds = axes
    .flatMap((axis, index) =>
      grip[index] === 0 ? [] : lines.flatMap(each => each[axis].map(at => ({ axis, at }))),
    )
    .map(hold => ({ ...hold, by: hold.at - edge[hold.axis] }))
    .filter(({ by }) => Math.abs(by) <= reach)
    .sort((a, b) => Math.abs(a.by) - Math.abs(b.by));
  const keepsShape = grip.every(side => side !== 0) && !isFree;
  const nearest = keepsShape
    ? holds.slice(0, 1)
    : axes.flatMap(axis => holds.find(hold => hold.axis === axis) ?? []);
  if (nearest.length === 0) return { box: resized, guides: [] };

  const anchor = gripPlace(resized, [-grip[0] as 0, -grip[1] as 0]);
  const held = { ...edge };
  for (const { axis, at } of nearest) held[axis] = at;
  if (keepsShape) {
    const [{ axis, at }] = nearest;
    const factor = (at - anchor[axis]) / (edge[axis] - anchor[axis]);
    held.x = anchor.x + (edge.x - anchor.x) * factor;
    held.y = anchor.y + (edge.y - anchor.y) * factor;
  }
  return {
    box: resizeBox(box, grip, held, isFree),
    guides: nearest.map(({ axis, at }) => ({ axis, at })),
  };
}
