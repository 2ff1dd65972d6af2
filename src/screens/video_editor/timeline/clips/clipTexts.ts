import type { TFunction } from 'i18next';
import type { CloudAsset } from '@/data/video_editor/assets/cloudAssetRecords';
import type { TimelineItem } from '@/data/video_editor/timelineVideoRecords';
import { formatSeconds } from '@/screens/video_editor/frame/formatSeconds';

/** As the creator's device had it. */
export function getFileName(asset?: CloudAsset) {
  const { name } = (asset?.originalData ?? {}) as { name?: unknown };
  return typeof name === 'string' ? name : undefined;
}

/** A text's own words, a file's name, else what kind of thing it is. */
export const getClipName = (
  { type, text }: TimelineItem,
  fileName: string | undefined,
  t: TFunction,
) => (type === 'text' ? text?.trim() : fileName) || t(`videoEditor.kinds.${type}`);

/** For screen readers: what it is, when it shows, and where it stands. */
export const getClipLabel = (item: TimelineItem, name: string, row: number, t: TFunction) => {
  const kind = t(`videoEditor.kinds.${item.type}`);
  return t('videoEditor.clip', {
    name: name === kind ? kind : `${kind}: ${name}`,
    start: formatSeconds(item.start),
    end: formatSeconds(item.end),
    layer: row + 1,
  });
};
