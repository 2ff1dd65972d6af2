import { useRef } from 'react';
import type { TimelineItem } from '@/data/video_editor/timelineVideoRecords';
import { updateTimelineItem } from '@/data/video_editor/videoEditorSlice';
import { finishEdit, useEditorStore } from '../edits/editorStore';
import { finishRepeatedEdit } from '../edits/finishRepeatedEdit';

export type ItemChange = ReturnType<typeof useItemChange>;

/** How settings change their item: as often as they like, with one step of undo at the end. */
export function useItemChange(id: string) {
  const store = useEditorStore();
  /** What was changed last, for as long as it is no step of undo. */
  const changed = useRef<string>(undefined);
  const change = (look: Partial<TimelineItem>) => {
    changed.current = `${id} ${Object.keys(look).join()}`;
    store.dispatch(updateTimelineItem({ id, ...look }));
  };
  return {
    change,
    // Fields also say that they are left when nothing was done to them; sliders after each press of a key.
    commit() {
      if (changed.current) finishRepeatedEdit(store, changed.current);
      changed.current = undefined;
    },
    /** For choices, which are made with one press. */
    set(look: Partial<TimelineItem>) {
      change(look);
      changed.current = undefined;
      finishEdit(store);
    },
  };
}
