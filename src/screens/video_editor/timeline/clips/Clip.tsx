import { memo, type CSSProperties } from 'react';
import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import type { ProcessingTimelineItem } from '@/data/video_editor/editorRecords';
import { isMedia } from '@/data/video_editor/model/isMedia';
import type { TimelineItem } from '@/data/video_editor/timelineVideoRecords';
import { timelineItemSeletor } from '@/data/video_editor/videoEditorSelectors';
import { getClipLabel, getClipName } from './clipTexts';
import { useClipMedia } from '@/screens/video_editor/timeline/pictures/useClipMedia';
import { ROW_HEIGHT } from '@/screens/video_editor/timeline/timelineLayout';
import { retryFunctions } from '@/data/video_editor/model/videoEditorData';

interface Props {
  id: string;
  row: number;
  /** Pixels per second that its pictures are drawn for. */
  detail: number;
  isSelected: boolean;
  isDragged: boolean;
  /** Its file isn't there yet. */
  isRecorded: boolean;
  /** The one clip that the Tab key comes to. */
  isTabStop: boolean;
  step?: ProcessingTimelineItem;
}
type OfItem = Omit<Props, 'id'> & { item: TimelineItem };

/** There may be hundreds: whatever they can do without, a selector above all, they do without. */
export const Clip = memo(({ id, ...props }: Props) => {
  const item = useSelector(timelineItemSeletor(id));
  if (!item) return null;
  return isMedia(item) ? <MediaClip item={item} {...props} /> : <ClipNode item={item} {...props} />;
});

function MediaClip(props: OfItem) {
  return <ClipNode {...props} {...useClipMedia(props.item, props.detail)} />;
}

/** In pixels: of a wider clip the beginning may be out of sight, and its name stays. */
const WIDE = 240;

interface NodeProps extends OfItem {
  fileName?: string;
  picture?: CSSProperties;
}

function ClipNode({
  item,
  row,
  detail,
  isSelected,
  isDragged,
  isRecorded,
  isTabStop,
  step,
  ...media
}: NodeProps) {
  const { t } = useTranslation();
  const { id, type, start, end } = item;
  const { picture } = media;
  const fileName = isRecorded
    ? t(`videoEditor.record.${type === 'audio' ? 'audio' : 'video'}Name`)
    : media.fileName;
  const name = getClipName(item, fileName, t);
  const isPictured = picture !== undefined && type !== 'audio';
  const isWide = (end - start) * detail > WIDE;
  const place = { '--start': start, '--length': end - start, top: row * ROW_HEIGHT };
  return (
    <div
      className="tl-clip"
      role="button"
      tabIndex={isTabStop ? 0 : -1}
      aria-label={getClipLabel(item, name, row, t)}
      aria-pressed={isSelected}
      data-id={id}
      data-kind={type}
      data-testid={`clip-${id}`}
      data-dragged={isDragged || undefined}
      data-hidden={item.enabled === false || undefined}
      style={{ ...place, ...picture } as CSSProperties}
    >
      {isPictured || isWide ? (
        <span className={isPictured ? 'tl-name tl-on-picture' : 'tl-name'}>{name}</span>
      ) : (
        name
      )}
      {step && !step.isDone && <ClipStep step={step} />}
    </div>
  );
}

/** What takes long on a clip, or has failed. */
function ClipStep({ step }: { step: ProcessingTimelineItem }) {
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
