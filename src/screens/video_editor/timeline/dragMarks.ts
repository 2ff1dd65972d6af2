import { sharedValue } from '@/platform/lifecycle/sharedValue';

/** What a gesture on the timeline shows beside the clips themselves. */
export interface DragMarks {
  /** Where an edge holds, in seconds. */
  snapAt: number | null;
  /** Where a new layer would come, as a border counted from the top. */
  border: number | null;
}

const none: DragMarks = { snapAt: null, border: null };
const marks = sharedValue(none);

export const useDragMarks = marks.use;

export function showMarks(next: Partial<DragMarks> = {}) {
  const { snapAt = null, border = null } = next;
  const shown = marks.get();
  if (shown.snapAt !== snapAt || shown.border !== border) marks.set({ snapAt, border });
}
