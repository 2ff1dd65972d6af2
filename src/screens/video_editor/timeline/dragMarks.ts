import { sharedValue } from '@/platform/lifecycle/sharedValue';

/** What a gesture on the timeline shows beside the clips themselves. */
interface DragMarks {
  /** Where an edge holds, in seconds. */
  snapAt: number | null;
  /** Where a new layer would come, as a border counted from the top. */
  border: number | null;
  /** Beside the pointer, in pixels of the window. */
  note: { x: number; y: number; text: string } | null;
}

const none: DragMarks = { snapAt: null, border: null, note: null };
const marks = sharedValue(none);

export const useDragMarks = marks.use;

export function showMarks(next: Partial<DragMarks> = {}) {
  marks.set({ ...none, ...next });
}
