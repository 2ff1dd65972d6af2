/*
 * Holds the editor's state and the changes made to it. Small changes write to the Immer draft,
 * while those that concern the whole video or its undo steps go through onPlain and return a new
 * state. Edits do not record themselves: addUndo has to follow an edit to make it a step. Some
 * actions of videoEditorActions are also answered here, which sets the loading flags before their
 * workflows begin. Whether there is something to save rests on the identity of video.data and
 * video.saved, so replacing either record has a meaning.
 */
import { createSlice, original, type Draft, type PayloadAction } from '@reduxjs/toolkit';
import type { ProcessingTimelineItem } from './editorRecords';
import { endRecording, type RecordingEnd } from './edits/endRecording';
import { mergeVideos } from './lifecycle/mergeVideos';
import { getNewVideoData } from './model/getNewVideoData';
import type { AcceptGroup } from './model/layerAcceptGroups';
import { videoEditorData } from './model/videoEditorData';
import { getAcceptTypes } from './placement/layers';
import type { AcceptTypes } from './placement/placeItem';
import type { TimelineItem, TimelineVideo, TimelineVideoConfig } from './timelineVideoRecords';
import {
  addSnapshot,
  changeAllSteps,
  removeSnapshots,
  stepBack,
  stepForward,
  takeFileInAllSteps,
} from './undoSteps';
import {
  cloneExistingVideo,
  createExportedVideo,
  loadExistingVideos,
  loadExistingVideosNextPage,
  loadVideo,
  saveVideo,
  startNewVideo,
} from './videoEditorActions';
import { initialState, type VideoEditorState } from './videoEditorState';
import type { ExportedVideo } from './videoServices';

/**
 * What the reducers get: the same state, made writable by Immer.
 */
type State = Draft<VideoEditorState>;

/** One reducer that puts the payload into the field. */
const setField =
  <Field extends keyof VideoEditorState>(field: Field) =>
  (state: State, { payload }: PayloadAction<VideoEditorState[Field]>) => {
    // The cast is needed because TypeScript cannot match a draft's field to a generic payload; the
    // object written to is still the draft.
    (state as VideoEditorState)[field] = payload;
  };

/** Steps over whole videos work on plain records: drafts of thousands of items are slow. */
const onPlain =
  <Payload>(step: (state: VideoEditorState, payload: Payload) => VideoEditorState) =>
  (state: State, { payload }: PayloadAction<Payload>) =>
    step(original(state) as VideoEditorState, payload);

/**
 * Opening a video starts from the initial state, so the undo steps, selection, playhead and list
 * of existing videos of the one before are dropped. It takes no arguments and can thus serve
 * directly as a reducer.
 */
const openAnother = (): VideoEditorState => ({
  ...initialState,
  video: { ...initialState.video, isLoading: true },
});

/**
 * Laid over a record with Object.assign, these end a loading or a save and clear its error in one
 * go.
 */
const idle = { isLoading: false, loadingError: null } as const;
const notSaving = { isSaving: false, isAutoSaving: false, savingError: null } as const;

