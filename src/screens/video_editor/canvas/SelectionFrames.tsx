import RotateCw from 'lucide-react-native/icons/rotate-cw';
import type { CSSProperties, PointerEvent } from 'react';
import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import type {
  TimelineItemType,
  TimelineVideoConfig,
} from '@/data/video_editor/timelineVideoRecords';
import {
  canvasItemsSeletor,
  draggingCanvasItemMetaSelector,
  isPlayingSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import { useEditorStore } from '../edits/editorStore';
import { useSelection } from '../edits/selection';
import { editorTones } from '../kit/editorTones';
import { editedTextId, hoveredItemId } from './canvasState';
import { dragGrip, dragTurn, type CanvasView } from './drag/dragItems';
import type { Grip } from './drag/geometry';
import { findOnScreen, type PlacedItem } from './selectedItems';
import { useFontCount } from './useTextFonts';

interface Props {
  config: TimelineVideoConfig;
  view: CanvasView;
}

const corners: Grip[] = [
  [-1, -1],
  [1, -1],
  [1, 1],
  [-1, 1],
];
const sides: Grip[] = [
  [-1, 0],
  [1, 0],
  [0, -1],
  [0, 1],
];
/** A text wraps at its sides; only shapes may be stretched by theirs. */
const sideGrips: Partial<Record<TimelineItemType, Grip[]>> = {
  text: sides.slice(0, 2),
  shape: sides,
};

/** Frames and handles of what is selected: above all items, so that none covers them. */
export function SelectionFrames({ config, view }: Props) {
  const selection = useSelection();
  const canvasItems = useSelector(canvasItemsSeletor);
  const isDragging = useSelector(draggingCanvasItemMetaSelector) !== null;
  useFontCount();
  const hoveredId = hoveredItemId.use();
  const isWriting = editedTextId.use() !== null;
  const isPlaying = useSelector(isPlayingSeletor);
  if (isPlaying) return null;
  const placed = findOnScreen(selection, canvasItems, config);
  const hasHandles = placed.length === 1 && selection.length === 1 && !isDragging && !isWriting;
  const isHovering = hoveredId !== null && !selection.includes(hoveredId) && !isDragging;
  const hovered = isHovering ? findOnScreen([hoveredId], canvasItems, config) : [];
  return (
    <>
      {hovered.map(each => (
        <div key={each.item.id} style={{ ...frameStyle(each, view.scale), opacity: 0.6 }} />
      ))}
      {placed.map(each => (
        <div key={each.item.id} style={frameStyle(each, view.scale)} data-testid="selection-frame">
          {hasHandles && <Handles placed={each} view={view} />}
        </div>
      ))}
    </>
  );
}

/** Handles of smaller boxes would lie on each other, in pixels of the screen. */
const ROOM_FOR_SIDES = 40;

function Handles({ placed, view }: { placed: PlacedItem; view: CanvasView }) {
  const { t } = useTranslation();
  const store = useEditorStore();
  const { width, height } = placed.shown;
  const grips = (sideGrips[placed.item.type] ?? []).filter(
    ([across]) => (across === 0 ? width : height) * view.scale > ROOM_FOR_SIDES || across !== 0,
  );
  const start = (event: PointerEvent, drag: () => void) => {
    if (event.button !== 0) return;
    event.stopPropagation();
    event.preventDefault();
    drag();
  };
  return (
    <>
      {[...grips, ...corners].map(grip => (
        <div
          key={grip.join()}
          data-testid={`grip${grip.join()}`}
          onPointerDown={event =>
            start(event, () => dragGrip(store, event.nativeEvent, placed, grip, view))
          }
          style={gripStyle(grip, placed.shown.rotation)}
        >
          <div style={grip.includes(0) ? barStyle(grip) : dotStyle} />
        </div>
      ))}
      <div
        data-testid="turn-handle"
        title={t('videoEditor.turn')}
        onPointerDown={event =>
          start(event, () => dragTurn(store, event.nativeEvent, placed, view))
        }
        style={turnStyle}
      >
        <RotateCw size={12} color={editorTones.accent} strokeWidth={2.4} />
      </div>
    </>
  );
}

const LINE = 1.5;

function frameStyle({ shown }: PlacedItem, scale: number): CSSProperties {
  const [width, height] = [shown.width * scale, shown.height * scale];
  const [left, top] = [shown.x * scale - width / 2, shown.y * scale - height / 2];
  return {
    position: 'absolute',
    left: 0,
    top: 0,
    width,
    height,
    transform: `translate(${left}px, ${top}px) rotate(${shown.rotation}deg)`,
    outline: `${LINE}px solid ${editorTones.accent}`,
    pointerEvents: 'none',
  };
}

/** A hand needs more room than the eye. */
const REACH = 20;
const cursors = ['ns-resize', 'nesw-resize', 'ew-resize', 'nwse-resize'];

function gripStyle([across, down]: Grip, rotation: number): CSSProperties {
  const angle = (Math.atan2(across, -down) * 180) / Math.PI + rotation;
  return {
    position: 'absolute',
    left: `calc(${50 + across * 50}% - ${REACH / 2}px)`,
    top: `calc(${50 + down * 50}% - ${REACH / 2}px)`,
    width: REACH,
    height: REACH,
    display: 'flex',
    alignItems: 'center',
    justifyContent: 'center',
    cursor: cursors[((Math.round(angle / 45) % 4) + 4) % 4],
    pointerEvents: 'auto',
    touchAction: 'none',
  };
}

const handle: CSSProperties = {
  boxSizing: 'border-box',
  border: `${LINE}px solid ${editorTones.accent}`,
  background: editorTones.panel,
};
const dotStyle: CSSProperties = { ...handle, width: 11, height: 11, borderRadius: 6 };
const barStyle = ([across]: Grip): CSSProperties => ({
  ...handle,
  width: across === 0 ? 18 : 7,
  height: across === 0 ? 7 : 18,
  borderRadius: 4,
});
const turnStyle: CSSProperties = {
  ...handle,
  position: 'absolute',
  left: 'calc(50% - 11px)',
  top: -34,
  width: 22,
  height: 22,
  borderRadius: 11,
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'center',
  cursor: 'grab',
  pointerEvents: 'auto',
  touchAction: 'none',
};
