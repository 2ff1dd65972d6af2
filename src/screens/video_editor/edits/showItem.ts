import { getTimelineLayerForTimelineItem } from '@/data/video_editor/placement/layers';
import {
  canvasItemsSeletor,
  isPlayingSeletor,
  videoConfigSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import type { EditorStore } from './editorStore';
import { seek } from './playback';

/**
 * Brings the playhead to an item that isn't under it, so that one sees what one works on. `at` is in seconds;
 * without it the item is shown from its start.
 */
export function showItem(store: EditorStore, id: string, at?: number) {
  const state = store.getState();
  const config = videoConfigSeletor(state);
  // What is in a group was chosen where it is seen.
  if (!config || isPlayingSeletor(state) || !getTimelineLayerForTimelineItem(config, id)) return;
  const isShown = canvasItemsSeletor(state).some(({ timelineItemId, parentGroupsPath }) =>
    [timelineItemId, parentGroupsPath[0]?.timelineItemId].includes(id),
  );
  if (!isShown) seek(store, at ?? config.itemsMap[id].start);
}
