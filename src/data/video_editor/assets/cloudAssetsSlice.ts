import { createAction, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { UploadProgress } from '@/data/uploads/uploader/uploadRecords';
import type { TimelineItem } from '@/data/video_editor/timelineVideoRecords';
import type { CloudAssetCache } from './cache/cloudAssetCache';
import type { CloudAsset } from './cloudAssetRecords';

/** Why a video can't show an asset: its record is gone, or its file can't be had or read. */
type CloudAssetFault = 'missing' | 'unreadable';

export interface CloudAssetsState {
  cloudAssets: Record<string, { cloudAsset: CloudAsset }>;
  /** How often each asset's cache was built: whoever shows it takes it anew when this changes. */
  cloudAssetCacheReady: Record<string, number>;
  cloudAssetFaults: Record<string, CloudAssetFault>;
}

const initialState: CloudAssetsState = {
  cloudAssets: {},
  cloudAssetCacheReady: {},
  cloudAssetFaults: {},
};

const cloudAssetsSlice = createSlice({
  name: 'cloudAssets',
  initialState,
  reducers: {
    setCloudAsset({ cloudAssets }, { payload }: PayloadAction<{ cloudAsset: CloudAsset }>) {
      cloudAssets[payload.cloudAsset.id] = payload;
    },
    setCloudAssetCacheReady(state, { payload }: PayloadAction<{ cloudAssetId: string }>) {
      const { cloudAssetId } = payload;
      state.cloudAssetCacheReady[cloudAssetId] =
        (state.cloudAssetCacheReady[cloudAssetId] ?? 0) + 1;
      delete state.cloudAssetFaults[cloudAssetId];
    },
    setCloudAssetFault(
      { cloudAssetFaults },
      { payload }: PayloadAction<{ cloudAssetId: string; fault: CloudAssetFault }>,
    ) {
      cloudAssetFaults[payload.cloudAssetId] = payload.fault;
    },
  },
});

export const { setCloudAsset, setCloudAssetCacheReady, setCloudAssetFault } =
  cloudAssetsSlice.actions;
export const cloudAssetsReducer = cloudAssetsSlice.reducer;

interface State {
  cloudAssets: CloudAssetsState;
}
const own = <Value>(map: Record<string, Value>, id?: string | null) =>
  id && Object.hasOwn(map, id) ? map[id] : undefined;

export const cloudAssetSelector = (id?: string | null) => (state: State) =>
  own(state.cloudAssets.cloudAssets, id)?.cloudAsset;
export const cloudAssetCacheReadySelector = (id?: string | null) => (state: State) =>
  own(state.cloudAssets.cloudAssetCacheReady, id);
export const cloudAssetFaultSelector = (id?: string | null) => (state: State) =>
  own(state.cloudAssets.cloudAssetFaults, id);

// What starts a workflow (cloudAssetsSagaWatcher.ts).

const action = <Payload>(name: string) => createAction<Payload>(`cloudAssets/${name}`);

interface Callbacks {
  /** The asset is registered; its cache is still to come. */
  onCreate?(created: { cloudAsset: CloudAsset }): void;
  onCacheReady?(ready: { cloudAsset: CloudAsset; cloudAssetCache: CloudAssetCache }): void;
  onFail?(failure: { error: unknown }): void;
  /** Ties the log records of one operation together. */
  processId?: string;
}

export type CloudAssetCreation = Callbacks &
  Pick<CloudAsset, 'fileType' | 'fileMeta' | 'originalSrc' | 'originalData' | 'previewImageUrl'> & {
    file: File;
    /** The same content; pictures are then shown without a download. */
    dataUrl?: string;
    /** The video that it is made for, unless it is the open one. */
    videoId?: string;
    onProgress?(progress: UploadProgress): void;
  };
export const createCloudAsset = action<CloudAssetCreation>('createCloudAsset');

export type CloudAssetCacheBuild = Omit<Callbacks, 'onCreate'> & {
  cloudAsset: CloudAsset;
  /** Those that use the asset: films and sounds get players of their own. */
  timelineItems?: TimelineItem[];
  file?: File;
  dataUrl?: string;
};
export const createCloudAssetCache = action<CloudAssetCacheBuild>('createCloudAssetCache');

export const loadVideoAssets = action<{
  onDone?(): void;
  onFail?(): void;
  processId?: string;
}>('loadVideoAssets');
export const cloneCloudAssetCacheForTimelineItem = action<{ timelineItem: TimelineItem }>(
  'cloneCloudAssetCacheForTimelineItem',
);
export const generateTalkingAvatar = action<
  Callbacks & { file: File; dataUrl: string; text: string }
>('generateTalkingAvatar');
export const resizeCloudAssetForResolution = action<{ cloudAssetId: string; processId?: string }>(
  'resizeCloudAssetForResolution',
);
