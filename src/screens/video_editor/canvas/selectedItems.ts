import type { TimelineItemMeta } from '@/data/video_editor/editorRecords';
import type { TimelineItem, TimelineVideoConfig } from '@/data/video_editor/timelineVideoRecords';
import type { Box } from './drag/geometry';
import { boxToFrame, getGroupSpace, type GroupSpace } from './drag/groupSpace';
import { getItemBox } from './itemBox';

/** An item as the canvas handles it. */
export interface PlacedItem {
  item: TimelineItem;
  /** In the pixels of the group around it. */
  box: Box;
  space: GroupSpace;
  /** In those of the frame. */
  shown: Box;
}

/** Items on screen by their ids: a group counts by what is visible of it. */
export function findOnScreen(
  ids: readonly string[],
  canvasItems: readonly TimelineItemMeta[],
  config: TimelineVideoConfig,
): PlacedItem[] {
  return ids.flatMap(id => {
    const path = findPath(id, canvasItems);
    if (!path || !Object.hasOwn(config.itemsMap, id)) return [];
    const item = config.itemsMap[id];
    if (item.type === 'audio' || item.enabled === false) return [];
    const box = getItemBox(item, config);
    const space = getGroupSpace(path, config);
    return [{ item, box, space, shown: boxToFrame(box, space) }];
  });
}

/** The groups around an item that is on screen. */
function findPath(id: string, canvasItems: readonly TimelineItemMeta[]) {
  for (const { timelineItemId, parentGroupsPath } of canvasItems) {
    if (timelineItemId === id) return parentGroupsPath;
    const depth = parentGroupsPath.findIndex(group => group.timelineItemId === id);
    if (depth >= 0) return parentGroupsPath.slice(0, depth);
  }
  return undefined;
}
