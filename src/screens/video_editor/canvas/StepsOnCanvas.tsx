import { useSelector } from 'react-redux';
import type { TimelineVideoConfig } from '@/data/video_editor/timelineVideoRecords';
import {
  canvasItemsSeletor,
  processingTimelineItemsSelector,
} from '@/data/video_editor/videoEditorSelectors';
import { ItemStep } from '../uploads/ItemStep';
import { edgesOf } from './drag/geometry';
import { findOnScreen } from './selectedItems';

interface Props {
  config: TimelineVideoConfig;
  scale: number;
}

/** Uploads and the like, each at the upper corner of its item. */
export function StepsOnCanvas({ config, scale }: Props) {
  const steps = useSelector(processingTimelineItemsSelector);
  const canvasItems = useSelector(canvasItemsSeletor);
  if (steps.length === 0) return null;
  const ids = steps.map(({ timelineItemId }) => timelineItemId);
  return findOnScreen(ids, canvasItems, config).map(({ item, shown }) => {
    const { left, top } = edgesOf(shown);
    return (
      <div
        key={item.id}
        style={{
          position: 'absolute',
          left: Math.max(left * scale, 0) + 8,
          top: Math.max(top * scale, 0) + 8,
        }}
      >
        <ItemStep id={item.id} />
      </div>
    );
  });
}
