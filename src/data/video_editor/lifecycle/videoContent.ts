import { getItemsMapFromTimelineLayers } from '@/data/video_editor/edits/getItemsMapFromTimelineLayers';
import { findItem } from '@/data/video_editor/placement/layers';
import type {
  TimelineItem,
  TimelineLayer,
  TimelineVideo,
  TimelineVideoConfig,
} from '@/data/video_editor/timelineVideoRecords';

/** Layers, also those of groups, name only items that are there: others would stop every walk. */
export function dropMissingItems(config: TimelineVideoConfig): TimelineVideoConfig {
  const { itemsMap } = config;
  const kept = (layers: TimelineLayer[]) =>
    layers.map(layer => ({
      ...layer,
      timeline: layer.timeline.filter(id => findItem(itemsMap, id)),
    }));
  const clean = (item: TimelineItem): TimelineItem =>
    item.timelineLayers ? { ...item, timelineLayers: kept(item.timelineLayers) } : item;
  return {
    ...config,
    timelineLayers: kept(config.timelineLayers),
    itemsMap: Object.fromEntries(Object.entries(itemsMap).map(([id, item]) => [id, clean(item)])),
  };
}

/** What the server gets of a video: without removed items and media whose files are still to come. */
export function getVideoContent({
  config,
  usedIn,
  isDraft,
}: Pick<TimelineVideo, 'config' | 'usedIn' | 'isDraft'>) {
  const itemsMap = getItemsMapFromTimelineLayers(config);
  const assets = Object.values(itemsMap).flatMap(({ cloudAssetId }) => cloudAssetId ?? []);
  return {
    config: dropMissingItems({ ...config, itemsMap }),
    assetIds: [...new Set(assets)],
    usedIn,
    isDraft: Boolean(isDraft),
  };
}
