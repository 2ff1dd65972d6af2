import isEqual from 'fast-deep-equal';
import { partsOf } from '@/data/video_editor/edits/partsOf';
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
  const [old, now] = [before, after].map(({ timelineLayers }) => {
    const places = timelineLayers.flatMap(({ id, timeline }) => timeline.map(each => [each, id]));
    return new Map(places as [string, string][]);
  });
  const added = [...now.keys()].filter(id => !old.has(id));
  const removed = [...old.keys()].filter(id => !now.has(id));
  const isChanged = (id: string) =>
    old.get(id) !== now.get(id) ||
    (before.itemsMap[id] !== after.itemsMap[id] &&
      !isEqual(before.itemsMap[id], after.itemsMap[id])) ||
    (after.itemsMap[id].type === 'group' &&
      !isEqual(partsOf(before.itemsMap, id), partsOf(after.itemsMap, id)));

  const kept = getSelection(store).filter(id => now.has(id));
  select(store, ...(added.length > 0 ? added.slice(0, 1) : kept));
  if (added.length === 0 && removed.length > 0) {
    const { start, end } = before.itemsMap[removed[0]];
    const at = getPlayhead(store);
    if (at < start || at > end)
      seek(store, Math.min(start, videoDurationSeletor(store.getState())!));
    return;
  }
  const shown = added[0] ?? kept.find(isChanged) ?? [...now.keys()].find(isChanged);
  if (shown) showItem(store, shown);
}
