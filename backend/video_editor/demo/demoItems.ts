import type { TimelineItem, TimelineItemType } from '@/data/video_editor/timelineVideoRecords';
import type { DemoAssetName } from './demoAssets';

/** An item of a demo video; it gets its id, and the asset's, when the video is made. */
export type DemoItem = Omit<TimelineItem, 'id' | 'cloudAssetId' | 'timelineLayers'> & {
  asset?: DemoAssetName | 'lost';
  /** Of a group. */
  layers?: DemoItem[][];
  /** Only its id is left. */
  isLost?: true;
};

type Times = [start: number, end: number];
type Look = Partial<DemoItem>;

const item =
  (type: TimelineItemType) =>
  ([start, end]: Times, look: Look = {}): DemoItem => ({ type, start, end, ...look });

const media = (type: TimelineItemType) => (asset: DemoItem['asset'], times: Times, look?: Look) =>
  item(type)(times, { asset, ...look });

export const film = media('video');
export const picture = media('image');
export const sticker = media('gif');
export const sound = media('audio');
export const shape = item('shape');
export const group = (times: Times, layers: DemoItem[][], look?: Look) =>
  item('group')(times, { layers, ...look });
export const text = (words: string, times: Times, look?: Look) =>
  item('text')(times, {
    text: words,
    fontFamily: 'Figtree',
    fontWeight: 700,
    fontSize: 84,
    ...look,
  });

/** Lines that were made from what a clip says. */
export const subtitles = (
  lines: string[],
  { of, start, each }: { of: string; start: number; each: number },
): DemoItem[] =>
  lines.map((line, index) =>
    text(line, [start + index * each, start + (index + 1) * each], {
      fontFamily: 'NotoSans',
      fontWeight: 600,
      fontSize: 52,
      y: 1560,
      background: '#111827',
      generatedMeta: { isSubtitlesOfTimelineItemId: of },
    }),
  );
