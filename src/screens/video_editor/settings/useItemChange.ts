import { useRef } from 'react';
import type { TimelineItem } from '@/data/video_editor/timelineVideoRecords';
import { updateTimelineItem } from '@/data/video_editor/videoEditorSlice';
import { finishEdit, useEditorStore } from '../edits/editorStore';

export type ItemChange = ReturnType<typeof useItemChange>;

/** How settings change their item: as often as they like, with one step of undo at the end. */
export function useItemChange(id: string) {
  const store = useEditorStore();
  const isChanged = useRef(false);
  const change = (look: Partial<TimelineItem>) => {
    isChanged.current = true;
    store.dispatch(updateTimelineItem({ id, ...look }));
  };
  // Fields also say that they are left when nothing was done to them.
  const commit = () => {
    if (isChanged.current) finishEdit(store);
    isChanged.current = false;
  };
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
