import type { TimelineItem } from '@/data/video_editor/timelineVideoRecords';
import { updateTimelineItem } from '@/data/video_editor/videoEditorSlice';
import { finishEdit, useEditorStore } from '../edits/editorStore';

export type ItemChange = ReturnType<typeof useItemChange>;

/** How settings change their item: as often as they like, with one step of undo at the end. */
export function useItemChange(id: string) {
  const store = useEditorStore();
  const change = (look: Partial<TimelineItem>) =>
    void store.dispatch(updateTimelineItem({ id, ...look }));
  const commit = () => finishEdit(store);
  return {
    change,
    commit,
    /** For choices, which are made with one press. */
    set(look: Partial<TimelineItem>) {
      change(look);
      commit();
    },
  };
}
