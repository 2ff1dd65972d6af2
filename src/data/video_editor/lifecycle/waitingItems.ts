import type { ProcessingTimelineItem } from '@/data/video_editor/editorRecords';
import type { RecordingEnd } from '@/data/video_editor/edits/endRecording';
import { isMedia } from '@/data/video_editor/model/isMedia';
import { timelineLayerAcceptByType } from '@/data/video_editor/model/layerAcceptGroups';
import {
  getAcceptTypes,
  itemsOf,
  joinLayer,
  listLayers,
} from '@/data/video_editor/placement/layers';
import { placeItem } from '@/data/video_editor/placement/placeItem';
import type {
  TimelineItem,
  TimelineLayer,
  TimelineVideo,
  TimelineVideoConfig,
} from '@/data/video_editor/timelineVideoRecords';

interface WaitingItem {
  videoId: string;
  layerId: string;
  item: TimelineItem;
  /** How its upload stands. */
  step?: ProcessingTimelineItem;
}

/**
 * By id: items whose files were still to come when their video was left. Saves go without them; they
 * return to the video when it is opened again, or when their file is there.
 */
export const waitingItems = new Map<string, WaitingItem>();

export function keepWaitingItems(
  { id: videoId, config }: TimelineVideo,
  steps: readonly ProcessingTimelineItem[],
) {
  for (const layer of listLayers(config)) {
    for (const item of itemsOf(layer, config.itemsMap)) {
      if (!videoId || !isMedia(item) || item.cloudAssetId) continue;
      const step = steps.find(({ timelineItemId }) => timelineItemId === item.id);
      waitingItems.set(item.id, { videoId, layerId: layer.id, item, step });
    }
  }
}

/** Its video was left while it was recorded. */
export function endWaitingRecording({ id, seconds }: RecordingEnd) {
  const waiting = waitingItems.get(id);
  if (!waiting) return;
  const { item } = waiting;
  if (seconds === null) waitingItems.delete(id);
  else waitingItems.set(id, { ...waiting, item: { ...item, end: item.start + seconds } });
}

/** The video with an item back at its place, as far as that is still free. */
export function returnItem(
  config: TimelineVideoConfig,
  { item, layerId }: Pick<WaitingItem, 'item' | 'layerId'>,
): TimelineVideoConfig {
  const isIts = ({ id }: TimelineLayer) => id === layerId;
  const isOnLayer = config.timelineLayers.some(isIts);
  const group = Object.values(config.itemsMap).find(each => each.timelineLayers?.some(isIts));
  if (isOnLayer || !group) {
    // Its layer may have become empty without it.
    const known = { [layerId]: timelineLayerAcceptByType[item.type] };
    return placeItem(config, getAcceptTypes(config, known), {
      timelineItem: item,
      layerId: isOnLayer ? layerId : undefined,
      start: item.start,
    }).config;
  }
  const itemsMap = { ...config.itemsMap, [item.id]: item };
  const timelineLayers = group.timelineLayers!.map(layer =>
    isIts(layer) ? joinLayer(layer, [item], itemsMap) : layer,
  );
  return { ...config, itemsMap: { ...itemsMap, [group.id]: { ...group, timelineLayers } } };
}

/** For a video that is opened again, with the steps that still go on. */
export function returnWaitingItems({ id, config }: TimelineVideo) {
  const steps: ProcessingTimelineItem[] = [];
  let whole = config;
  for (const [itemId, waiting] of waitingItems) {
    if (waiting.videoId !== id) continue;
    waitingItems.delete(itemId);
    whole = returnItem(whole, waiting);
    if (waiting.step) steps.push(waiting.step);
  }
  return { config: whole, steps };
}
