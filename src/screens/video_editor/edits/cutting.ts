import {
  refreshCanvas,
  splitTimelineItem,
  trimTimelineItemEnd,
  trimTimelineItemStart,
  updateVideoDuration,
} from '@/data/video_editor/videoEditorActions';
import { videoConfigSeletor } from '@/data/video_editor/videoEditorSelectors';
import { setTrimTimelineItemMeta } from '@/data/video_editor/videoEditorSlice';
import { finishEdit, type EditorStore } from './editorStore';
import { getPlayhead, pause } from './playback';
import { getSelection } from './selection';

/**
 * Items that the playhead goes through: of the selected ones, or of the highest layer that has one
 * there when nothing is selected.
 */
function findUnderPlayhead(store: EditorStore, seconds: number) {
  const config = videoConfigSeletor(store.getState());
  const selection = getSelection(store);
  const found = (config?.timelineLayers ?? []).flatMap(({ id, timeline }) =>
    timeline
      .filter(itemId => {
        const item = Object.hasOwn(config!.itemsMap, itemId) && config!.itemsMap[itemId];
        const isChosen = selection.length === 0 || selection.includes(itemId);
        return isChosen && item && item.start < seconds && seconds < item.end;
      })
      .map(timelineItemId => ({ timelineLayerId: id, timelineItemId })),
  );
  return selection.length > 0 ? found : found.slice(-1);
}

function cut(store: EditorStore, change: (place: CutPlace) => void) {
  pause(store);
  const seconds = getPlayhead(store);
  const places = findUnderPlayhead(store, seconds);
  if (places.length === 0) return;
  for (const place of places) change({ ...place, seconds });
  store.dispatch(updateVideoDuration());
  store.dispatch(refreshCanvas());
  finishEdit(store);
}

interface CutPlace {
  timelineLayerId: string;
  timelineItemId: string;
  seconds: number;
}

export const splitAtPlayhead = (store: EditorStore) =>
  cut(store, place => void store.dispatch(splitTimelineItem(place)));

/** Takes away what lies on one side of the playhead. */
export const cutSide = (store: EditorStore, side: 'before' | 'after') =>
  cut(store, ({ seconds, ...place }) => {
    store.dispatch(setTrimTimelineItemMeta(place));
    store.dispatch(
      side === 'before'
        ? trimTimelineItemStart({ start: seconds })
        : trimTimelineItemEnd({ end: seconds }),
    );
    store.dispatch(setTrimTimelineItemMeta(null));
  });
