import type { CloudAsset, ResizeTarget } from '@/data/video_editor/assets/cloudAssetRecords';
import type { TimelineVideo } from '@/data/video_editor/timelineVideoRecords';
import type { ExportedVideo } from '@/data/video_editor/videoServices';
import { isRecord } from '../server/input';
import { Refusal } from '../server/Refusal';
import { checkNumbers } from './render/checkNumbers';

export type StoredVideo = TimelineVideo & {
  id: string;
  orgId: number;
  creatorId: number;
  updateDate: string;
};

export type StoredExport = ExportedVideo;

/** A copy of an asset in another size that was asked for. */
export interface StoredRendition {
  taskId: string;
  cloudAssetId: string;
  resolution: ResizeTarget;
  status: 'RUNNING' | 'DONE' | 'FAILED';
}

/** A picture that learns to speak. */
export interface StoredTalk {
  id: string;
  status: 'started' | 'done' | 'error';
  /** The picture. */
  source_url: string;
  text: string;
  /** The film, once it is there. */
  result_url?: string;
}

/** Refuses what no editor could open again. */
export function configOf(value: unknown): TimelineVideo['config'] {
  const isConfig =
    isRecord(value) &&
    Array.isArray(value.timelineLayers) &&
    value.timelineLayers.every(layer => isRecord(layer) && Array.isArray(layer.timeline)) &&
    isRecord(value.itemsMap) &&
    isRecord(value.resolution) &&
    Number(value.resolution.width) > 0 &&
    Number(value.resolution.height) > 0;
  if (isConfig) return checkNumbers(value as unknown as TimelineVideo['config']);
  throw new Refusal(400, '"config" needs timelineLayers, itemsMap and a resolution.');
}

/** For the control routes: what is not given is that of a new video or asset. */
export const videoStateView = {
  asSent: (video: Readonly<StoredVideo>) => video,
  merge: (_id: number, video: Readonly<StoredVideo> | undefined, fields: object): StoredVideo => ({
    ...({
      orgId: 0,
      creatorId: 0,
      config: {
        timelineLayers: [{ id: 'layer', timeline: [] }],
        itemsMap: {},
        resolution: { width: 1080, height: 1920 },
        duration: 0,
      },
      assetIds: [],
      usedIn: [],
      isDraft: true,
      updateDate: new Date().toISOString(),
    } satisfies Omit<StoredVideo, 'id'>),
    ...(video as StoredVideo),
    ...fields,
  }),
};

export type StoredAsset = CloudAsset;
