import type {
  TimelineItem,
  TimelineLayer,
  TimelineVideo,
  TimelineVideoConfig,
} from '@/data/video_editor/timelineVideoRecords';
import { demoAssetId } from './demoAssets';
import type { DemoItem } from './demoItems';

interface Composition {
  /** Begins the ids of all that is in it. */
  id: string;
  /** The lowest first. */
  layers: DemoItem[][];
  resolution?: TimelineVideoConfig['resolution'];
}

/** What the editor would save of the items, with the media of an organization. */
export function composeVideo(
  { id, layers, resolution = { width: 1080, height: 1920 } }: Composition,
  organization: number,
): Pick<TimelineVideo, 'config' | 'assetIds'> {
  const itemsMap: Record<string, TimelineItem> = {};
  const assetIds = new Set<string>();

  const addLayers = (items: DemoItem[][], path: string): TimelineLayer[] =>
    items.map((timeline, layer) => ({
      id: `${path}-${layer}`,
      timeline: timeline.map((item, index) => addItem(item, `${path}-${layer}-${index}`)),
    }));

  function addItem({ asset, layers: inner, isLost, ...fields }: DemoItem, itemId: string) {
    if (isLost) return itemId;
    const cloudAssetId = asset && (asset === 'lost' ? 'lost' : demoAssetId(asset, organization));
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
  return {
    config: { timelineLayers, itemsMap, resolution, duration },
    assetIds: [...assetIds],
  };
}
