import type { TimelineItem, TimelineLayer } from '@/data/video_editor/timelineVideoRecords';
import { demoOrganizations, demoUsers } from '../../scenarios/demoIds';
import { minutesAgo } from '../../scenarios/dates';
import type { Backend } from '../../server/Backend';
import { addDemoAssets, demoAssetId } from './demoAssets';
import type { DemoItem } from './demoItems';
import { clinicVideos, type DemoVideo, quillfernVideos } from './demoVideos';

const { quillfern, clinics } = demoOrganizations;

export function fillDemoVideos(backend: Backend) {
  for (const [organization, creator, videos] of [
    [quillfern, demoUsers.ana, quillfernVideos],
    [clinics, demoUsers.noam, clinicVideos],
  ] as const) {
    addDemoAssets(organization, creator, backend);
    for (const video of videos) addDemoVideo(video, organization, creator, backend);
  }
}

function addDemoVideo(
  { id, age, layers, resolution = { width: 1080, height: 1920 }, vesk }: DemoVideo,
  orgId: number,
  creatorId: number,
  { store }: Backend,
) {
  const itemsMap: Record<string, TimelineItem> = {};
  const assetIds = new Set<string>();

  const addLayers = (demo: DemoItem[][], path: string): TimelineLayer[] =>
    demo.map((items, layer) => ({
      id: `${path}-${layer}`,
      timeline: items.map((item, index) => addItem(item, `${path}-${layer}-${index}`)),
    }));

  function addItem({ asset, layers: inner, isLost, ...fields }: DemoItem, itemId: string) {
    if (isLost) return itemId;
    const cloudAssetId = asset && (asset === 'lost' ? 'lost' : demoAssetId(asset, orgId));
    if (cloudAssetId) assetIds.add(cloudAssetId);
    itemsMap[itemId] = {
      ...fields,
      id: itemId,
      ...(cloudAssetId && { cloudAssetId }),
      ...(inner && { timelineLayers: addLayers(inner, itemId) }),
    };
    return itemId;
  }

  const timelineLayers = addLayers(layers, id);
  const duration = Math.max(0, ...layers.flat().map(({ end }) => end));
  store.videos.put(id, {
    id,
    orgId,
    creatorId,
    config: { timelineLayers, itemsMap, resolution, duration },
    assetIds: [...assetIds],
    usedIn: vesk ? [{ type: 'VESK_INTRO', id: vesk }] : [],
    isDraft: true,
    updateDate: minutesAgo(age),
  });
}
