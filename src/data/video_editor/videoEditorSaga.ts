/*
 * Connects the editor's actions to the sagas that carry them out. videoEditorSaga starts two sagas
 * that run on their own, then sets up watchers: a few by hand, where several actions share one
 * watcher or runs may overlap, and the rest in a loop over the workflows table. redux-saga hands
 * an action on after the reducers have run, so a workflow finds the state already changed by the
 * action that started it.
 */
import type { Action } from '@reduxjs/toolkit';
import { call, fork, takeEvery, takeLatest, type SagaGenerator } from 'typed-redux-saga';
import { reported } from '@/core/workflows/reported';
import {
  resetGhostTimelineLayerPrevStateSaga,
  timelineGhostItemHoverTimelineLayerSaga,
} from './drag/ghostSagas';
import {
  clearStateForTimelineItemSaga,
  pasteTimelineItemSaga,
  removeTimelineItemSaga,
  setGeneratedSubtitlesEnabledStateSaga,
  splitTimelineItemSaga,
  trimTimelineItemEndSaga,
  trimTimelineItemStartSaga,
  updateTimelineItemLayerSaga,
  updateTimelineItemWithCloudAssetDurationSaga,
  updateVideoDurationSaga,
} from './edits/editSagas';
import { completeLeftItemSaga } from './lifecycle/completeLeftItemSaga';
import { createExportedVideoSaga } from './lifecycle/createExportedVideoSaga';
import { existingVideosSaga } from './lifecycle/existingVideosSaga';
import { cloneExistingVideoSaga, createVideoSaga, loadVideoSaga } from './lifecycle/openVideoSaga';
import { videoSavesSaga } from './lifecycle/saveVideoSaga';
import {
  addToTimelineSaga,
  refreshCanvasSaga,
  removeEmptyTimelineLayersSaga,
  updateCanvasSaga,
  updateTimelineMetaSaga,
} from './placement/placementSagas';
import { playVideoSaga } from './playback/playVideoSaga';
import * as actions from './videoEditorActions';
import { cleanVideoEditor, redo, undo } from './videoEditorSlice';

/** What an action starts, by its name. A newer one of its kind ends what is still at work. */
const workflows: {
  /**
   * A key must name a creator exported from videoEditorActions, and its saga must accept that
   * creator's action. Keys are optional, so actions watched by hand below, such as
   * splitTimelineItem, stay out; listed here too, they would start their saga twice.
   */
  [Name in keyof typeof actions]?: (
    action: ReturnType<(typeof actions)[Name]>,
  ) => SagaGenerator<unknown>;
} = {
  createExportedVideo: createExportedVideoSaga,
  addToTimeline: addToTimelineSaga,
  removeEmptyTimelineLayers: removeEmptyTimelineLayersSaga,
  updateTimelineMeta: updateTimelineMetaSaga,
  updateCanvas: updateCanvasSaga,
  playVideo: playVideoSaga,
  timelineGhostItemHoverTimelineLayer: timelineGhostItemHoverTimelineLayerSaga,
  resetGhostTimelineLayerPrevState: resetGhostTimelineLayerPrevStateSaga,
  trimTimelineItemStart: trimTimelineItemStartSaga,
  trimTimelineItemEnd: trimTimelineItemEndSaga,
  removeTimelineItem: removeTimelineItemSaga,
  pasteTimelineItem: pasteTimelineItemSaga,
  updateTimelineItemLayer: updateTimelineItemLayerSaga,
  updateTimelineItemWithCloudAssetDuration: updateTimelineItemWithCloudAssetDurationSaga,
  setGeneratedSubtitlesEnabledState: setGeneratedSubtitlesEnabledStateSaga,
  updateVideoDuration: updateVideoDurationSaga,
  clearStateForTimelineItem: clearStateForTimelineItemSaga,
};

/** Every workflow of the timeline editor; those of its media files are in assets. */
export function* videoEditorSaga(): SagaGenerator<void> {
  // fork does not wait for its saga to end, so the watchers below are set up while these two go
  // on.
  yield* fork(existingVideosSaga);
  yield* fork(videoSavesSaga);
  // One of them at a time: only the video asked for last may open.
  yield* takeLatest(
    [actions.startNewVideo, actions.loadVideo, actions.cloneExistingVideo, cleanVideoEditor],
    reported('openVideoSaga', openVideoSaga),
  );
  // Runs may overlap here: a second item does not cancel the completion of the first, as
  // takeLatest would.
  yield* takeEvery(
    actions.completeLeftItem,
    reported('completeLeftItemSaga', completeLeftItemSaga),
  );
  // Two splits in quick succession both run to their end, too.
  yield* takeEvery(
    actions.splitTimelineItem,
    reported('splitTimelineItemSaga', splitTimelineItemSaga),
  );
  // The slice has already moved the steps when undo or redo arrives here; what is left is to
  // refresh the canvas. Sharing one watcher, the newest of the three replaces a refresh still
  // running.
  yield* takeLatest(
    [actions.refreshCanvas, undo, redo],
    reported('refreshCanvasSaga', refreshCanvasSaga),
  );
  for (const [name, workflow] of Object.entries(workflows)) {
    // Object.entries loses which action belongs to which saga, so the cast drops the parameter
    // from the type; takeLatest still passes the action at run time.
    const guarded = reported(`${name}Saga`, workflow as () => SagaGenerator<unknown>);
    // Each name has its own watcher: a new trimTimelineItemStart cancels the one before it, but
    // leaves a running trimTimelineItemEnd alone. The key is part of the action type, so renaming
    // one without the other leaves the saga unstarted.
    yield* takeLatest(`VIDEO_EDITOR/${name}`, guarded);
  }
}

/**
 * cleanVideoEditor matches none of the branches: its arrival only makes takeLatest cancel an
 * opening still under way, which could otherwise go on after the editor was emptied.
 */
function* openVideoSaga(action: Action): SagaGenerator<void> {
  if (actions.startNewVideo.match(action)) yield* call(createVideoSaga);
  if (actions.loadVideo.match(action)) yield* call(loadVideoSaga, action);
  if (actions.cloneExistingVideo.match(action)) yield* call(cloneExistingVideoSaga, action);
}
