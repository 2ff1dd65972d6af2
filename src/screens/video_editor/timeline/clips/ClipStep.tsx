import { useTranslation } from 'react-i18next';
import type { ProcessingTimelineItem } from '@/data/video_editor/editorRecords';
import { retryFunctions } from '@/data/video_editor/model/videoEditorData';

/** What takes long on a clip, or has failed. */
export function ClipStep({ step }: { step: ProcessingTimelineItem }) {
  const { t } = useTranslation();
  const { label, isProcessing, retryFunctionId } = step;
  return (
    <div className="tl-step" data-failed={!isProcessing || undefined}>
      {label}
      {!isProcessing && retryFunctionId && (
        <button type="button" onClick={() => retryFunctions[retryFunctionId]?.()}>
          {t('videoEditor.tryAgain')}
        </button>
      )}
    </div>
  );
}
