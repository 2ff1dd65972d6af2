import { expect, test } from '@jest/globals';
import { configureStore } from '@reduxjs/toolkit';
import {
  setVideo,
  updateTimelineItem,
  videoEditorReducer,
} from '@/data/video_editor/videoEditorSlice';
import { getNewVideoData } from '@/data/video_editor/model/getNewVideoData';
import { timelineOf } from '@/test/timelineVideo';
import { finishEdit } from './editorStore';

test('only what changes the film is a step of undo; music follows within the same step', () => {
  const store = configureStore({ reducer: { videoEditor: videoEditorReducer } });
  const freeEnd = { at: 4, latest: 60 };
  const config = timelineOf(['m:audio 0-4', 'a:image 0-4'], { m: { freeEnd } });
  store.dispatch(setVideo({ ...getNewVideoData(), config }));
  finishEdit(store);
  finishEdit(store);
  expect(store.getState().videoEditor.undoStack).toHaveLength(0);

  store.dispatch(updateTimelineItem({ id: 'a', end: 9 }));
  finishEdit(store);
  const { undoStack, video } = store.getState().videoEditor;
  expect(undoStack).toHaveLength(1);
  expect(video.data?.config.itemsMap.m.end).toBe(9);
});
