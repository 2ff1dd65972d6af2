import { ROW_HEIGHT } from './timelineLayout';
import { useDragMarks } from './dragMarks';

/** Where an edge holds, and where a new layer would come. */
export function DragMarkLines() {
  const { snapAt, border } = useDragMarks();
  return (
    <>
      {snapAt !== null && (
        <div className="tl-snap" style={{ left: `calc(var(--zoom) * ${snapAt}px)` }} />
      )}
      {border !== null && <div className="tl-border" style={{ top: border * ROW_HEIGHT }} />}
    </>
  );
}
