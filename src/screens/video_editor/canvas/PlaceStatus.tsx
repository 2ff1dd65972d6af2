import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { getItemLook } from '@/data/video_editor/look/getItemLook';
import {
  timelineItemSeletor,
  videoResolutionSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import { UnseenStatus } from '@/ui/text/UnseenStatus';
import { useSelection } from '../edits/selection';

/** Tells screen readers where the selected item stands in the picture; the eye has its frame. */
export function PlaceStatus() {
  const { t } = useTranslation();
  const [id] = useSelection();
  const item = useSelector(timelineItemSeletor(id));
  const frame = useSelector(videoResolutionSeletor);
  const isSeen = item && frame && item.type !== 'audio';
  const { x, y } = isSeen ? getItemLook(item, frame) : { x: 0, y: 0 };
  return (
    <UnseenStatus>
      {isSeen &&
        t('videoEditor.stands', {
          across: Math.round((100 * x) / frame.width),
          down: Math.round((100 * y) / frame.height),
        })}
    </UnseenStatus>
  );
}
