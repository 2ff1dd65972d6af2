import { getLayersDuration, itemsOf, type Layers } from '@/data/video_editor/placement/layers';
import type { TimelineItem, TimelineVideoConfig } from '@/data/video_editor/timelineVideoRecords';
import { MIN_ITEM_SECONDS } from '@/data/video_editor/model/editorConstants';
import { roundSeconds } from '@/data/video_editor/model/roundSeconds';

/** When there is nothing more to see, in seconds. */
export const getPicturesEnd = ({ timelineLayers, itemsMap }: Layers) =>
  Math.max(
    0,
    ...timelineLayers.map(layer => {
      const last = itemsOf(layer, itemsMap).at(-1);
      return last && last.type !== 'audio' ? last.end : 0;
    }),
  );

/**
 * Sounds whose end nobody has chosen end with the pictures, whether those get longer or shorter, as far as
 * their files go. Else music would make a film longer than what it shows.
 */
export function fitSounds(config: TimelineVideoConfig): TimelineVideoConfig {
  const picturesEnd = getPicturesEnd(config) || Infinity;
  const fitted: Record<string, TimelineItem> = {};
  for (const layer of config.timelineLayers) {
    const items = itemsOf(layer, config.itemsMap);
    for (const [index, item] of items.entries()) {
      const { start, end, trimStart = 0, freeEnd } = item;
      /** When its file would begin. */
      const origin = start - trimStart;
      // Its end has been trimmed since then: it stays as it is.
      if (!freeEnd || roundSeconds(end - origin - freeEnd.at) !== 0) continue;
      const next = items[index + 1]?.start ?? Infinity;
      const fitting = Math.min(picturesEnd, origin + freeEnd.latest, next);
      if (roundSeconds(fitting - end) === 0 || fitting < start + MIN_ITEM_SECONDS) continue;
      const at = roundSeconds(fitting - origin);
      fitted[item.id] = { ...item, end: fitting, freeEnd: { ...freeEnd, at } };
    }
  }
  if (Object.keys(fitted).length === 0) return config;
  const itemsMap = { ...config.itemsMap, ...fitted };
  return { ...config, itemsMap, duration: getLayersDuration({ ...config, itemsMap }) };
}
