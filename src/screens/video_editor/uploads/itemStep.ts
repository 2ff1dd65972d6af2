import { retryFunctions } from '@/data/video_editor/model/videoEditorData';
import type { TimelineItem } from '@/data/video_editor/timelineVideoRecords';
import { clearStateForTimelineItem, saveVideo } from '@/data/video_editor/videoEditorActions';
import { timelineItemSeletor } from '@/data/video_editor/videoEditorSelectors';
import {
  deleteProcessingTimelineItemState,
  setProcessingTimelineItemState,
  updateTimelineItem,
} from '@/data/video_editor/videoEditorSlice';
import { createUuid } from '@/platform/random/createUuid';
import type { EditorStore } from '../edits/editorStore';

interface Failure {
  label: string;
  errorCode: string;
  error: unknown;
  /** Does the step once more. */
  retry: () => void;
}

/** Something that an item waits for. Its clip says how it goes; nothing happens once another film is open. */
export function itemStep({ dispatch, getState }: EditorStore, timelineItemId: string) {
  const isThere = () => timelineItemSeletor(timelineItemId)(getState()) !== null;
  const step = { timelineItemId, isDone: false };
  return {
    show(label: string) {
      if (isThere())
        dispatch(setProcessingTimelineItemState({ ...step, label, isProcessing: true }));
    },
    end(changes: Partial<TimelineItem>) {
      if (!isThere()) return;
      dispatch(updateTimelineItem({ ...changes, id: timelineItemId }));
      dispatch(deleteProcessingTimelineItemState({ timelineItemId }));
      dispatch(saveVideo({}));
    },
    /** Stays on the item, to be tried again. */
    fail({ retry, ...failure }: Failure) {
      if (!isThere()) return;
      const retryFunctionId = createUuid();
      retryFunctions[retryFunctionId] = () => {
        dispatch(clearStateForTimelineItem({ timelineItemId }));
        retry();
      };
      const state = { ...step, ...failure, isProcessing: false, retryFunctionId };
      dispatch(setProcessingTimelineItemState(state));
    },
  };
}
