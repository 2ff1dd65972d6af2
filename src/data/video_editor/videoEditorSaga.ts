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

/** Every workflow of the timeline editor; those of its media files are in assets. */
export function* videoEditorSaga(): SagaGenerator<void> {
  yield* fork(existingVideosSaga);
  yield* fork(videoSavesSaga);
  // One of them at a time: only the video asked for last may open.
  yield* takeLatest(
    [actions.startNewVideo, actions.loadVideo, actions.cloneExistingVideo, cleanVideoEditor],
    reported('openVideoSaga', openVideoSaga),
  );
  yield* takeLatest(
    actions.createExportedVideo,
    reported('createExportedVideoSaga', createExportedVideoSaga),
  );

  yield* takeEvery(
    actions.completeLeftItem,
    reported('completeLeftItemSaga', completeLeftItemSaga),
  );

  yield* takeLatest(actions.addToTimeline, reported('addToTimelineSaga', addToTimelineSaga));
  yield* takeLatest(
    actions.removeEmptyTimelineLayers,
    reported('removeEmptyTimelineLayersSaga', removeEmptyTimelineLayersSaga),
  );
  yield* takeLatest(
    actions.updateTimelineMeta,
    reported('updateTimelineMetaSaga', updateTimelineMetaSaga),
  );
  yield* takeLatest(actions.updateCanvas, reported('updateCanvasSaga', updateCanvasSaga));
  yield* takeLatest(
    [actions.refreshCanvas, undo, redo],
    reported('refreshCanvasSaga', refreshCanvasSaga),
  );
  yield* takeLatest(actions.playVideo, reported('playVideoSaga', playVideoSaga));

  yield* takeLatest(
    actions.timelineGhostItemHoverTimelineLayer,
    reported('timelineGhostItemHoverTimelineLayerSaga', timelineGhostItemHoverTimelineLayerSaga),
  );
  yield* takeLatest(
    actions.resetGhostTimelineLayerPrevState,
    reported('resetGhostTimelineLayerPrevStateSaga', resetGhostTimelineLayerPrevStateSaga),
  );

  yield* takeLatest(
    actions.trimTimelineItemStart,
    reported('trimTimelineItemStartSaga', trimTimelineItemStartSaga),
  );
  yield* takeLatest(
    actions.trimTimelineItemEnd,
    reported('trimTimelineItemEndSaga', trimTimelineItemEndSaga),
  );
  yield* takeEvery(
    actions.splitTimelineItem,
    reported('splitTimelineItemSaga', splitTimelineItemSaga),
  );
  yield* takeLatest(
    actions.removeTimelineItem,
    reported('removeTimelineItemSaga', removeTimelineItemSaga),
  );
  yield* takeLatest(
    actions.pasteTimelineItem,
    reported('pasteTimelineItemSaga', pasteTimelineItemSaga),
  );
  yield* takeLatest(
    actions.updateTimelineItemLayer,
    reported('updateTimelineItemLayerSaga', updateTimelineItemLayerSaga),
  );
  yield* takeLatest(
    actions.updateTimelineItemWithCloudAssetDuration,
    reported(
      'updateTimelineItemWithCloudAssetDurationSaga',
      updateTimelineItemWithCloudAssetDurationSaga,
    ),
  );
  yield* takeLatest(
    actions.setGeneratedSubtitlesEnabledState,
    reported('setGeneratedSubtitlesEnabledStateSaga', setGeneratedSubtitlesEnabledStateSaga),
  );
  yield* takeLatest(
    actions.updateVideoDuration,
    reported('updateVideoDurationSaga', updateVideoDurationSaga),
  );
  yield* takeLatest(
    actions.clearStateForTimelineItem,
    reported('clearStateForTimelineItemSaga', clearStateForTimelineItemSaga),
  );
}

function* openVideoSaga(action: Action): SagaGenerator<void> {
  if (actions.startNewVideo.match(action)) yield* call(createVideoSaga);
  if (actions.loadVideo.match(action)) yield* call(loadVideoSaga, action);
  if (actions.cloneExistingVideo.match(action)) yield* call(cloneExistingVideoSaga, action);
}
