import { memo } from 'react';
import { useSelector } from 'react-redux';
import { selectedTimelineLayerIdSelector } from '@/data/video_editor/videoEditorSelectors';
import { setSelectedTimelineLayerId } from '@/data/video_editor/videoEditorSlice';
import { useEditorStore } from '../edits/editorStore';
import { select } from '../edits/selection';
import { LEAD, ROW_HEIGHT } from './timelineLayout';
import { useRowIds } from './useRowIds';

/** Behind the clips. A press beside them lets go of what is selected. */
export const LayerRows = memo(() => {
  const store = useEditorStore();
  const rowIds = useRowIds();
  const chosen = useSelector(selectedTimelineLayerIdSelector);
  const press = () => {
    select(store);
    store.dispatch(setSelectedTimelineLayerId(null));
  };
  return (
    <div onPointerDown={press} style={{ position: 'absolute', inset: 0, left: -LEAD }}>
      {rowIds.map((id, row) => (
        <div
          key={id}
          className="tl-row"
          data-chosen={id === chosen || undefined}
          style={{ top: row * ROW_HEIGHT }}
        />
      ))}
    </div>
  );
});
