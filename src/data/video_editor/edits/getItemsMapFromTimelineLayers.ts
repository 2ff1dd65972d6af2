import { createSelector } from '@reduxjs/toolkit';
import { isMedia } from '@/data/video_editor/model/isMedia';
import { itemsById, type Layers, listItems } from '@/data/video_editor/placement/layers';
import { videoConfigSeletor } from '@/data/video_editor/videoEditorSelectors';

/** What a video is made of: the items on its layers, also within groups, whose files are there. */
const listUsedItems = (layers: Layers) =>
  listItems(layers).filter(item => !isMedia(item) || item.cloudAssetId);

export const getItemsMapFromTimelineLayers = (layers: Layers) => itemsById(listUsedItems(layers));

/** Of the open video. */
export const usedItemsSelector = createSelector([videoConfigSeletor], config =>
  config ? listUsedItems(config) : [],
);
