import {
  isSplitModeSeletor,
  timelineItemSeletor,
  videoConfigSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import { setSelectedTimelineLayerId, setTimelineScale } from '@/data/video_editor/videoEditorSlice';
import { splitTimelineItem } from '@/data/video_editor/videoEditorActions';
import { getTimelineLayerForTimelineItem } from '@/data/video_editor/placement/layers';
import { finishEdit, type EditorStore } from '@/screens/video_editor/edits/editorStore';
import { pause } from '@/screens/video_editor/edits/playback';
import { getSelection, select, toggleSelected } from '@/screens/video_editor/edits/selection';
import { showItem } from '@/screens/video_editor/edits/showItem';
import { followPointer } from '@/screens/video_editor/kit/followPointer';
import { dragClip } from './dragClip';
import { dragSelection } from '@/screens/video_editor/timeline/dragSelection';
import { locate, type TimelineParts } from '@/screens/video_editor/timeline/timelineLayout';
import { getScale } from '@/screens/video_editor/timeline/timelineScale';
import { trimClip, type Edge } from './trimClip';

/** As wide as the handles, in pixels. */
const HANDLE = 8;

/** What a press on a clip becomes: a choice, a cut, a trim or a drag. */
export function pressClip(
  store: EditorStore,
  event: PointerEvent,
  clip: HTMLElement,
  parts: TimelineParts,
) {
  const id = clip.dataset.id!;
  const item = timelineItemSeletor(id)(store.getState());
  const config = videoConfigSeletor(store.getState());
  const layer = config && getTimelineLayerForTimelineItem(config, id);
  if (!item || !layer) return;
  const scale = getScale(store);

  if (isSplitModeSeletor(store.getState())) {
    pause(store);
    const { seconds } = locate(parts, scale, event);
    store.dispatch(splitTimelineItem({ timelineLayerId: layer.id, timelineItemId: id, seconds }));
    finishEdit(store);
    return;
  }
  if (event.shiftKey) {
    toggleSelected(store, id);
    return;
  }
  const selection = getSelection(store);
  const isOneOfMany = selection.length > 1 && selection.includes(id);
  // The layer that is chosen next has to hold the one that was marked last.
  select(store, ...(isOneOfMany ? selection.filter(each => each !== id) : []), id);
  store.dispatch(setSelectedTimelineLayerId(layer.id));

  const { left, right } = clip.getBoundingClientRect();
  const handle = Math.min(HANDLE, (right - left) / 4);
  const edge: Edge | null =
    event.clientX - left < handle ? 'start' : right - event.clientX < handle ? 'end' : null;
  const begin = () => {
    pause(store);
    // The film may get longer now: its end must not pull the clips together under the pointer.
    store.dispatch(setTimelineScale(scale));
  };
  const gesture = edge
    ? trimClip(store, { item, timelineLayerId: layer.id, edge, scale })
    : isOneOfMany
      ? dragSelection(store, { item, ids: selection, scale })
      : dragClip(store, { item, timelineLayerId: layer.id, clip, parts, scale });
  let hasBegun = false;
  followPointer(event, {
    ...gesture,
    onMove: (...moved) => {
      if (!hasBegun) begin();
      hasBegun = true;
      gesture.onMove(...moved);
    },
    onEnd: () => {
      gesture.onEnd();
      if (!edge) showItem(store, id);
    },
    onClick: () => {
      if (isOneOfMany) select(store, id);
      showItem(store, id, locate(parts, scale, event).seconds);
    },
  });
}
