import { listChanged } from '@/data/video_editor/lifecycle/mergeVideos';
import type { TimelineVideoConfig } from '@/data/video_editor/timelineVideoRecords';
import { videoDurationSeletor } from '@/data/video_editor/videoEditorSelectors';
import type { EditorStore } from './editorStore';
import { getPlayhead, seek } from './playback';
import { getSelection, select } from './selection';
import { showItem } from './showItem';

/**
 * Goes to where a film has become another one. What has come back is selected, of several things the first:
 * who drags one of them next means that one.
 */
export function showChange(
  store: EditorStore,
  before: TimelineVideoConfig,
  after: TimelineVideoConfig,
) {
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
