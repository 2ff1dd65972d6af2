import { createUuid } from '@/platform/random/createUuid';
import { roundSeconds } from '@/data/video_editor/model/roundSeconds';
import {
  itemsById,
  itemsOf,
  removeEmptyLayers,
  takeOffLayers,
} from '@/data/video_editor/placement/layers';
import type { TimelineItem, TimelineVideoConfig } from '@/data/video_editor/timelineVideoRecords';

/**
 * Makes one item of several that lie on the video's own layers. Its contents keep their times and
 * places; it lies where the uppermost of them lay. Undefined when there are fewer than two.
 */
export function groupItems(config: TimelineVideoConfig, ids: readonly string[]) {
  const chosen = config.timelineLayers
    .map(layer => itemsOf(layer, config.itemsMap).filter(({ id }) => ids.includes(id)))
    .filter(items => items.length);
  const items = chosen.flat();
  if (items.length < 2) return undefined;
  const start = Math.min(...items.map(item => item.start));
  const group: TimelineItem = {
    id: createUuid(),
    type: 'group',
    start,
    end: Math.max(...items.map(({ end }) => end)),
    timelineLayers: chosen.map(each => ({ id: createUuid(), timeline: each.map(({ id }) => id) })),
  };
  const inner = items.map(item => ({
    ...item,
    start: roundSeconds(item.start - start),
    end: roundSeconds(item.end - start),
  }));

  const uppermost = config.timelineLayers.findLastIndex(({ timeline }) =>
    timeline.some(id => items.some(item => item.id === id)),
  );
  const layer = { id: createUuid(), timeline: [group.id] };
  return {
    groupId: group.id,
    config: removeEmptyLayers({
      ...config,
      timelineLayers: takeOffLayers(config, ids).timelineLayers.toSpliced(uppermost + 1, 0, layer),
      itemsMap: { ...config.itemsMap, ...itemsById([group, ...inner]) },
    }),
  };
}
