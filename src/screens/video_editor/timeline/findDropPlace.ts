import type { LayerDisplayItem } from '@/data/video_editor/editorRecords';
import {
  type AcceptGroup,
  getTimelineLayerVisualType,
} from '@/data/video_editor/model/layerAcceptGroups';
import type { TimelineItemType, TimelineLayer } from '@/data/video_editor/timelineVideoRecords';
import type { Placement } from '@/data/video_editor/videoEditorActions';
import { ROW_HEIGHT } from './timelineLayout';

/** How near to the border of two layers a new one is meant, in pixels. */
const BORDER = 7;

export interface DropPlace {
  /** What the workflows are told. */
  over: LayerDisplayItem;
  /** For a new layer: the border it comes to, counted from the top, and its neighbour. */
  border?: number;
  neighbour?: Pick<Placement, 'beforeLayerId' | 'afterLayerId'>;
}

/** Which layer, or border between two, an item is dragged over. There is always a place that takes it. */
export function findDropPlace(
  rows: readonly TimelineLayer[],
  acceptTypes: Record<string, AcceptGroup>,
  type: TimelineItemType,
  y: number,
): DropPlace {
  const row = Math.floor(y / ROW_HEIGHT);
  const within = y - row * ROW_HEIGHT;
  const layer = rows[row] as TimelineLayer | undefined;
  const isAtBorder = within < BORDER || within > ROW_HEIGHT - BORDER;
  if (layer && !isAtBorder && acceptTypes[layer.id]?.includes(type)) {
    return { over: { type: 'layer', layer } };
  }

  const kind = getTimelineLayerVisualType([type]);
  const kindOf = (index: number) =>
    rows[index] && getTimelineLayerVisualType(acceptTypes[rows[index].id] ?? []);
  // Sounds stay together below what one sees.
  const borders = Array.from({ length: rows.length + 1 }, (_, border) => border).filter(
    border => kindOf(border - 1) === kind || kindOf(border) === kind,
  );
  const wanted = y / ROW_HEIGHT;
  const end = kind === 'audio' ? rows.length : 0;
  const border = borders.reduce(
    (best, each) => (Math.abs(each - wanted) < Math.abs(best - wanted) ? each : best),
    borders[0] ?? end,
  );
  const below = rows[border] as TimelineLayer | undefined;
  return {
    over: { type: 'placeholder', accept: [kind] },
    border,
    neighbour: below ? { afterLayerId: below.id } : { beforeLayerId: rows.at(-1)?.id },
  };
}
