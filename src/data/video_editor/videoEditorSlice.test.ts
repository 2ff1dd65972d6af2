/*
 * Tests the slice's reducer on its own, without a store, so no saga runs and each result comes
 * from the reducer alone. Before each test the state is set back and filled with a small video of
 * three layers; dispatch then passes actions through the reducer in turn and keeps the outcome in
 * the shared `state`. Several tests compare records by identity, because the editor tells from it
 * whether anything has changed.
 */
import { beforeEach, describe, expect, test } from '@jest/globals';
import { timelineOf } from '@/test/timelineVideo';
import { getNewVideoData } from './model/getNewVideoData';
import { videoEditorData } from './model/videoEditorData';
import type { TimelineItem } from './timelineVideoRecords';
import { initialState, type VideoEditorState } from './videoEditorState';
import * as slice from './videoEditorSlice';

let state: VideoEditorState;
/**
 * Each action sees the result of the one before it, so the order of the arguments matters.
 */
const dispatch = (...actions: Parameters<typeof slice.videoEditorReducer>[1][]) => {
  for (const action of actions) state = slice.videoEditorReducer(state, action);
};
/**
 * Reads `state` anew on each call; a map held in a variable would go stale with the next dispatch.
 */
const items = () => state.video.data!.config.itemsMap;
/**
 * Each string describes one layer, and an empty one a layer without items. The accept types are
 * worked out right after the video is set, as later tests rely on what the layers took.
 */
const put = (lines: string[]) => {
  const config = timelineOf(lines);
  const video = { ...getNewVideoData(), id: 'v1', config };
  dispatch(slice.setVideo(video), slice.updateAcceptTypesForTimelineLayersInConfig({ config }));
};
beforeEach(() => {
  state = initialState;
  // Item a lies at 0 to 4 and b at 4 to 8 on layer0, the text t on layer1, and layer2 is empty.
  put(['a 0-4, b 4-8', 't:text 0-8', '']);
});

test('a saved video stays saved when it is noted where it is used', () => {
  dispatch(slice.setSavedVideo(state.video.data));
  dispatch(slice.setUsedIn([{ type: 'VESK_INTRO', id: 7 }]));
  expect(state.video.data?.usedIn).toHaveLength(1);
  // Identity is the point: an equal copy in `saved` would make hasUnsavedChangesSelector report
  // changes.
  expect(state.video.saved).toBe(state.video.data);
});

describe('undo', () => {
  const setDuration = (duration: number) => slice.updateVideoConfig({ duration });
  const duration = () => state.video.data?.config.duration;

  test('goes back twenty steps and forward again', () => {
    // The step is taken after the edit, so it holds the video as the edit has left it.
    for (let step = 1; step <= 22; step += 1) dispatch(setDuration(step), slice.addUndo({}));
    // Of the 22 steps the last is the one shown, and twenty lie behind it, with durations 21 down
    // to 2. The step with duration 1 has dropped out.
    for (let step = 21; step >= 2; step -= 1) {
      dispatch(slice.undo());
      expect(duration()).toBe(step);
    }
    const before = state;
    dispatch(slice.undo());
    // With nothing left to undo, the very same state comes back, so subscribers are not told of a
    // change.
    expect(state).toBe(before);
    for (let step = 3; step <= 22; step += 1) dispatch(slice.redo());
    expect(duration()).toBe(22);
    // A new step after an undo starts another course of edits, so what was undone can no longer be
    // redone.
    dispatch(slice.undo(), slice.addUndo({}));
    expect(state.redoStack).toEqual([]);
  });

  test('keeps what an upload has brought in the meantime, for copies too', () => {
    const clip = { id: 'clip', type: 'video', start: 0, end: 4 } as const;
    // uploadOfItemId ties the copy to the clip whose file it waits for.
    const copy = { ...clip, id: 'copy', uploadOfItemId: 'clip' };
    dispatch(slice.addUndo({}));
    dispatch(slice.updateTimelineItemInItemsMap(clip), slice.updateTimelineItemInItemsMap(copy));
    dispatch(slice.addUndo({}));
    dispatch(slice.updateTimelineItem({ id: 'clip', start: 1 }), slice.addUndo({}));
    // The file arrives while an older step is shown, and it has to reach that one as well as the
    // step waiting to be redone.
    dispatch(slice.undo(), slice.updateTimelineItem({ id: 'clip', cloudAssetId: 'film' }));
    const uploaded = { clip: { cloudAssetId: 'film' }, copy: { cloudAssetId: 'film' } };
    expect(items()).toMatchObject(uploaded);
    // Once the file is there the copy waits for nothing, so the tie is gone.
    expect(items().copy.uploadOfItemId).toBeUndefined();
    dispatch(slice.redo());
    // Redo brings back the moved start of 1 without losing the file that came in between.
    expect(items()).toMatchObject({ ...uploaded, clip: { start: 1, cloudAssetId: 'film' } });
    dispatch(slice.undo(), slice.undo());
    // On no layer any more, but at hand.
    expect(items()).toMatchObject(uploaded);
  });

  test('keeps a picture that has learned to talk a film, as long as that is', () => {
    // The picture follows b on the first layer, from 8 to 10; its width is there to show that
    // fields the film does not name are kept.
    const picture = { id: 'face', type: 'image', start: 8, end: 10, width: 90 } as const;
    const { timelineLayers } = state.video.data!.config;
    const [first, ...others] = timelineLayers;
    const withFace = [{ ...first, timeline: [...first.timeline, 'face'] }, ...others];
    dispatch(slice.addUndo({}), slice.updateTimelineItemInItemsMap(picture));
    dispatch(slice.updateVideoConfig({ timelineLayers: withFace }), slice.addUndo({}));
    dispatch(slice.updateTimelineItem({ id: 't', text: 'Meanwhile' }), slice.addUndo({}));
    const film = { id: 'face', type: 'video', cloudAssetId: 'film' } as const;
    // The film comes first and its length afterwards. Both changes carry the cloudAssetId, so both
    // go into all steps.
    dispatch(slice.updateTimelineItem(film), slice.updateTimelineItem({ ...film, end: 13 }));
    const talking = { ...picture, ...film, end: 13 };
    expect(items().face).toEqual(talking);
    dispatch(slice.undo());
    // The undo takes back the text but neither the film nor its end at 13, though the step it
    // returns to was taken when the item was still a picture ending at 10.
    expect([items().face, items().t.text]).toEqual([talking, undefined]);
    expect(state.video.data?.config.duration).toBe(13);
  });

  test('keeps a recording whole that something was edited during', () => {
    dispatch(slice.addUndo({}), slice.updateTimelineItem({ id: 'b', end: 5 }), slice.addUndo({}));
    dispatch(slice.updateTimelineItem({ id: 't', text: 'Meanwhile' }), slice.addUndo({}));
    // The recording of b lasted 9 seconds and b starts at 4, so it ends at 13, in the step that
    // the undo brings back too.
    dispatch(slice.setRecordingEnd({ id: 'b', seconds: 9 }), slice.undo());
    expect([items().b.end, items().t.text]).toEqual([13, undefined]);
    expect(state.video.data?.config.duration).toBe(13);
  });

  test('forgets steps by their id', () => {
    dispatch(setDuration(1), slice.addUndo({ id: 'one' }), setDuration(2));
    dispatch(slice.addUndo({ id: 'two' }), slice.removeUndoRedoById({ id: 'two' }));
    // The forgotten step was the one shown, so none stands for the current video now, though its
    // duration is still 2.
    expect(state.nextUndo).toBeNull();
    dispatch(slice.undo());
    // Undo goes to the step "one". As no step stood for what was shown, there is nothing to put up
    // for redo.
    expect([duration(), state.redoStack]).toEqual([1, []]);
  });
});

