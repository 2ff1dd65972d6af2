import type { TimelineItem } from '@/data/video_editor/timelineVideoRecords';
import {
  refreshCanvas,
  trimTimelineItemEnd,
  trimTimelineItemStart,
  updateVideoDuration,
} from '@/data/video_editor/videoEditorActions';
import { timelineItemSeletor } from '@/data/video_editor/videoEditorSelectors';
import { setTrimTimelineItemMeta, updateTimelineItem } from '@/data/video_editor/videoEditorSlice';
import { finishEdit, type EditorStore } from '@/screens/video_editor/edits/editorStore';
import { showMarks } from '@/screens/video_editor/timeline/dragMarks';
import { getSnapper } from '@/screens/video_editor/timeline/getSnapper';

export type Edge = 'start' | 'end';

interface Trim {
  item: TimelineItem;
  timelineLayerId: string;
  edge: Edge;
  scale: number;
}

export function trimClip(store: EditorStore, { item, timelineLayerId, edge, scale }: Trim) {
  const { dispatch } = store;
  const { id, start, end, trimStart } = item;
  const snap = getSnapper(store, [id], scale);
  const finish = () => {
    dispatch(setTrimTimelineItemMeta(null));
    dispatch(updateVideoDuration());
    dispatch(refreshCanvas());
    showMarks();
  };
  return {
    onMove(dx: number) {
      const wanted = item[edge] + dx / scale;
      const { by, at } = snap([wanted]);
      dispatch(setTrimTimelineItemMeta({ timelineLayerId, timelineItemId: id }));
      const seconds = wanted + by;
      const onTrim = (trimmed: Partial<Record<Edge, number>>) =>
        showMarks({ snapAt: trimmed[edge] === seconds ? at : null });
      dispatch(
        edge === 'start'
          ? trimTimelineItemStart({ start: seconds, onTrim })
          : trimTimelineItemEnd({ end: seconds, onTrim }),
      );
    },
    onEnd() {
      finish();
      const now = timelineItemSeletor(id)(store.getState());
      if (now?.start !== start || now.end !== end) finishEdit(store);
    },
    onCancel() {
      dispatch(updateTimelineItem({ id, start, end, trimStart }));
      finish();
    },
  };
}
