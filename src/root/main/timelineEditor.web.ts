import { cloudAssetsSagaWatcher } from '@/data/video_editor/assets/cloudAssetsSagaWatcher';
import { cloudAssetsReducer } from '@/data/video_editor/assets/cloudAssetsSlice';
import { videoEditorSaga } from '@/data/video_editor/videoEditorSaga';
import { videoEditorReducer } from '@/data/video_editor/videoEditorSlice';

/** What the timeline editor adds to the store and to the workflows. */
export const timelineEditor = {
  reducers: { videoEditor: videoEditorReducer, cloudAssets: cloudAssetsReducer },
  watchers: [videoEditorSaga, cloudAssetsSagaWatcher],
};

export type TimelineEditorParts = typeof timelineEditor;
