import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { cloudAssetSelector } from '@/data/video_editor/assets/cloudAssetsSlice';
import {
  selectedTimelineItemIdSelector,
  timelineItemSeletor,
  videoTimelineLayersSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import { UnseenStatus } from '@/ui/text/UnseenStatus';
import { editedTextId } from '../canvas/canvasState';
import { useSelection } from '../edits/selection';
import { getClipLabel, getClipName, getFileName } from './clips/clipTexts';
import { toRows } from './timelineLayout';

/** Tells screen readers what is selected and, after each move, where it stands now. */
export function SelectedClipStatus() {
  const { t } = useTranslation();
  const id = useSelector(selectedTimelineItemIdSelector);
  const item = useSelector(timelineItemSeletor(id));
  const asset = useSelector(cloudAssetSelector(item?.cloudAssetId));
  const layers = useSelector(videoTimelineLayersSeletor) ?? [];
  const { length: count } = useSelection();
  const row = toRows(layers).findIndex(({ timeline }) => timeline.includes(id ?? ''));
  // A text is read once it is written, not at each letter.
  const isWriting = editedTextId.use() === id;
  return (
    <UnseenStatus>
      {count > 1 && `${t('videoEditor.selected', { count })}. `}
      {item &&
        row >= 0 &&
        !isWriting &&
        getClipLabel(item, getClipName(item, getFileName(asset), t), row, t)}
    </UnseenStatus>
  );
}
