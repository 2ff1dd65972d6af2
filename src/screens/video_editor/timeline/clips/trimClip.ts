import type { TimelineItem } from '@/data/video_editor/timelineVideoRecords';
import {
  refreshCanvas,
  trimTimelineItemEnd,
  trimTimelineItemStart,
  updateVideoDuration,
} from '@/data/video_editor/videoEditorActions';
import {
  timelineItemSeletor,
  videoDurationSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import { setTrimTimelineItemMeta, updateTimelineItem } from '@/data/video_editor/videoEditorSlice';
import { finishEdit, type EditorStore } from '@/screens/video_editor/edits/editorStore';
import { FRAMES_PER_SECOND, getPlayhead, seek } from '@/screens/video_editor/edits/playback';
import { formatSeconds } from '@/screens/video_editor/frame/formatSeconds';
import { showMarks } from '@/screens/video_editor/timeline/dragMarks';
import { getSnapper } from '@/screens/video_editor/timeline/snapping';

export type Edge = 'start' | 'end';

interface Trim {
  item: TimelineItem;
  timelineLayerId: string;
  edge: Edge;
  scale: number;
}

/** The canvas shows the picture at the edge, and the playhead is brought along for it. */
export function trimClip(store: EditorStore, { item, timelineLayerId, edge, scale }: Trim) {
  const { dispatch, getState } = store;
  const { id, start, end, trimStart } = item;
  const snap = getSnapper(store, [id], scale);
  const playhead = getPlayhead(store);
  const showEdge = (now: Pick<TimelineItem, Edge>) =>
    seek(store, edge === 'start' ? now.start : now.end - 1 / FRAMES_PER_SECOND);
  const finish = () => {
    dispatch(setTrimTimelineItemMeta(null));
    dispatch(updateVideoDuration());
    dispatch(refreshCanvas());
    showMarks();
  };
  return {
    onMove(dx: number, _dy: number, { clientX: x, clientY: y }: PointerEvent) {
      const wanted = item[edge] + dx / scale;
      const { by, at } = snap([wanted]);
      dispatch(setTrimTimelineItemMeta({ timelineLayerId, timelineItemId: id }));
      const seconds = wanted + by;
      const onTrim = (trimmed: Partial<Record<Edge, number>>) => {
        const now = { start, end, ...trimmed };
        const text = formatSeconds(now.end - now.start);
        showMarks({ snapAt: now[edge] === seconds ? at : null, note: { x, y, text } });
        // Behind the end of the film there is nothing to show.
        if (now.end > (videoDurationSeletor(getState()) ?? 0)) dispatch(updateVideoDuration());
        showEdge(now);
      };
      dispatch(
        edge === 'start'
          ? trimTimelineItemStart({ start: seconds, onTrim })
          : trimTimelineItemEnd({ end: seconds, onTrim }),
      );
    },
    onEnd() {
      finish();
      const now = timelineItemSeletor(id)(getState());
      if (!now) return;
      if (now.start <= playhead && playhead < now.end) seek(store, playhead);
      else showEdge(now);
      if (now.start !== start || now.end !== end) finishEdit(store);
    },
    onCancel() {
      dispatch(updateTimelineItem({ id, start, end, trimStart }));
      finish();
      seek(store, playhead);
    },
  };
}
