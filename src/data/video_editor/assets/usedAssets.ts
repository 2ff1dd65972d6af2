import { select, type SagaGenerator } from 'typed-redux-saga';
import type { TimelineItem, TimelineLayer } from '@/data/video_editor/timelineVideoRecords';
import { timelineItemSeletor, videoConfigSeletor } from '@/data/video_editor/videoEditorSelectors';

/** By asset: the items that use it. */
export type ItemsByAsset = Record<string, TimelineItem[]>;

/** Which assets the items on these layers use, also within groups. */
export function* getCloudAssetIdsFromTimelineLayers({
  timelineLayers,
  cloudAssetIdsMap = {},
}: {
  timelineLayers: TimelineLayer[];
  cloudAssetIdsMap?: ItemsByAsset;
}): SagaGenerator<ItemsByAsset> {
  for (const id of timelineLayers.flatMap(({ timeline }) => timeline)) {
    // Layers may name items that are gone.
    const item = yield* select(timelineItemSeletor(id));
    if (item?.type === 'group') {
      const layers = item.timelineLayers ?? [];
      yield* getCloudAssetIdsFromTimelineLayers({ timelineLayers: layers, cloudAssetIdsMap });
    } else if (item?.cloudAssetId) {
      (cloudAssetIdsMap[item.cloudAssetId] ??= []).push(item);
    }
  }
  return cloudAssetIdsMap;
}

/** Also items that stand on no layer any more: an undo may bring them back. */
export function* getTimelineItemsByCloudAssetIdSaga({
  cloudAssetId,
}: {
  cloudAssetId: string;
}): SagaGenerator<TimelineItem[]> {
  const items = (yield* select(videoConfigSeletor))?.itemsMap ?? {};
  return Object.values(items).filter(item => item.cloudAssetId === cloudAssetId);
}
