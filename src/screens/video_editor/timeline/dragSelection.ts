import { shiftItems } from '@/data/video_editor/edits/shiftItems';
import type { TimelineItem } from '@/data/video_editor/timelineVideoRecords';
import { refreshCanvas, updateVideoDuration } from '@/data/video_editor/videoEditorActions';
import { videoConfigSeletor } from '@/data/video_editor/videoEditorSelectors';
import { updateTimelineItem } from '@/data/video_editor/videoEditorSlice';
import { finishEdit, type EditorStore } from '../edits/editorStore';
import { showMarks } from './dragMarks';
import { getSnapper } from './getSnapper';

interface Drag {
  /** The one under the pointer. */
  item: TimelineItem;
  ids: readonly string[];
  scale: number;
}

/** Several marked items move in time together, each on its layer. */
export function dragSelection(store: EditorStore, { item, ids, scale }: Drag) {
  const config = videoConfigSeletor(store.getState())!;
  const snap = getSnapper(store, ids, scale);
  let moved = 0;
  const put = (seconds: number) => {
    const itemsMap = shiftItems(config, ids, seconds);
    for (const id of ids) {
      const { start, end } = itemsMap[id];
      store.dispatch(updateTimelineItem({ id, start, end }));
    }
    moved = itemsMap[item.id].start - item.start;
  };
  const finish = () => {
    store.dispatch(updateVideoDuration());
    store.dispatch(refreshCanvas());
    showMarks();
  };
  return {
    onMove(dx: number) {
      const wanted = dx / scale;
      const { by, at } = snap([item.start + wanted, item.end + wanted]);
      put(wanted + by);
      showMarks({ snapAt: Math.abs(moved - wanted - by) < 1e-6 ? at : null });
    },
    onEnd() {
      finish();
      if (moved !== 0) finishEdit(store);
    },
    onCancel() {
      put(0);
      finish();
    },
  };
}
