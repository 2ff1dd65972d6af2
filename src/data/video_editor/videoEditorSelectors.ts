/*
 * Reads the editor's part of the store for components and sagas. The selectors build on one
 * another, from the video to its config to its layers and items, and give undefined or null while
 * no video is open. They hand out the records of the state itself or plain values and build no new
 * objects, so a result keeps its identity until that part of the state changes. One of them also
 * reads the clock and videoEditorData, which lie outside the store.
 */
import { videoEditorData } from './model/videoEditorData';
import type { VideoEditorState } from './videoEditorState';

/**
 * Asks only for the videoEditor key, so a root state with more slices fits as well.
 */
interface State {
  videoEditor: VideoEditorState;
}

/**
 * The whole slice, which is a new object after each change in it: subscribing to this means being
 * told of every one, even a moved playhead.
 */
export const getState = (state: State) => state.videoEditor;

/**
 * Makes the selector of one top-level field, typed as that field. It suits the fields that need no
 * null checks on the way.
 */
const field =
  <Field extends keyof VideoEditorState>(name: Field) =>
  (state: State) =>
    state.videoEditor[name];

export const existingVideosSelector = (state: State) => state.videoEditor.existingVideos.data;
export const existingVideosPageSelector = (state: State) => state.videoEditor.existingVideos.page;
export const existingVideosHasMoreSelector = (state: State) =>
  state.videoEditor.existingVideos.hasMore;
export const isExistingVideosLoadingSelector = (state: State) =>
  state.videoEditor.existingVideos.isLoading;
export const existingVideosLoadingErrorSelector = (state: State) =>
  state.videoEditor.existingVideos.loadingError;

export const videoSeletor = (state: State) => state.videoEditor.video.data;
/** For what needn't be drawn anew with each edit. */
export const videoIdSelector = (state: State) => videoSeletor(state)?.id;
export const isVideoSavingSeletor = (state: State) => state.videoEditor.video.isSaving;
export const isVideoAutoSavingSeletor = (state: State) => state.videoEditor.video.isAutoSaving;
export const isVideoLoadingSeletor = (state: State) => state.videoEditor.video.isLoading;
export const videoLoadingErrorSeletor = (state: State) => state.videoEditor.video.loadingError;
export const videoSavingErrorSeletor = (state: State) => state.videoEditor.video.savingError;
/**
 * Compares records, not contents: edits replace `data` with a new record, while `saved` stays the
 * one last noted. A video without an id counts as having nothing to save.
 */
export const hasUnsavedChangesSelector = ({ videoEditor: { video } }: State) =>
  Boolean(video.data?.id) && video.data !== video.saved;

export const exportedVideoSeletor = (state: State) => state.videoEditor.exportedVideo.data;
export const isExportedVideoLoadingSeletor = (state: State) =>
  state.videoEditor.exportedVideo.isLoading;
export const exportedVideoErrorSeletor = (state: State) => state.videoEditor.exportedVideo.error;

export const videoConfigSeletor = (state: State) => videoSeletor(state)?.config;
export const videoDurationSeletor = (state: State) => videoConfigSeletor(state)?.duration;
export const videoResolutionSeletor = (state: State) => videoConfigSeletor(state)?.resolution;
export const videoTimelineLayersSeletor = (state: State) =>
  videoConfigSeletor(state)?.timelineLayers;

/**
 * Each call makes a new selector, but the item it returns is the one in the state, so equal ids
 * give the same result. Without an id, a video or such an item the answer is null.
 */
export const timelineItemSeletor = (id?: string | null) => (state: State) => {
  const items = videoConfigSeletor(state)?.itemsMap;
  // hasOwn keeps an id such as "constructor" from finding what plain objects inherit.
  return id && items && Object.hasOwn(items, id) ? items[id] : null;
};

export const selectedTimelineLayerIdSelector = field('selectedTimelineLayerId');
export const selectedTimelineItemIdSelector = field('selectedTimelineItemId');
/** Undefined for an item within a group. */
export function selectedTimelineItemLayerSelector(state: State) {
  const id = selectedTimelineItemIdSelector(state);
  // Null means that nothing is selected; undefined, from the line below, that no layer holds the
  // selected id itself or that no video is open.
  if (!id) return null;
  return videoTimelineLayersSeletor(state)?.find(({ timeline }) => timeline.includes(id));
}

export const recordingTimelineItemIdSelector = field('recordingTimelineItemId');
export const ghostTimelineItemMetaSelector = field('ghostTimelineItemMeta');
export const ghostTimelineLayerPrevStateSelector = field('ghostTimelineLayerPrevState');
export const draggingCanvasItemMetaSelector = field('draggingCanvasItemMeta');
export const trimTimelineItemMetaSelector = field('trimTimelineItemMeta');

export const isTimelineExpandedSeletor = field('isTimelineExpanded');
export const timelineHeightSeletor = field('timelineHeight');
export const timelineScaleSeletor = field('timelineScale');
export const timelineSnapSelector = field('timelineSnap');

export const undoStackSelector = field('undoStack');
export const redoStackSelector = field('redoStack');
export const canvasItemsSeletor = field('canvasItems');
export const isPlayingSeletor = field('isPlaying');
export const currentSecondsSeletor = field('currentSeconds');
export const isSplitModeSeletor = field('isSplitMode');
export const copiedTimelineItemSelector = field('copiedTimelineItem');

/** Reads the clock: for one look at a time, never to subscribe to. */
export function currentSecondsWithIsPlayingSeletor({ videoEditor }: State) {
  const { isPlaying, currentSeconds } = videoEditor;
  const { startPlayingTs } = videoEditorData;
  // Both are needed: isPlaying can be set before the start time has been noted, and then
  // currentSeconds alone is right.
  const isRunning = isPlaying && startPlayingTs !== null;
  // While playing, currentSeconds stays where playback began and the time since is added: begun at
  // 4 and started 2500 ms ago gives 4 + 2.5 = 6.5. setIsPlaying does the same sum when it pauses.
  return isRunning ? currentSeconds + (Date.now() - startPlayingTs) / 1000 : currentSeconds;
}

export const processingTimelineItemsSelector = field('processingTimelineItems');
/**
 * Gives null, not undefined or an empty string, both for a missing id and for an item without an
 * entry. The first match is the only one, as the slice keeps one entry per item.
 */
export const processingTimelineItemSelector = (id?: string | null) => (state: State) =>
  (id &&
    state.videoEditor.processingTimelineItems.find(
      ({ timelineItemId }) => timelineItemId === id,
    )) ||
  null;

export const acceptTypesByTimelineLayerIdSelector = field('acceptTypesByTimelineLayerId');
