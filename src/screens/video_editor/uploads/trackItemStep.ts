import type { ProcessingTimelineItem } from '@/data/video_editor/editorRecords';
import { waitingItems } from '@/data/video_editor/lifecycle/waitingItems';
import { retryFunctions } from '@/data/video_editor/model/videoEditorData';
import { listItems } from '@/data/video_editor/placement/layers';
import type { TimelineItem } from '@/data/video_editor/timelineVideoRecords';
import {
  clearStateForTimelineItem,
  completeLeftItem,
  saveVideo,
} from '@/data/video_editor/videoEditorActions';
import { timelineItemSeletor, videoConfigSeletor } from '@/data/video_editor/videoEditorSelectors';
import {
  deleteProcessingTimelineItemState,
  setProcessingTimelineItemState,
  updateTimelineItem,
} from '@/data/video_editor/videoEditorSlice';
import { askBeforeLeaving } from '@/platform/page/askBeforeLeaving';
import { createUuid } from '@/platform/random/createUuid';
import type { EditorStore } from '../edits/editorStore';

interface Failure {
  label: string;
  errorCode: string;
  error: unknown;
  /** Does the step once more. */
  retry: () => void;
}

/**
 * Something that an item waits for. Its clip says how it goes; what ends after the film was left comes into
 * it all the same.
 */
export function trackItemStep({ dispatch, getState }: EditorStore, timelineItemId: string) {
  const isThere = () => timelineItemSeletor(timelineItemId)(getState()) !== null;
  const isMissed = () => {
    const config = videoConfigSeletor(getState());
    const items = config ? listItems(config) : [];
    return items.some(({ id }) => id === timelineItemId) || waitingItems.has(timelineItemId);
  };
  // Only this page has what the item waits for.
  const stopAsking = askBeforeLeaving(isMissed);
  const setStep = (state: Omit<ProcessingTimelineItem, 'timelineItemId' | 'isDone'>) => {
    const step = { timelineItemId, isDone: false, ...state };
    const waiting = waitingItems.get(timelineItemId);
    if (isThere()) dispatch(setProcessingTimelineItemState(step));
    else if (waiting) waitingItems.set(timelineItemId, { ...waiting, step });
  };
  return {
    show(label: string) {
      setStep({ label, isProcessing: true, errorCode: null, error: null });
    },
    end(changes: Partial<TimelineItem>) {
      stopAsking();
      if (!isThere()) {
        dispatch(completeLeftItem({ timelineItemId, changes }));
        return;
      }
      dispatch(updateTimelineItem({ ...changes, id: timelineItemId }));
      dispatch(deleteProcessingTimelineItemState({ timelineItemId }));
      dispatch(saveVideo({}));
    },
    /** Stays on the item, to be tried again. */
    fail({ retry, ...failure }: Failure) {
      const retryFunctionId = createUuid();
      retryFunctions[retryFunctionId] = () => {
        stopAsking();
        dispatch(clearStateForTimelineItem({ timelineItemId }));
        retry();
      };
      setStep({ ...failure, isProcessing: false, retryFunctionId });
    },
  };
}
