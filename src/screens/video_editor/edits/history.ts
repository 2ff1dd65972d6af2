import { saveVideo } from '@/data/video_editor/videoEditorActions';
import { videoConfigSeletor, videoDurationSeletor } from '@/data/video_editor/videoEditorSelectors';
import { redo, undo } from '@/data/video_editor/videoEditorSlice';
import type { VideoEditorState } from '@/data/video_editor/videoEditorState';
import type { EditorStore } from './editorStore';
import { getPlayhead, pause, seek } from './playback';
import { listChanged } from '@/data/video_editor/lifecycle/mergeVideos';
import type { TimelineVideoConfig } from '@/data/video_editor/timelineVideoRecords';
import { getSelection, select } from './selection';
import { showItem } from './showItem';

type Stack = 'undoStack' | 'redoStack';

/** Not while something is recorded: it has no place in the steps yet, and would be lost. */
export const canStepSelector =
  (stack: Stack) =>
  ({ videoEditor }: { videoEditor: VideoEditorState }) =>
    videoEditor[stack].length > 0 && videoEditor.recordingTimelineItemId === null;

function step(store: EditorStore, stack: Stack, change: typeof undo | typeof redo) {
  if (!canStepSelector(stack)(store.getState())) return;
  pause(store);
  const before = videoConfigSeletor(store.getState())!;
  store.dispatch(change());
  showChange(store, before, videoConfigSeletor(store.getState())!);
  store.dispatch(saveVideo({}));
}

export const stepBack = (store: EditorStore) => step(store, 'undoStack', undo);
export const stepForward = (store: EditorStore) => step(store, 'redoStack', redo);

/**
 * Goes to where a film has become another one. What has come back is selected, of several things the first:
 * who drags one of them next means that one.
 */
function showChange(store: EditorStore, before: TimelineVideoConfig, after: TimelineVideoConfig) {
  const [old, now] = [before, after].map(({ timelineLayers }) =>
    timelineLayers.flatMap(({ timeline }) => timeline),
  );
  const changed = listChanged(before, after);
  const added = changed.filter(id => !old.includes(id));
  const removed = changed.filter(id => !now.includes(id));

  const kept = getSelection(store).filter(id => now.includes(id));
  select(store, ...(added.length > 0 ? added.slice(0, 1) : kept));
  if (added.length === 0 && removed.length > 0) {
    const { start, end } = before.itemsMap[removed[0]];
    const at = getPlayhead(store);
    if (at < start || at > end)
      seek(store, Math.min(start, videoDurationSeletor(store.getState())!));
    return;
  }
  const shown = added[0] ?? [...kept, ...now].find(id => changed.includes(id));
  if (shown) showItem(store, shown);
}
