import type { Size, TimelineItem } from '@/data/video_editor/timelineVideoRecords';
import { getItemLook, type ItemLook } from './getItemLook';

/**
 * An item's look on the frame of the video. Each group around it, outermost first, is a frame of its
 * own that is moved, turned and scaled as a whole; its width says how much.
 */
export const getLookInGroups = (
  item: TimelineItem,
  groups: readonly TimelineItem[],
  resolution: Size,
): ItemLook =>
  groups.reduceRight(
    (look, group) => placeInGroup(look, getItemLook(group, resolution), resolution),
    getItemLook(item, resolution),
  );

/** The same item drawn one level further out. */
export function placeInGroup<Look extends ItemLook>(
  look: Look,
  group: ItemLook,
  frame: Size,
): Look {
  const scale = group.width / frame.width;
  const turn = (group.rotation * Math.PI) / 180;
  const x = (look.x - frame.width / 2) * scale;
  const y = (look.y - frame.height / 2) * scale;
  return {
    ...look,
    x: group.x + x * Math.cos(turn) - y * Math.sin(turn),
    y: group.y + x * Math.sin(turn) + y * Math.cos(turn),
    width: look.width * scale,
    height: look.height * scale,
    fontSize: look.fontSize * scale,
    outlineWidth: look.outlineWidth * scale,
    lineWidth: look.lineWidth * scale,
    cornerRadius: look.cornerRadius * scale,
    rotation: look.rotation + group.rotation,
    opacity: look.opacity * group.opacity,
    volume: look.volume * group.volume,
    isMuted: look.isMuted || group.isMuted,
  };
}
