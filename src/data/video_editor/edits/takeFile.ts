import { getAcceptTypes, getLayersDuration, itemsById } from '@/data/video_editor/placement/layers';
import type { TimelineItem, TimelineVideoConfig } from '@/data/video_editor/timelineVideoRecords';
import { fitSounds } from './fitSounds';
import { moveToOwnLayer } from './moveToOwnLayer';

/** What is known of an item once its file is there. */
export type FileChanges = Partial<TimelineItem> &
  Required<Pick<TimelineItem, 'id' | 'cloudAssetId'>>;

const lengthOf = ({ start, end }: Pick<TimelineItem, 'start' | 'end'>) => end - start;

/**
 * An item, or a copy of it, with the file that it has waited for. Its size and length follow that only as far
 * as they were still those of `before`, the item when the file came.
 */
export function withFile(
  item: TimelineItem,
  before: TimelineItem,
  file: FileChanges,
): TimelineItem {
  const { uploadOfItemId: _, ...own } = item;
  const { cloudAssetId, type = item.type, width, height, start = before.start, end } = file;
  const isSameSize = item.width === before.width && item.height === before.height;
  const isSameLength = Math.abs(lengthOf(item) - lengthOf(before)) < 1e-6;
  return {
    ...own,
    cloudAssetId,
    type,
    ...(width && height && isSameSize && { width, height }),
    ...(end !== undefined && isSameLength && { end: item.start + end - start }),
  };
}

/** A film that has got longer than there is room goes to a layer of its own. */
export function takeFile(
  config: TimelineVideoConfig,
  before: TimelineItem,
  file: FileChanges,
): TimelineVideoConfig {
  const waiting = Object.values(config.itemsMap).filter(
    ({ id, uploadOfItemId }) => id === file.id || uploadOfItemId === file.id,
  );
  const filled = itemsById(waiting.map(item => withFile(item, before, file)));
  let taken = { ...config, itemsMap: { ...config.itemsMap, ...filled } };
  if (file.end === undefined) return taken;
  for (const { id: timelineItemId } of waiting)
    taken = moveToOwnLayer(taken, getAcceptTypes(taken), { timelineItemId })?.config ?? taken;
  return fitSounds({ ...taken, duration: getLayersDuration(taken) });
}
