import { useRef } from 'react';
import { getItemLook, type ItemLook } from '@/data/video_editor/look/getItemLook';
import type { Size, TimelineItem } from '@/data/video_editor/timelineVideoRecords';
import { updateTimelineItem } from '@/data/video_editor/videoEditorSlice';
import { finishEdit, useEditorStore } from '../edits/editorStore';
import { finishRepeatedEdit } from '../edits/finishRepeatedEdit';

export type ItemChange = ReturnType<typeof useItemChange>;

/** How settings show and change their item: as often as they like, with one step of undo at the end. */
export function useItemChange(item: TimelineItem, frame: Size) {
  const store = useEditorStore();
  const { id } = item;
  const look = getItemLook(item, frame);
  /** What was changed last, for as long as it is no step of undo. */
  const changed = useRef<string>(undefined);
  const change = (changes: Partial<TimelineItem>) => {
    changed.current = `${id} ${Object.keys(changes).join()}`;
    store.dispatch(updateTimelineItem({ id, ...changes }));
  };
  // Fields also say that they are left when nothing was done to them; sliders after each press of a key.
  const commit = () => {
    if (changed.current) finishRepeatedEdit(store, changed.current);
    changed.current = undefined;
  };
  return {
    look,
    change,
    commit,
    /** For a field that shows one value of the item as it is. */
    field: <Name extends keyof ItemLook>(name: Name) => ({
      value: look[name],
      onChange(value: ItemLook[Name]) {
        change({ [name]: value });
      },
      onCommit: commit,
    }),
    /** For choices, which are made with one press. */
    set(changes: Partial<TimelineItem>) {
      change(changes);
      changed.current = undefined;
      finishEdit(store);
    },
  };
}
