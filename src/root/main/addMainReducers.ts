import { combineReducers } from '@reduxjs/toolkit';
import { cloudAssetsReducer } from '@/data/video_editor/assets/cloudAssetsSlice';
import { videoEditorReducer } from '@/data/video_editor/videoEditorSlice';
import type { AppStore } from '@/root/store/createAppStore';
import { startReducers } from '@/root/store/rootReducer';

const mainReducer = combineReducers({
  ...startReducers,
  videoEditor: videoEditorReducer,
  cloudAssets: cloudAssetsReducer,
});

/** State that the sign-in page does without, so that its code needn't come with it. */
export const addMainReducers = (store: AppStore) => store.replaceReducer(mainReducer);
