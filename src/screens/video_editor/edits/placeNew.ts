import { DEFAULT_ITEM_SECONDS } from '@/data/video_editor/model/editorConstants';
import { itemsOf } from '@/data/video_editor/placement/layers';
import type { TimelineItem, TimelineVideoConfig } from '@/data/video_editor/timelineVideoRecords';
import type { NewTimelineItem } from '@/data/video_editor/videoEditorActions';
import { videoConfigSeletor } from '@/data/video_editor/videoEditorSelectors';
import { findFreeSpot } from '../canvas/findFreeSpot';
import { edgesOf, type Box } from '../canvas/geometry';
import { getItemBox } from '../canvas/itemBox';
import type { EditorStore } from './editorStore';
import { newItemTimes } from './newItemTimes';
import { placeItem } from './placeItem';
import { getPlayhead, getSoundStart } from './playback';

/** Puts something new where newcomers look for it, in time and on the frame. */
export function placeNew(
  store: EditorStore,
  item: NewTimelineItem,
  { start, duration = DEFAULT_ITEM_SECONDS }: { start?: number; duration?: number } = {},
) {
  const config = videoConfigSeletor(store.getState());
  if (!config) return undefined;
  const from = start ?? (item.type === 'audio' ? getSoundStart(store) : getPlayhead(store));
  const times = newItemTimes(config, item, duration, from);
  const end = times.start + times.duration;
  const own =
    item.type === 'audio'
      ? { freeEnd: { at: end, latest: times.start + duration } }
      : findSpot(config, { id: '', ...item, start: times.start, end });
  return placeItem(store, { ...item, ...own }, times);
}

/** Nothing small hides another small thing; texts stand well on shapes. */
function findSpot(config: TimelineVideoConfig, item: TimelineItem) {
  const { timelineLayers, itemsMap, resolution: frame } = config;
  const isSmall = ({ width, height }: Box) => width * height < (frame.width * frame.height) / 4;
  const box = getItemBox(item, config);
  if (!isSmall(box)) return {};
  const others = timelineLayers
    .flatMap(layer => itemsOf(layer, itemsMap))
    .filter(
      ({ type, start, end }) =>
        start < item.end &&
        end > item.start &&
        type !== 'audio' &&
        !(type === 'shape' && item.type === 'text'),
    )
    .map(other => getItemBox(other, config))
    .filter(isSmall);
  const spot = findFreeSpot(
    box,
    others.map(edgesOf),
    frame,
    item.type === 'text' ? 'below' : 'above',
  );
  return spot.x === frame.width / 2 && spot.y === frame.height / 2 ? {} : spot;
}
