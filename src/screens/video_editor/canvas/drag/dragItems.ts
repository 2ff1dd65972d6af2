import { canvasItemsSeletor, videoConfigSeletor } from '@/data/video_editor/videoEditorSelectors';
import {
  setDraggingCanvasItemMeta,
  updateTimelineItem,
} from '@/data/video_editor/videoEditorSlice';
import type { TimelineItem } from '@/data/video_editor/timelineVideoRecords';
import { finishEdit, type EditorStore } from '@/screens/video_editor/edits/editorStore';
import { pause } from '@/screens/video_editor/edits/playback';
import { getSelection } from '@/screens/video_editor/edits/selection';
import { followPointer } from '@/screens/video_editor/kit/followPointer';
import { shownGuides } from '@/screens/video_editor/canvas/canvasState';
import {
  edgesOf,
  joinEdges,
  turn,
  turnTowards,
  type Edges,
  type Grip,
  type Point,
} from './geometry';
import { fromFrame } from './groupSpace';
import { fitToBox } from '@/screens/video_editor/canvas/itemBox';
import { findOnScreen, type PlacedItem } from '@/screens/video_editor/canvas/selectedItems';
import { snapMove } from './snapMove';
import { snapResize } from './snapResize';

/** How near a line must come to hold, in pixels of the screen. */
const REACH = 6;

interface Press {
  clientX: number;
  clientY: number;
  pointerId: number;
}

/** Follows the pointer with one item or several; the whole drag is one step of undo. */
function drag(
  store: EditorStore,
  press: Press,
  placed: readonly PlacedItem[],
  change: (dx: number, dy: number, event: PointerEvent) => Array<Partial<TimelineItem>>,
  onClick?: () => void,
) {
  const { dispatch } = store;
  pause(store);
  const end = () => {
    shownGuides.set([]);
    dispatch(setDraggingCanvasItemMeta(null));
  };
  followPointer(press, {
    onMove(dx, dy, event) {
      if (!store.getState().videoEditor.draggingCanvasItemMeta)
        dispatch(setDraggingCanvasItemMeta({ timelineItemId: placed[0].item.id }));
      change(dx, dy, event).forEach((look, index) => {
        dispatch(updateTimelineItem({ id: placed[index].item.id, ...look }));
      });
    },
    onEnd() {
      end();
      finishEdit(store);
    },
    onCancel() {
      end();
      for (const { item } of placed) {
        // What the drag has added goes as well.
        const { x, y, width, height, rotation, fontSize, outlineWidth } = item;
        const look = { x, y, width, height, rotation, fontSize, outlineWidth };
        dispatch(updateTimelineItem({ id: item.id, ...look }));
      }
    },
    onClick,
  });
}

const onScreen = (store: EditorStore, ids: readonly string[]) => {
  const state = store.getState();
  return findOnScreen(ids, canvasItemsSeletor(state), videoConfigSeletor(state)!);
};

/** What holds an edge that comes near: the frame, and all on it that is not selected. */
function findTargets(store: EditorStore): Edges[] {
  const state = store.getState();
  const { width, height } = videoConfigSeletor(state)!.resolution;
  const selection = getSelection(store);
  const others = canvasItemsSeletor(state)
    .map(
      ({ parentGroupsPath, timelineItemId }) =>
        parentGroupsPath[0]?.timelineItemId ?? timelineItemId,
    )
    .filter(id => !selection.includes(id));
  return [
    { left: 0, top: 0, right: width, bottom: height },
    ...onScreen(store, [...new Set(others)]).map(({ shown }) => edgesOf(shown)),
  ];
}

/** Moves all that is selected. `scale` is pixels of the screen for one of the frame. */
export function dragSelection(
  store: EditorStore,
  press: Press,
  scale: number,
  onClick?: () => void,
) {
  const placed = onScreen(store, getSelection(store));
  if (placed.length === 0) return;
  const { resolution } = videoConfigSeletor(store.getState())!;
  const targets = findTargets(store);
  const start = joinEdges(placed.map(({ shown }) => edgesOf(shown)));

  drag(
    store,
    press,
    placed,
    (dx, dy, { ctrlKey, metaKey, shiftKey }) => {
      const way = { x: dx / scale, y: dy / scale };
      if (shiftKey) way[Math.abs(dx) < Math.abs(dy) ? 'x' : 'y'] = 0;
      const moved = {
        left: start.left + way.x,
        right: start.right + way.x,
        top: start.top + way.y,
        bottom: start.bottom + way.y,
      };
      const isFree = ctrlKey || metaKey;
      const { step, guides } = snapMove(moved, isFree ? [] : targets, REACH / scale);
      shownGuides.set(guides);
      return placed.map(({ item, box, space }) => {
        const arm = turn({ x: way.x + step.x, y: way.y + step.y }, -space.rotation);
        const x = box.x + arm.x / space.scale;
        const y = box.y + arm.y / space.scale;
        return fitToBox(item, box, { ...box, x, y }, resolution);
      });
    },
    onClick,
  );
}

/** How the canvas lies in the window. */
export interface CanvasView {
  /** Pixels of the screen for one of the frame. */
  scale: number;
  /** Turns a place in the window into one of the frame. */
  toPoint: (clientX: number, clientY: number) => Point;
}

/** Draws one item by a corner or a side. */
export function dragGrip(
  store: EditorStore,
  press: Press,
  placed: PlacedItem,
  grip: Grip,
  { scale, toPoint }: CanvasView,
) {
  const { item, box, space } = placed;
  const { resolution } = videoConfigSeletor(store.getState())!;
  const mayStretch = item.type !== 'text' && item.type !== 'group';
  // The lines are those of the frame; within a group there are others.
  const targets = placed.shown.width === box.width ? findTargets(store) : [];
  drag(store, press, [placed], (_dx, _dy, { clientX, clientY, shiftKey, ctrlKey, metaKey }) => {
    const pointer = fromFrame(toPoint(clientX, clientY), space);
    const isFree = shiftKey && mayStretch;
    const held = ctrlKey || metaKey ? [] : targets;
    const next = snapResize({ box, grip, pointer, isFree }, held, REACH / scale);
    shownGuides.set(next.guides);
    return [fitToBox(item, box, next.box, resolution)];
  });
}

export function dragTurn(
  store: EditorStore,
  press: Press,
  placed: PlacedItem,
  { toPoint }: CanvasView,
) {
  const { item, box, space } = placed;
  const { resolution } = videoConfigSeletor(store.getState())!;
  drag(store, press, [placed], (_dx, _dy, { clientX, clientY, shiftKey }) => {
    const pointer = fromFrame(toPoint(clientX, clientY), space);
    const rotation = turnTowards(box, pointer, shiftKey);
    return [fitToBox(item, box, { ...box, rotation }, resolution)];
  });
}
