import type { TFunction } from 'i18next';
import type { CloudAsset } from '@/data/video_editor/assets/cloudAssetRecords';
import type { TimelineItem } from '@/data/video_editor/timelineVideoRecords';
import { formatSeconds } from '../frame/formatSeconds';

/** A text's own words, a file's name, else what kind of thing it is. */
export function getClipName(
  { type, text }: TimelineItem,
  asset: CloudAsset | undefined,
  t: TFunction,
) {
  const { name } = (asset?.originalData ?? {}) as { name?: unknown };
  const own = type === 'text' ? text?.trim() : typeof name === 'string' && name;
  return own || t(`videoEditor.kinds.${type}`);
}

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
