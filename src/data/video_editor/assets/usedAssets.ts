import { select, type SagaGenerator } from 'typed-redux-saga';
import { listItems } from '@/data/video_editor/placement/layers';
import type { TimelineItem, TimelineLayer } from '@/data/video_editor/timelineVideoRecords';
import { videoConfigSeletor } from '@/data/video_editor/videoEditorSelectors';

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
  const { itemsMap = {} } = (yield* select(videoConfigSeletor)) ?? {};
  for (const item of listItems({ timelineLayers, itemsMap })) {
    if (item.cloudAssetId) (cloudAssetIdsMap[item.cloudAssetId] ??= []).push(item);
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
