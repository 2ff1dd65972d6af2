import { getPicturesEnd } from '@/data/video_editor/edits/fitSounds';
import { getItemLook } from '@/data/video_editor/look/getItemLook';
import { itemsOf } from '@/data/video_editor/placement/layers';
import type {
  Size,
  TimelineItemLook,
  TimelineItemType,
  TimelineVideoConfig,
} from '@/data/video_editor/timelineVideoRecords';
import type { Placement } from '@/data/video_editor/videoEditorActions';

/** Less can't be read. */
const LEAST_SECONDS = 3;

interface NewItem extends Pick<TimelineItemLook, 'width' | 'height'> {
  type: TimelineItemType;
}

export const isSmall = ({ width, height }: Size, frame: Size) =>
  width * height < (frame.width * frame.height) / 5;

/**
 * What something hides: a scene, which is a film or a picture as large as the frame, all that is below;
 * another large picture only its like.
 */
function getWeight({ type, width = 0, height = 0 }: NewItem, frame: Size) {
  const isWhole = width >= frame.width && height >= frame.height;
  if (type === 'video' || (type === 'image' && isWhole)) return 'scene';
  return type === 'image' && !isSmall({ width, height }, frame) ? 'picture' : 'light';
}

/**
 * When something new is there that is asked for at `from`. What would hide the scene or picture there
 * follows it on its layer; so does a large picture that is put at the end of the film. All else lies over
 * the film and ends with it at the latest; so does music.
 */
export function newItemTimes(
  config: TimelineVideoConfig,
  item: NewItem,
  /** Seconds. */
  duration: number,
  from: number,
): Pick<Placement, 'duration' | 'layerId'> & { start: number; duration: number } {
  const { timelineLayers, itemsMap, resolution } = config;
  if (item.type === 'audio') {
    const rest = getPicturesEnd(config) - from;
    return { start: from, duration: rest > 0 ? Math.min(duration, rest) : duration };
  }
  const findLayer = (weight: string) =>
    timelineLayers.find(each =>
      itemsOf(each, itemsMap).some(
        other =>
          getWeight({ ...getItemLook(other, resolution), type: other.type }, resolution) === weight,
      ),
    );
  const weight = getWeight(item, resolution);
  const hidden = { scene: ['scene', 'picture'], picture: ['picture'], light: [] }[weight];
  const layer = hidden.map(findLayer).find(Boolean);
  if (!layer && weight !== 'scene') {
    const end = itemsOf(findLayer('scene'), itemsMap).at(-1)?.end ?? 0;
    const isAtEnd = end > 0 && from === end && end === config.duration;
    const isOverFilm = from < end || (isAtEnd && weight === 'light');
    if (!isOverFilm) return { start: from, duration };
    const start = Math.min(from, Math.max(0, end - LEAST_SECONDS));
    return { start, duration: Math.min(duration, end - start) };
  }
  let start = from;
  for (const { start: busyFrom, end } of itemsOf(layer, itemsMap)) {
    if (end > start && busyFrom < start + duration) start = end;
  }
  return { start, duration, layerId: layer?.id };
}
