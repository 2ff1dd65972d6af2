import {
  addToTimeline,
  type NewTimelineItem,
  type Placement,
} from '@/data/video_editor/videoEditorActions';
import type { TimelineItem } from '@/data/video_editor/timelineVideoRecords';
import { finishEdit, type EditorStore } from './editorStore';
import { pause } from './playback';
import { select } from './selection';
import { showItem } from './showItem';

/** Puts something new into the film, at the playhead unless told otherwise, and selects it. */
export function placeItem(
  store: EditorStore,
  timelineItem: NewTimelineItem,
  place: Omit<Placement, 'timelineItem' | 'onAddToTimeline'> = {},
) {
  pause(store);
  let placed: TimelineItem | undefined;
  store.dispatch(
    addToTimeline({
      ...place,
      timelineItem,
      onAddToTimeline: added => {
        placed = added.timelineItem;
      },
    }),
  );
  finishEdit(store);
  if (placed) {
    select(store, placed.id);
    showItem(store, placed.id);
  }
  return placed;
}