const videoEditorSlice = createSlice({
  name: 'VIDEO_EDITOR',
  initialState,
  reducers: {
    applyExistingVideosDtResult(
      { existingVideos },
      {
        payload,
      }: PayloadAction<{
        results: { video: TimelineVideo }[];
        page: number;
        totalPages: number;
      }>,
    ) {
      // Each result wraps its video, and only the videos are kept.
      const videos = payload.results.map(({ video }) => video);
      // Pages are added behind those already there, so they must be applied in order and once
      // each. The list is null until the first page has come.
      existingVideos.data = [...(existingVideos.data ?? []), ...videos];
      // Pages count from 0: of three, page 1 has more to come (1 < 2) and page 2 has not. With no
      // pages at all, 0 < -1 is false as well.
      existingVideos.hasMore = payload.page < payload.totalPages - 1;
      Object.assign(existingVideos, idle);
    },
    setExistingVideosError({ existingVideos }, { payload }: PayloadAction<unknown>) {
      // The page number and the videos loaded so far stay, so that the same page can be asked for
      // again.
      Object.assign(existingVideos, { isLoading: false, loadingError: payload });
    },

    setVideo(state, { payload }: PayloadAction<TimelineVideo | null>) {
      // `saved` is left alone: a video with an id counts as changed until setSavedVideo is given
      // the same record.
      state.video.data = payload;
    },
    /** The server has the video as it was then. */
    setSavedVideo(state, { payload }: PayloadAction<TimelineVideo | null>) {
      state.video.saved = payload;
    },
    /** Another tab has changed the video: `sent` became `stored` on the way to the server. */
    takeStoredVideo: onPlain(
      (state, { sent, stored }: Record<'sent' | 'stored', Parameters<typeof mergeVideos>[0]>) =>
        changeAllSteps(state, video => mergeVideos(sent, stored, video)),
    ),
    setVideoLoaded({ video }) {
      // Ends a save's flags too, so that nothing from an earlier save remains with the video just
      // opened.
      Object.assign(video, idle, notSaving);
    },
    setVideoLoadingError({ video }, { payload }: PayloadAction<unknown>) {
      Object.assign(video, notSaving, { isLoading: false, loadingError: payload });
    },
    setIsVideoSaving(
      { video },
      { payload }: PayloadAction<{ isSaving?: boolean; isAutoSaving?: boolean }>,
    ) {
      // A flag left out becomes false, so naming one kind of save ends the other, and an empty
      // payload ends both.
      const { isSaving = false, isAutoSaving = false } = payload;
      Object.assign(video, { isSaving, isAutoSaving, savingError: null });
    },
    setVideoSavingError({ video }, { payload }: PayloadAction<unknown>) {
      Object.assign(video, notSaving, { savingError: payload });
    },
    setIsDraft({ video }, { payload }: PayloadAction<boolean>) {
      // Changes only `data`, so a new value leaves the video with something to save.
      if (video.data) video.data.isDraft = payload;
    },
    /** Whoever notes a use also sends it: the editor has nothing new to save. */
    setUsedIn: onPlain((state, usedIn: TimelineVideo['usedIn']) => {
      // These are plain records, which can be compared by identity. Drafts could not: Immer makes
      // separate ones for a record reached by two paths.
      const { data, saved } = state.video;
      if (!data) return state;
      const video = { ...data, usedIn };
      // If nothing was unsaved, both move to the new record together. If there were changes,
      // `saved` stays behind and they still count as unsaved.
      const noted = { data: video, saved: saved === data ? video : saved };
      return { ...state, video: { ...state.video, ...noted } };
    }),

    setExportedVideo({ exportedVideo }, { payload }: PayloadAction<ExportedVideo>) {
      Object.assign(exportedVideo, { data: payload, isLoading: false, error: null });
    },
    setExportedVideoError({ exportedVideo }, { payload }: PayloadAction<unknown>) {
      Object.assign(exportedVideo, { isLoading: false, error: payload });
    },

    updateVideoConfig({ video }, { payload }: PayloadAction<Partial<TimelineVideoConfig>>) {
      // Merges only the top level: a given itemsMap or timelineLayers replaces the old one whole.
      // A given duration is taken as it is, so it can shrink here.
      if (video.data) video.data.config = { ...video.data.config, ...payload };
    },
    /** With a `cloudAssetId`, its file has come. */
    updateTimelineItem(
      state,
      { payload }: PayloadAction<Partial<TimelineItem> & Pick<TimelineItem, 'id'>>,
    ) {
      const { cloudAssetId } = payload;
      // A file belongs to the item in whatever step it appears, not just in the one shown;
      // otherwise an undo would bring back the item without it.
      if (cloudAssetId)
        return takeFileInAllSteps(original(state) as VideoEditorState, {
          ...payload,
          cloudAssetId,
        });
      const config = state.video.data?.config;
      // Changes can arrive for an item already removed. Nothing is written then, and the state
      // keeps its identity.
      if (!config || !Object.hasOwn(config.itemsMap, payload.id)) return undefined;
      const fields = Object.entries({ ...config.itemsMap[payload.id], ...payload });
      // A field given as undefined is removed, not stored: { trimStart: 2 } followed by {
      // trimStart: undefined } leaves an item without trimStart.
      const item = Object.fromEntries(fields.filter(([, value]) => value !== undefined));
      putItem(config, item as unknown as TimelineItem);
      return undefined;
    },
    /** What was edited during the recording has it as a whole, too, and so has what comes back by undo. */
    setRecordingEnd: onPlain((state, end: RecordingEnd) =>
      changeAllSteps(state, video => ({ ...video, config: endRecording(video.config, end) })),
    ),
    updateTimelineItemInItemsMap({ video }, { payload }: PayloadAction<TimelineItem>) {
      if (video.data) putItem(video.data.config, payload);
    },

    updateAcceptTypesForTimelineLayersInConfig(
      state,
      { payload: { config } }: PayloadAction<{ config: TimelineVideoConfig }>,
    ) {
      // The types known so far are passed along because an empty layer says nothing of itself:
      // once a text layer, it remains one.
      const known = state.acceptTypesByTimelineLayerId as AcceptTypes;
      (state as VideoEditorState).acceptTypesByTimelineLayerId = getAcceptTypes(config, known);
    },
    setAcceptTypesByTimelineLayerId(
      state,
      { payload }: PayloadAction<{ timelineLayerId: string; acceptTypes: AcceptGroup }>,
    ) {
      (state as VideoEditorState).acceptTypesByTimelineLayerId[payload.timelineLayerId] =
        payload.acceptTypes;
    },

    setIsPlaying(state, { payload }: PayloadAction<boolean>) {
      state.isPlaying = payload;
      const { startPlayingTs } = videoEditorData;
      // Starting leaves the playhead alone, and so does a pause with no start time noted.
      if (payload || startPlayingTs === null) return;
      // The playhead stands still in the state during playback, so the pause has to catch up: 4
      // with a start 2500 ms ago becomes 6.5.
      state.currentSeconds += (Date.now() - startPlayingTs) / 1000;
      // Clearing the start time makes a second pause add nothing; otherwise the same stretch would
      // be counted twice.
      videoEditorData.startPlayingTs = null;
    },
    setCurrentSeconds: setField('currentSeconds'),
    setCanvasItems: setField('canvasItems'),

    setSelectedTimelineLayerId(state, { payload }: PayloadAction<string | null>) {
      state.selectedTimelineLayerId = payload;
      const layers = state.video.data?.config.timelineLayers;
      const layer = layers?.find(({ id }) => id === payload);
      // The selected item goes only if the chosen layer exists and does not hold it. With null or
      // an unknown id no layer is found, and the item stays selected.
      if (layer && !layer.timeline.includes(state.selectedTimelineItemId ?? '')) {
        state.selectedTimelineItemId = null;
      }
    },
    setSelectedTimelineItemId: setField('selectedTimelineItemId'),
    setGhostTimelineItemMeta: setField('ghostTimelineItemMeta'),
    setGhostTimelineLayerPrevState: setField('ghostTimelineLayerPrevState'),
    setDraggingCanvasItemMeta: setField('draggingCanvasItemMeta'),
    setTrimTimelineItemMeta: setField('trimTimelineItemMeta'),
    setIsSplitMode: setField('isSplitMode'),
    setTimelineScale: setField('timelineScale'),
    setCopiedTimelineItem: setField('copiedTimelineItem'),
    setRecordingTimelineItemId: setField('recordingTimelineItemId'),
    setIsTimelineExpanded: setField('isTimelineExpanded'),
    setTimelineHeight: setField('timelineHeight'),
    setTimelineSnap: setField('timelineSnap'),

    setProcessingTimelineItemState(
      { processingTimelineItems },
      {
        payload,
      }: PayloadAction<
        Omit<ProcessingTimelineItem, 'error' | 'errorCode'> & Partial<ProcessingTimelineItem>
      >,
    ) {
      const { timelineItemId, label, isProcessing, isDone, retryFunctionId } = payload;
      // Built anew from the payload, so an error of the previous attempt does not linger when the
      // new one names none. Empty strings become null.
      const entry = {
        timelineItemId,
        label,
        isProcessing,
        isDone,
        retryFunctionId,
        errorCode: payload.errorCode || null,
        error: payload.error || null,
      };
      // One entry per item: a later state replaces the earlier at its place, which also keeps the
      // order of the list.
      const index = processingTimelineItems.findIndex(
        each => each.timelineItemId === timelineItemId,
      );
      if (index < 0) processingTimelineItems.push(entry);
      else processingTimelineItems[index] = entry;
    },
    deleteProcessingTimelineItemState(
      state,
      { payload }: PayloadAction<{ timelineItemId: string }>,
    ) {
      state.processingTimelineItems = state.processingTimelineItems.filter(
        ({ timelineItemId }) => timelineItemId !== payload.timelineItemId,
      );
    },

    addUndo: onPlain((state, { id }: { id?: string }) => addSnapshot(state, id)),
    undo: onPlain<void>(stepBack),
    redo: onPlain<void>(stepForward),
    removeUndoRedoById: onPlain((state, { id }: { id: string }) => removeSnapshots(state, id)),
    // Returns the whole state to its start, including the list of existing videos. The start time
    // in videoEditorData is not part of it.
    cleanVideoEditor: () => initialState,
  },
  extraReducers: builder =>
    builder
      .addCase(startNewVideo, (_, { payload }) => {
        // The new video is there at once, but isLoading stays true until setVideoLoaded or
        // setVideoLoadingError.
        const state = openAnother();
        return { ...state, video: { ...state.video, data: getNewVideoData(payload) } };
      })
      .addCase(loadVideo, openAnother)
      .addCase(cloneExistingVideo, openAnother)
      .addCase(saveVideo, ({ video }) => {
        // Only what loads a video ends its loading: this may come late, from the one before.
        video.savingError = null;
      })
      .addCase(loadExistingVideos, ({ existingVideos }) => {
        // Starts the list over from page 0; the null data shows that nothing has come yet, unlike
        // an empty list.
        Object.assign(existingVideos, { data: null, page: 0, isLoading: true, loadingError: null });
      })
      .addCase(loadExistingVideosNextPage, ({ existingVideos }) => {
        // Asking again while a page is on its way must not move the number on, or that page would
        // be skipped.
        if (existingVideos.isLoading) return;
        // A page that failed is asked for again.
        if (!existingVideos.loadingError) existingVideos.page += 1;
        // After page 0 has come, this asks for page 1. Should that fail, the next request finds
        // the error, stays at 1 and clears it here.
        Object.assign(existingVideos, { isLoading: true, loadingError: null });
      })
      .addCase(createExportedVideo, state => {
        // The previous export is dropped at once, so its data cannot be taken for the result of
        // the new one.
        state.exportedVideo = { data: null, isLoading: true, error: null };
      }),
});

