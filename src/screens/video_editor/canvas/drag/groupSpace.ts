import { getItemLook } from '@/data/video_editor/look/getItemLook';
import type { TimelineItemMeta } from '@/data/video_editor/editorRecords';
import type {
  Size,
  TimelineItem,
  TimelineVideoConfig,
} from '@/data/video_editor/timelineVideoRecords';
import { type Box, type Point, turn } from './geometry';

/** How groups move, turn and scale what is in them: from their inner pixels to those of the frame. */
export interface GroupSpace {
  scale: number;
  rotation: number;
  /** Where the middle of the inner frame lies. */
  middle: Point;
  innerMiddle: Point;
}

/** Without any group: the frame itself. */
export function getFrameSpace({ width, height }: Size): GroupSpace {
  const middle = { x: width / 2, y: height / 2 };
  return { scale: 1, rotation: 0, middle, innerMiddle: middle };
}

export function enterGroup(outer: GroupSpace, group: TimelineItem, frame: Size): GroupSpace {
  const look = getItemLook(group, frame);
  return {
    scale: (outer.scale * look.width) / frame.width,
    rotation: outer.rotation + look.rotation,
    middle: toFrame(look, outer),
    innerMiddle: outer.innerMiddle,
  };
}

/** The space of an item with these groups around it, the outermost first. */
export const getGroupSpace = (
  path: readonly TimelineItemMeta[],
  { itemsMap, resolution }: Pick<TimelineVideoConfig, 'itemsMap' | 'resolution'>,
) =>
  path
    .filter(({ timelineItemId }) => Object.hasOwn(itemsMap, timelineItemId))
    .reduce(
      (space, { timelineItemId }) => enterGroup(space, itemsMap[timelineItemId], resolution),
      getFrameSpace(resolution),
    );

function toFrame({ x, y }: Point, space: GroupSpace): Point {
  const { scale, rotation, middle, innerMiddle } = space;
  const arm = turn({ x: (x - innerMiddle.x) * scale, y: (y - innerMiddle.y) * scale }, rotation);
  return { x: middle.x + arm.x, y: middle.y + arm.y };
}

export function fromFrame({ x, y }: Point, space: GroupSpace): Point {
  const { scale, rotation, middle, innerMiddle } = space;
  const arm = turn({ x: x - middle.x, y: y - middle.y }, -rotation);
  return { x: innerMiddle.x + arm.x / scale, y: innerMiddle.y + arm.y / scale };
}

export const boxToFrame = (box: Box, space: GroupSpace): Box => ({
  ...toFrame(box, space),
  width: box.width * space.scale,
  height: box.height * space.scale,
  rotation: box.rotation + space.rotation,
});
