import { type CSSProperties, type MouseEvent, type PointerEvent, useRef } from 'react';
import { useSelector } from 'react-redux';
import {
  canvasItemsSeletor,
  draggingCanvasItemMetaSelector,
  videoConfigSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import { colors } from '@/ui/theme/theme';
import { useEditorStore } from '../edits/editorStore';
import { getSelection, select, toggleSelected } from '../edits/selection';
import { editorTones } from '../kit/editorTones';
import { hoveredItemId, shownGuides } from './canvasState';
import { CanvasItem } from './CanvasItem';
import { dragSelection } from './drag/dragItems';
import { EmptyCanvas } from './EmptyCanvas';
import { SelectionFrames } from './SelectionFrames';
import { StepsOnCanvas } from '../uploads/ItemStep';
import { useItemsNearby } from './useItemsNearby';
import { writeInText } from './writeInText';
import type { Size } from '@/data/video_editor/timelineVideoRecords';

interface Props {
  /** What the frame may fill, in pixels. */
  room: Size;
}

/** Around the frame, for its handles; the one that turns stands above. */
const MARGIN = 16;
const ABOVE = 36;

/** The film at the playhead, to be changed by hand. */
export function Canvas({ room }: Props) {
  const store = useEditorStore();
  const config = useSelector(videoConfigSeletor);
  const items = useItemsNearby(useSelector(canvasItemsSeletor));
  const isDragging = useSelector(draggingCanvasItemMetaSelector) !== null;
  const frame = useRef<HTMLDivElement>(null);
  if (!config) return null;

  const { width, height } = config.resolution;
  const scale = Math.max(
    Math.min((room.width - 2 * MARGIN) / width, (room.height - MARGIN - ABOVE) / height),
    0.05,
  );
  const size = { width: Math.round(width * scale), height: Math.round(height * scale) };
  const toPoint = (clientX: number, clientY: number) => {
    const { left, top } = frame.current!.getBoundingClientRect();
    return { x: (clientX - left) / scale, y: (clientY - top) / scale };
  };

  const press = (event: PointerEvent) => {
    if (event.button !== 0) return;
    const id = findItem(event)?.outerId;
    if (!id) {
      select(store);
      return;
    }
    // Keeps texts of the page from being marked.
    event.preventDefault();
    if (event.shiftKey) {
      toggleSelected(store, id);
      return;
    }
    const selection = getSelection(store);
    const own = findItem(event)!.id;
    const isChosen = selection.includes(id) || selection.includes(own);
    if (!isChosen) select(store, id);
    dragSelection(store, event.nativeEvent, scale, () => {
      if (isChosen && selection.length > 1) select(store, id);
    });
  };
  const pressTwice = (event: MouseEvent) => {
    const id = findItem(event)?.id;
    if (!id) return;
    select(store, id);
    writeInText(store, id);
  };

  return (
    <div
      data-testid="editor-canvas"
      onDoubleClick={pressTwice}
      onPointerDown={press}
      onPointerOver={event => hoveredItemId.set(findItem(event)?.outerId ?? null)}
      onPointerLeave={() => hoveredItemId.set(null)}
      style={{ position: 'absolute', inset: 0, overflow: 'hidden', direction: 'ltr' }}
    >
      <div
        ref={frame}
        data-testid="editor-frame"
        style={{
          position: 'absolute',
          left: Math.round((room.width - size.width) / 2),
          top: Math.round((room.height - size.height + ABOVE - MARGIN) / 2),
          ...size,
        }}
      >
        <div style={{ ...stage, width, height, transform: `scale(${scale})` }}>
          {items.map(({ meta, isShown }) => (
            <CanvasItem
              key={meta.timelineItemId}
              isShown={isShown}
              density={scale * devicePixelRatio}
              meta={meta}
              resolution={config.resolution}
            />
          ))}
        </div>
        <div style={{ ...surroundings, opacity: isDragging ? 0.8 : 1 }} />
        <GuideLines scale={scale} />
        {config.duration === 0 && <EmptyCanvas />}
        <SelectionFrames config={config} view={{ scale, toPoint }} />
        <StepsOnCanvas config={config} scale={scale} />
      </div>
    </div>
  );
}

function findItem({ target }: { target: EventTarget }) {
  const node = (target as Element).closest<HTMLElement>('[data-item-id]');
  return node && { id: node.dataset.itemId!, outerId: node.dataset.outerId! };
}

const stage: CSSProperties = {
  position: 'absolute',
  left: 0,
  top: 0,
  transformOrigin: '0 0',
  // Otherwise browsers draw the whole film at its full size, and shrink it, when one of its items changes.
  willChange: 'transform',
  background: colors.black,
  touchAction: 'none',
  userSelect: 'none',
};
/** Lies over what the frame cuts off. While something is moved it lets that through faintly. */
const surroundings: CSSProperties = {
  position: 'absolute',
  inset: 0,
  boxShadow: `0 0 0 9999px ${editorTones.ground}`,
  pointerEvents: 'none',
};

/** The lines that what is moved has just met. */
const GuideLines = ({ scale }: { scale: number }) =>
  shownGuides.use().map(({ axis, at }) => (
    <div
      key={axis}
      style={{
        position: 'absolute',
        pointerEvents: 'none',
        background: editorTones.guide,
        ...(axis === 'x'
          ? { left: Math.round(at * scale), width: 1, top: -9, bottom: -9 }
          : { top: Math.round(at * scale), height: 1, left: -9, right: -9 }),
      }}
    />
  ));