/**
 * Puts the item in whole, by its id, and lets the duration grow but not shrink: with a duration of
 * 8, an end of 12 makes it 12, while an end of 5 leaves 8. It writes to the config it is given, so
 * that has to be a draft.
 */
function putItem(config: TimelineVideoConfig, item: TimelineItem) {
  config.itemsMap[item.id] = item;
  config.duration = Math.max(config.duration, item.end);
}

export const {
  applyExistingVideosDtResult,
  setExistingVideosError,
  setVideo,
  setSavedVideo,
  takeStoredVideo,
  setVideoLoaded,
  setVideoLoadingError,
  setIsVideoSaving,
  setVideoSavingError,
  setIsDraft,
  setUsedIn,
  setExportedVideo,
  setExportedVideoError,
  updateVideoConfig,
  updateTimelineItem,
  setRecordingEnd,
  updateTimelineItemInItemsMap,
  updateAcceptTypesForTimelineLayersInConfig,
  setAcceptTypesByTimelineLayerId,
  setIsPlaying,
  setCurrentSeconds,
  setCanvasItems,
  setSelectedTimelineLayerId,
  setSelectedTimelineItemId,
  setGhostTimelineItemMeta,
  setGhostTimelineLayerPrevState,
  setDraggingCanvasItemMeta,
  setTrimTimelineItemMeta,
  setIsSplitMode,
  setTimelineScale,
  setCopiedTimelineItem,
  setRecordingTimelineItemId,
  setIsTimelineExpanded,
  setTimelineHeight,
  setTimelineSnap,
  setProcessingTimelineItemState,
  deleteProcessingTimelineItemState,
  addUndo,
  undo,
  redo,
  removeUndoRedoById,
  cleanVideoEditor,
} = videoEditorSlice.actions;

/**
 * The reducer for the store's videoEditor key, which is where the selectors look for this state.
 */
export const videoEditorReducer = videoEditorSlice.reducer;
