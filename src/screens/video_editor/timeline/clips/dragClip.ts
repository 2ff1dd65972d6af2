import type { TimelineItem } from '@/data/video_editor/timelineVideoRecords';
import {
  addToTimeline,
  refreshCanvas,
  removeEmptyTimelineLayers,
  timelineGhostItemHoverTimelineLayer,
  updateVideoDuration,
} from '@/data/video_editor/videoEditorActions';
import {
  acceptTypesByTimelineLayerIdSelector,
  videoConfigSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import {
  setGhostTimelineItemMeta,
  setGhostTimelineLayerPrevState,
  updateVideoConfig,
} from '@/data/video_editor/videoEditorSlice';
import { finishEdit, type EditorStore } from '@/screens/video_editor/edits/editorStore';
import { formatSeconds } from '@/screens/video_editor/frame/formatSeconds';
import { atIntervals } from '@/screens/video_editor/kit/atIntervals';
import { showMarks } from '@/screens/video_editor/timeline/dragMarks';
import { findDropPlace, type DropPlace } from '@/screens/video_editor/timeline/findDropPlace';
import { getSnapper } from '@/screens/video_editor/timeline/snapping';
import { restorePlaces } from '@/screens/video_editor/timeline/restorePlaces';
import { scrollNearEdges } from '@/screens/video_editor/timeline/scrollNearEdges';
import { locate, type TimelineParts, toRows } from '@/screens/video_editor/timeline/timelineLayout';

interface Drag {
  item: TimelineItem;
  timelineLayerId: string;
  clip: HTMLElement;
  parts: TimelineParts;
  scale: number;
}

/** In ms; the picture under the pointer moves in every frame all the same. */
const BETWEEN_QUESTIONS = 50;

/**
 * A picture of the clip follows the pointer, while the clip itself shows where it would lie. The store is
 * asked only when that changes, and not in every frame.
 */
export function dragClip(store: EditorStore, { item, timelineLayerId, clip, parts, scale }: Drag) {
  const { dispatch, getState } = store;
  const { id: timelineItemId } = item;
  const before = videoConfigSeletor(getState())!;
  const snap = getSnapper(store, [timelineItemId], scale);
  const bounds = clip.getBoundingClientRect();
  let grip: { x: number; y: number } | undefined;
  let ghost: HTMLElement | undefined;
  let place: DropPlace | undefined;
  let asked: string | null | undefined;
  let start = item.start;
  const questions = atIntervals(BETWEEN_QUESTIONS);

  const hover = (event: { clientX: number; clientY: number }, dx: number, dy: number) => {
    grip ??= { x: event.clientX - dx - bounds.left, y: event.clientY - dy - bounds.top };
    ghost ??= addGhost(clip, parts.overlay);
    const pointer = locate(parts, scale, event);
    const left = pointer.seconds * scale - grip.x;
    ghost.style.transform = `translate(${left}px, ${pointer.y - grip.y}px)`;

    const wanted = Math.max(0, left / scale);
    const { by, at } = snap([wanted, wanted + item.end - item.start]);
    start = Math.max(0, wanted + by);
    const rows = toRows(videoConfigSeletor(getState())!.timelineLayers);
    const accepted = acceptTypesByTimelineLayerIdSelector(getState());
    place = findDropPlace(rows, accepted, item.type, pointer.y);
    const { over, border = null } = place;
    const note = { x: event.clientX, y: event.clientY, text: formatSeconds(start) };
    showMarks({ border, snapAt: at, note });
    const layerId = over.type === 'layer' ? over.layer.id : null;
    // Which half of a neighbour the pointer is over counts as well, also where the start holds.
    const question = layerId && `${layerId} ${start} ${Math.round(event.clientX / 4)}`;
    if (question === asked) return;
    asked = question;
    const hovered = timelineGhostItemHoverTimelineLayer({
      newGhostTimelineItemMeta: { timelineItemId, timelineLayerId: layerId, seconds: start },
      mouseSeconds: pointer.seconds,
      hoverLayerDisplayItem: over,
    });
    questions.next(() => void dispatch(hovered));
  };

  const scrolling = scrollNearEdges(parts.scroller);
  const finish = () => {
    scrolling.stop();
    ghost?.remove();
    dispatch(setGhostTimelineItemMeta(null));
    dispatch(setGhostTimelineLayerPrevState(null));
    dispatch(removeEmptyTimelineLayers());
    dispatch(updateVideoDuration());
    dispatch(refreshCanvas());
    showMarks();
  };
  return {
    onMove(dx: number, dy: number, event: PointerEvent) {
      if (!grip) {
        const meta = { timelineItemId, timelineLayerId, seconds: start };
        dispatch(setGhostTimelineItemMeta(meta));
      }
      hover(event, dx, dy);
      // The layers move on under a resting pointer.
      scrolling.follow(event, () => hover(event, 0, 0));
    },
    onEnd() {
      questions.flush();
      if (place?.over.type === 'placeholder') {
        const timelineItem = videoConfigSeletor(getState())!.itemsMap[timelineItemId];
        dispatch(addToTimeline({ timelineItem, start, ...place.neighbour }));
      }
      finish();
      const { timelineLayers, itemsMap } = videoConfigSeletor(getState())!;
      const isMoved =
        timelineLayers.some(
          ({ id, timeline }) => timeline.includes(timelineItemId) && id !== timelineLayerId,
        ) || itemsMap[timelineItemId].start !== item.start;
      if (isMoved) finishEdit(store);
    },
    onCancel() {
      questions.drop();
      dispatch(updateVideoConfig(restorePlaces(videoConfigSeletor(getState())!, before)));
      finish();
    },
  };
}

function addGhost(clip: HTMLElement, overlay: HTMLElement) {
  const ghost = clip.cloneNode(true) as HTMLElement;
  ghost.classList.add('tl-ghost');
  delete ghost.dataset.dragged;
  delete ghost.dataset.testid;
  ghost.setAttribute('aria-hidden', 'true');
  ghost.removeAttribute('tabindex');
  Object.assign(ghost.style, { left: '0', top: '0', marginTop: '0' });
  overlay.append(ghost);
  return ghost;
}
