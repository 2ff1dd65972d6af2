import type { TimelineVideoConfig } from '@/data/video_editor/timelineVideoRecords';
import { isOverlapping } from '@/data/video_editor/placement/freeRoom';
import {
  findItem,
  getTimelineLayerForTimelineItem,
  takeOffLayers,
} from '@/data/video_editor/placement/layers';
import { type AcceptTypes, placeItem } from '@/data/video_editor/placement/placeItem';

/** An item that runs into others gets a layer just above its own; undefined when none is in its way. */
export function moveToOwnLayer(
  config: TimelineVideoConfig,
  acceptTypes: AcceptTypes,
  { timelineItemId, timelineLayerId }: { timelineItemId: string; timelineLayerId?: string },
) {
  const timelineItem = findItem(config.itemsMap, timelineItemId);
  const layerId = timelineLayerId ?? getTimelineLayerForTimelineItem(config, timelineItemId)?.id;
  if (!timelineItem || !layerId) return undefined;
  const { start, end } = timelineItem;
  const place = { timelineLayerId: layerId, start, end, exceptIds: [timelineItemId] };
  if (!isOverlapping(config, place)) return undefined;
  return placeItem(takeOffLayers(config, [timelineItemId]), acceptTypes, {
    timelineItem,
    afterLayerId: layerId,
    start,
  });
}
