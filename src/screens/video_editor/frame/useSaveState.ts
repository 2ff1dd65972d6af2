import { useSelector } from 'react-redux';
import {
  hasUnsavedChangesSelector,
  isVideoAutoSavingSeletor,
  isVideoSavingSeletor,
  videoSavingErrorSeletor,
} from '@/data/video_editor/videoEditorSelectors';

type SaveState = 'saved' | 'changed' | 'saving' | 'failed';

/** Whether the server has what the creator sees. */
export function useSaveState(): SaveState {
  const isManual = useSelector(isVideoSavingSeletor);
  const isAutomatic = useSelector(isVideoAutoSavingSeletor);
  const hasFailed = useSelector(videoSavingErrorSeletor) !== null;
  const hasChanges = useSelector(hasUnsavedChangesSelector);
  if (isManual || isAutomatic) return 'saving';
  if (hasFailed) return 'failed';
  return hasChanges ? 'changed' : 'saved';
}