test('changes of an item are merged, and fields without a value go', () => {
  const change = { id: 'a', end: 12, trimStart: undefined } as Partial<TimelineItem> & {
    id: string;
  };
  dispatch(slice.updateTimelineItem({ id: 'a', trimStart: 2 }), slice.updateTimelineItem(change));
  expect(items().a).toEqual({ id: 'a', type: 'video', start: 0, end: 12 });
  // The duration grows from 8 to 12 with the end of the item.
  expect(state.video.data?.config.duration).toBe(12);
  const before = state;
  // An item that is no longer there is not created again by a late change.
  dispatch(slice.updateTimelineItem({ id: 'gone', end: 99 }));
  expect(state).toBe(before);
});

test('a layer takes what lies on it, else what it took before', () => {
  dispatch(
    slice.setAcceptTypesByTimelineLayerId({ timelineLayerId: 'layer2', acceptTypes: ['text'] }),
  );
  // On the second layout layer0 holds a group, layer1 and layer2 are empty but known as text
  // layers, and layer3 is new and gets the default.
  const config = timelineOf(['g:group 0-1', '', '', '']);
  dispatch(slice.updateAcceptTypesForTimelineLayersInConfig({ config }));
  expect(state.acceptTypesByTimelineLayerId).toEqual({
    layer0: ['group'],
    layer1: ['text'],
    layer2: ['text'],
    layer3: ['video', 'image'],
  });
});

// Item a lies on layer0, so choosing layer1 deselects it. An id that no layer has leaves the
// selection as it is.
test.each([
  ['layer0', 'a'],
  ['layer1', null],
  ['gone', 'a'],
])('with the layer %s chosen, the item %s is', (layer, selected) => {
  dispatch(slice.setSelectedTimelineItemId('a'), slice.setSelectedTimelineLayerId(layer));
  expect(state.selectedTimelineItemId).toBe(selected);
});

test('pausing moves the playhead to where the video was', () => {
  // No start time is noted yet, so this pause adds nothing.
  dispatch(slice.setCurrentSeconds(4), slice.setIsPlaying(false));
  expect(state.currentSeconds).toBe(4);
  videoEditorData.startPlayingTs = Date.now() - 2500;
  dispatch(slice.setIsPlaying(false));
  // 4 + 2.5 seconds; the tolerance allows for the time the test itself takes.
  expect(state.currentSeconds).toBeCloseTo(6.5, 1);
  expect(videoEditorData.startPlayingTs).toBeNull();
});

test('an item has one long step at a time', () => {
  const step = { label: 'Uploading', isProcessing: true, isDone: false };
  const of = (timelineItemId: string, more = {}) =>
    slice.setProcessingTimelineItemState({ ...step, ...more, timelineItemId });
  // The second entry for a takes the place of the first rather than going behind b, and its empty
  // errorCode is stored as null.
  dispatch(of('a'), of('b'), of('a', { isProcessing: false, errorCode: '', error: 'off' }));
  expect(state.processingTimelineItems).toMatchObject([
    { timelineItemId: 'a', isProcessing: false, errorCode: null, error: 'off' },
    { timelineItemId: 'b', isProcessing: true, error: null },
  ]);
  dispatch(slice.deleteProcessingTimelineItemState({ timelineItemId: 'a' }));
  expect(state.processingTimelineItems).toHaveLength(1);
});
