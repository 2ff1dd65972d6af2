import type { Edges, Point } from './geometry';

/** A line that holds what is moved, in pixels of the frame. */
export interface Guide {
  axis: 'x' | 'y';
  at: number;
}

/** What can meet another edge: both sides and the middle. */
export const linesOf = ({ left, right, top, bottom }: Edges) => ({
  x: [left, (left + right) / 2, right],
  y: [top, (top + bottom) / 2, bottom],
});

/** The smallest step to a line of the targets, when one is near enough. */
function findHold(own: number[], targets: number[], reach: number) {
  let best: { by: number; at: number } | undefined;
  for (const at of targets)
    for (const line of own) {
      const by = at - line;
      if (Math.abs(by) <= reach && (!best || Math.abs(by) < Math.abs(best.by))) best = { by, at };
    }
  return best;
}

/**
 * Corrects a move so that an edge or the middle of what is moved meets one of the targets: the frame
 * and the other items.
 */
export function snapMove(moved: Edges, targets: readonly Edges[], reach: number) {
  const own = linesOf(moved);
  const lines = targets.map(linesOf);
  const step: Point = { x: 0, y: 0 };
  const guides: Guide[] = [];
  for (const axis of ['x', 'y'] as const) {
    const hold = findHold(
      own[axis],
      lines.flatMap(line => line[axis]),
      reach,
    );
    if (!hold) continue;
    step[axis] = hold.by;
    guides.push({ axis, at: hold.at });
  }
  return { step, guides };
}
