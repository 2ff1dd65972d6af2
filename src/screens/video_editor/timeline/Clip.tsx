import { memo, type CSSProperties } from 'react';
import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { cloudAssetSelector } from '@/data/video_editor/assets/cloudAssetsSlice';
import type { TimelineItem } from '@/data/video_editor/timelineVideoRecords';
import type { VideoEditorState } from '@/data/video_editor/videoEditorState';
import {
  processingTimelineItemSelector,
  timelineItemSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import { ClipStep } from './ClipStep';
import { getClipLabel, getClipName } from './clipTexts';
import { useClipPicture } from './pictures/useClipPicture';
import { ROW_HEIGHT } from './timelineLayout';

interface Props {
  id: string;
  row: number;
  /** Pixels per second that its pictures are drawn for. */
  detail: number;
  isSelected: boolean;
  /** The one clip that the Tab key comes to. */
  isTabStop: boolean;
}

const isDraggedSelector = (id: string) => (state: { videoEditor: VideoEditorState }) =>
  state.videoEditor.ghostTimelineItemMeta?.timelineItemId === id;

export const Clip = memo(({ id, ...props }: Props) => {
  const item = useSelector(timelineItemSeletor(id));
  return item && <ClipOf item={item} {...props} />;
});

type OfItem = Omit<Props, 'id'> & { item: TimelineItem };

function ClipOf({ item, row, detail, isSelected, isTabStop }: OfItem) {
  const { t } = useTranslation();
  const { id, type, start, end } = item;
  const isDragged = useSelector(isDraggedSelector(id));
  const step = useSelector(processingTimelineItemSelector(id));
  const picture = useClipPicture(item, detail);
  const asset = useSelector(cloudAssetSelector(item.cloudAssetId));
  const name = getClipName(item, asset, t);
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
      {picture && type !== 'audio' ? <span className="tl-name">{name}</span> : name}
      {step && !step.isDone && <ClipStep step={step} />}
    </div>
  );
}
