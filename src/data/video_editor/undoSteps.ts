import { createUuid } from '@/platform/random/createUuid';
import type { UndoEntry } from './editorRecords';
import { MAX_UNDO_REDO_STACK_SIZE } from './model/editorConstants';
import type { TimelineItem, TimelineVideo } from './timelineVideoRecords';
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
  return {
    ...state,
    [from]: state[from].slice(0, -1),
    [to]: state.nextUndo ? [...state[to], state.nextUndo] : state[to],
    nextUndo: { ...entry, video },
    video: { ...state.video, data: video },
  };
}

/** Items that came since then stay at hand, on no layer, for whatever still names them. */
function restoreVideo(snapshot: TimelineVideo, current: TimelineVideo | null): TimelineVideo {
  if (!current) return snapshot;
  const now = current.config.itemsMap;
  const itemsMap = { ...now, ...snapshot.config.itemsMap };
  for (const id of Object.keys(itemsMap)) {
    if (itemsMap[id] !== now[id]) itemsMap[id] = withUpload(itemsMap[id], now[id]);
  }
  return { ...snapshot, config: { ...snapshot.config, itemsMap } };
}

/** An upload that has ended since then is no step of the creator: it stays done. */
export function withUpload(older: TimelineItem, current?: TimelineItem): TimelineItem {
  if (!current?.cloudAssetId || older.cloudAssetId) return older;
  const { uploadOfItemId: _, ...item } = older;
  return { ...item, cloudAssetId: current.cloudAssetId };
}
