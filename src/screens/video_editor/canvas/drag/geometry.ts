export interface Point {
  x: number;
  y: number;
}

/** A box by its middle, turned clockwise by degrees. */
export interface Box extends Point {
  width: number;
  height: number;
  rotation: number;
}

/** A corner (both 1 or -1) or the middle of a side (one of them 0) of a box. */
export type Grip = readonly [across: -1 | 0 | 1, down: -1 | 0 | 1];

/** Smaller boxes can't be taken hold of, in pixels of the frame. */
const LEAST_SIDE = 24;

export function turn({ x, y }: Point, degrees: number): Point {
  const angle = (degrees * Math.PI) / 180;
  const [sin, cos] = [Math.sin(angle), Math.cos(angle)];
  return { x: x * cos - y * sin, y: x * sin + y * cos };
}

export const gripPlace = (box: Box, [across, down]: Grip): Point => {
  const arm = turn({ x: (across * box.width) / 2, y: (down * box.height) / 2 }, box.rotation);
  return { x: box.x + arm.x, y: box.y + arm.y };
};

/** The box after its grip was drawn to the pointer; the opposite grip stays where it is. */
export function resizeBox(box: Box, grip: Grip, pointer: Point, isFree: boolean): Box {
  const [across, down] = grip;
  const anchor = gripPlace(box, [-across as 0, -down as 0]);
  // Along the box's own sides, away from the anchor.
  const arm = turn({ x: pointer.x - anchor.x, y: pointer.y - anchor.y }, -box.rotation);
  const wished = { width: arm.x * across, height: arm.y * down };
  let { width, height } = box;
  if (across !== 0 && down !== 0 && !isFree) {
    // The nearest point of the diagonal, so that the shape stays.
    const along = wished.width * width + wished.height * height;
    const factor = along / (width * width + height * height);
    const least = LEAST_SIDE / Math.max(width, height);
    const most = Math.max(factor, Math.min(least, 1));
    width *= most;
    height *= most;
  } else {
    if (across !== 0) width = Math.max(wished.width, LEAST_SIDE);
    if (down !== 0) height = Math.max(wished.height, LEAST_SIDE);
  }
  const middle = turn({ x: (across * width) / 2, y: (down * height) / 2 }, box.rotation);
  return { ...box, width, height, x: anchor.x + middle.x, y: anchor.y + middle.y };
}

/** Holds at quarters and halves of them; with `isStepped` it goes by steps of 15 degrees. */
export function turnTowards(box: Box, pointer: Point, isStepped: boolean) {
  // The handle stands above the middle.
  const angle = (Math.atan2(pointer.y - box.y, pointer.x - box.x) * 180) / Math.PI + 90;
  const step = isStepped ? 15 : 45;
  const nearest = Math.round(angle / step) * step;
  const rotation = isStepped || Math.abs(angle - nearest) < 3 ? nearest : Math.round(angle);
  return ((((rotation + 180) % 360) + 360) % 360) - 180;
}

export interface Edges {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

/** The upright box around a turned one. */
export function edgesOf(box: Box): Edges {
  const corners = ([-1, 1] as const).flatMap(across =>
    ([-1, 1] as const).map(down => gripPlace(box, [across, down])),
  );
  const [xs, ys] = [corners.map(({ x }) => x), corners.map(({ y }) => y)];
  return {
    left: Math.min(...xs),
    top: Math.min(...ys),
    right: Math.max(...xs),
    bottom: Math.max(...ys),
  };
}

export const joinEdges = (all: readonly Edges[]): Edges => ({
  left: Math.min(...all.map(({ left }) => left)),
  top: Math.min(...all.map(({ top }) => top)),
  right: Math.max(...all.map(({ right }) => right)),
  bottom: Math.max(...all.map(({ bottom }) => bottom)),
});
