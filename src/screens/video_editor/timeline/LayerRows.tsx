import { useSelector } from 'react-redux';
import {
  selectedTimelineLayerIdSelector,
  videoTimelineLayersSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import { setSelectedTimelineLayerId } from '@/data/video_editor/videoEditorSlice';
import { useEditorStore } from '../edits/editorStore';
import { select } from '../edits/selection';
import { LEAD, ROW_HEIGHT, toRows } from './timelineLayout';

/** Behind the clips. A press beside them lets go of what is selected. */
export function LayerRows() {
  const store = useEditorStore();
  const layers = useSelector(videoTimelineLayersSeletor) ?? [];
  const chosen = useSelector(selectedTimelineLayerIdSelector);
  const press = () => {
    select(store);
    store.dispatch(setSelectedTimelineLayerId(null));
  };
  return (
    <div onPointerDown={press} style={{ position: 'absolute', inset: 0, left: -LEAD }}>
      {toRows(layers).map(({ id }, row) => (
        <div
          key={id}
          className="tl-row"
          data-chosen={id === chosen || undefined}
          style={{ top: row * ROW_HEIGHT }}
        />
      ))}
    </div>
  );
}
