import { moveItems } from '@/data/video_editor/edits/moveItems';
import type { TimelineItem } from '@/data/video_editor/timelineVideoRecords';
import { refreshCanvas, updateVideoDuration } from '@/data/video_editor/videoEditorActions';
import {
  acceptTypesByTimelineLayerIdSelector,
  videoConfigSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import {
  updateAcceptTypesForTimelineLayersInConfig,
  updateVideoConfig,
} from '@/data/video_editor/videoEditorSlice';
import { createUuid } from '@/platform/random/createUuid';
import { finishEdit, type EditorStore } from '../edits/editorStore';
import { formatSeconds } from '../frame/formatSeconds';
import { showMarks } from './dragMarks';
import { getSnapper } from './snapping';
import { restorePlaces } from './restorePlaces';
import { ROW_HEIGHT } from './timelineLayout';

interface Drag {
  /** The one under the pointer. */
  item: TimelineItem;
  ids: readonly string[];
  scale: number;
}

/** Several marked items move together, in time and to other layers. */
export function dragSelection(store: EditorStore, { item, ids, scale }: Drag) {
  const { dispatch, getState } = store;
  const before = videoConfigSeletor(getState())!;
  const accepted = acceptTypesByTimelineLayerIdSelector(getState());
  const snap = getSnapper(store, ids, scale);
  // The same ones as long as the drag lasts.
  const newLayers: Record<string, string> = {};
  const newLayerId = (from: string) => (newLayers[from] ??= createUuid());
  let isMoved = false;
  let shownLayers = before.timelineLayers;

  /** Gives how far they have come in time. */
  const put = (seconds: number, layers: number) => {
    const old = restorePlaces(videoConfigSeletor(getState())!, before);
    const config = moveItems(old, accepted, ids, { seconds, layers, newLayerId });
    dispatch(updateVideoConfig(config));
    if (config.timelineLayers !== shownLayers)
      dispatch(updateAcceptTypesForTimelineLayersInConfig({ config }));
    shownLayers = config.timelineLayers;
    const by = config.itemsMap[item.id].start - item.start;
    isMoved = by !== 0 || shownLayers !== before.timelineLayers;
    return by;
  };
  const finish = () => {
    dispatch(updateVideoDuration());
    dispatch(refreshCanvas());
    showMarks();
  };
  return {
    onMove(dx: number, dy: number, { clientX: x, clientY: y }: PointerEvent) {
      const wanted = dx / scale;
      const { by, at } = snap([item.start + wanted, item.end + wanted]);
      const moved = put(wanted + by, -Math.round(dy / ROW_HEIGHT));
      const note = { x, y, text: formatSeconds(item.start + moved) };
      showMarks({ snapAt: Math.abs(moved - wanted - by) < 1e-6 ? at : null, note });
    },
    onEnd() {
      finish();
      if (isMoved) finishEdit(store);
    },
    onCancel() {
      put(0, 0);
      finish();
    },
  };
}
