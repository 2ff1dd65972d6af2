import { ROW_HEIGHT } from './timelineLayout';
import { useDragMarks } from './dragMarks';

/** Where an edge holds, where a new layer would come, and the time that the pointer gives a clip. */
export function DragMarkLines() {
  const { snapAt, border, note } = useDragMarks();
  return (
    <>
      {snapAt !== null && (
        <div className="tl-snap" style={{ left: `calc(var(--zoom) * ${snapAt}px)` }} />
      )}
      {border !== null && <div className="tl-border" style={{ top: border * ROW_HEIGHT }} />}
      {note && (
        <div className="tl-note" style={{ left: note.x, top: note.y }}>
          {note.text}
        </div>
      )}
    </>
  );
}
