import type { Layers } from '@/data/video_editor/placement/layers';
import type {
  TimelineItem,
  TimelineItemType,
  TimelineVideoConfig,
} from '@/data/video_editor/timelineVideoRecords';

type More = Record<string, Partial<TimelineItem>>;

/**
 * A video from lines such as "a 0-4, b:image 4-8@2": a layer each, whose items have a name, a kind
 * (films need none), a start, an end and what is cut off of their source.
 */
export function timelineOf(lines: string[], more: More = {}): TimelineVideoConfig {
  const itemsMap: TimelineVideoConfig['itemsMap'] = {};
  const timelineLayers = lines.map((line, index) => ({
    id: `layer${index}`,
    timeline: line.split(', ').flatMap(text => {
      const found = /^(\w+)(?::(\w+))? ([\d.]+)-([\d.]+)(?:@([\d.]+))?$/.exec(text);
      if (!found) return [];
      const [, id, type = 'video', start, end, trimStart] = found;
      itemsMap[id] = {
        id,
        type: type as TimelineItemType,
        start: Number(start),
        end: Number(end),
        ...(trimStart && { trimStart: Number(trimStart) }),
        ...more[id],
      };
      return [id];
    }),
  }));
  const duration = Math.max(0, ...Object.values(itemsMap).map(({ end }) => end));
  return { timelineLayers, itemsMap, duration, resolution: { width: 1080, height: 1920 } };
}

/** The layers in the same notation, without the kinds; `names` for items made by an edit. */
export const linesOf = ({ timelineLayers, itemsMap }: Layers, names: Record<string, string> = {}) =>
  timelineLayers.map(({ timeline }) =>
    timeline
      .map(id => {
        const { start, end, trimStart } = itemsMap[id];
        return `${names[id] ?? id} ${start}-${end}${trimStart ? `@${trimStart}` : ''}`;
      })
      .join(', '),
  );
