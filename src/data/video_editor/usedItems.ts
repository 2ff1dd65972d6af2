import type {
  TimelineItem,
  TimelineLayer,
  TimelineVideoConfig,
} from '@/data/video_editor/timelineVideoRecords';

const mediaTypes: readonly string[] = ['video', 'image', 'audio', 'gif'];

/** What a video is really made of: items on its layers, also within groups, and their files. */
export function findUsedItems({ timelineLayers, itemsMap }: TimelineVideoConfig) {
  const used: Record<string, TimelineItem> = {};
  const assetIds = new Set<string>();
  const walk = (layers: TimelineLayer[]) => {
    for (const id of layers.flatMap(({ timeline }) => timeline)) {
      const item = Object.hasOwn(itemsMap, id) ? itemsMap[id] : undefined;
      if (!item || used[id]) continue;
      // Media without a file have nothing to show yet.
      if (mediaTypes.includes(item.type) && !item.cloudAssetId) continue;
      used[id] = item;
      if (item.cloudAssetId) assetIds.add(item.cloudAssetId);
      walk(item.timelineLayers ?? []);
    }
  };
  walk(timelineLayers);
  return { itemsMap: used, assetIds: [...assetIds] };
}
