import { createUuid } from '@/platform/random/createUuid';
import { type FileChanges, takeFile, withFile } from './edits/takeFile';
import type { UndoEntry } from './editorRecords';
import { MAX_UNDO_REDO_STACK_SIZE } from './model/editorConstants';
import { findItem, getAcceptTypes } from './placement/layers';
import type { TimelineVideo } from './timelineVideoRecords';
import type { VideoEditorState } from './videoEditorState';

// Undo and redo put whole videos back. `nextUndo` is the one that shows.

export function addSnapshot(state: VideoEditorState, id = createUuid()): VideoEditorState {
  const { nextUndo, undoStack, video } = state;
  if (!video.data) return state;
  return {
    ...state,
    undoStack: nextUndo ? [...undoStack, nextUndo].slice(-MAX_UNDO_REDO_STACK_SIZE) : undoStack,
    nextUndo: { id, video: video.data },
    redoStack: [],
  };
}

export const stepBack = (state: VideoEditorState) => step(state, 'undoStack', 'redoStack');
export const stepForward = (state: VideoEditorState) => step(state, 'redoStack', 'undoStack');

export function removeSnapshots(state: VideoEditorState, id: string): VideoEditorState {
  const isOther = (entry: UndoEntry) => entry.id !== id;
  return {
    ...state,
    undoStack: state.undoStack.filter(isOther),
    redoStack: state.redoStack.filter(isOther),
    nextUndo: state.nextUndo?.id === id ? null : state.nextUndo,
  };
}

type Stack = 'undoStack' | 'redoStack';

function step(state: VideoEditorState, from: Stack, to: Stack): VideoEditorState {
  const entry = state[from].at(-1);
  if (!entry) return state;
  const video = restoreVideo(entry.video, state.video.data);
  return withAcceptTypes({
    ...state,
    [from]: state[from].slice(0, -1),
    [to]: state.nextUndo ? [...state[to], state.nextUndo] : state[to],
    nextUndo: { ...entry, video },
    video: { ...state.video, data: video },
  });
}

/** Items that came since then stay at hand, on no layer, for whatever still names them. */
function restoreVideo(snapshot: TimelineVideo, current: TimelineVideo | null): TimelineVideo {
  if (!current) return snapshot;
  const itemsMap = { ...current.config.itemsMap, ...snapshot.config.itemsMap };
  return { ...snapshot, config: { ...snapshot.config, itemsMap } };
}

/** For what is no step of the creator's: it holds in the open video and before and after each step. */
export function changeAllSteps(
  state: VideoEditorState,
  change: (video: TimelineVideo) => TimelineVideo,
): VideoEditorState {
  const changed = new Map<TimelineVideo, TimelineVideo>();
  const changeVideo = (video: TimelineVideo) => {
    const known = changed.get(video) ?? change(video);
    changed.set(video, known);
    return known;
  };
  const changeEntry = (entry: UndoEntry) => ({ ...entry, video: changeVideo(entry.video) });
  const { video, undoStack, redoStack, nextUndo } = state;
  const data = video.data && changeVideo(video.data);
  return withAcceptTypes({
    ...state,
    video: { ...video, data },
    undoStack: undoStack.map(changeEntry),
    redoStack: redoStack.map(changeEntry),
    nextUndo: nextUndo && changeEntry(nextUndo),
  });
}

/** An upload that ends is no step: whatever was undone meanwhile keeps what came with its file. */
export function takeFileInAllSteps(state: VideoEditorState, file: FileChanges): VideoEditorState {
  const before = findItem(state.video.data?.config.itemsMap ?? {}, file.id);
  if (!before) return state;
  const { copiedTimelineItem: copied } = state;
  const isWaiting = copied && [copied.id, copied.uploadOfItemId].includes(file.id);
  return {
    ...changeAllSteps(state, video => ({
      ...video,
      config: takeFile(video.config, before, file),
    })),
    copiedTimelineItem: isWaiting ? withFile(copied, before, file) : copied,
  };
}

/** Layers that have come back know again what they take. */
function withAcceptTypes(state: VideoEditorState): VideoEditorState {
  const { video, acceptTypesByTimelineLayerId: known } = state;
  if (!video.data) return state;
  return { ...state, acceptTypesByTimelineLayerId: getAcceptTypes(video.data.config, known) };
}
