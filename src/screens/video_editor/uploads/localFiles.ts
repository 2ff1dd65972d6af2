import type { TimelineItem } from '@/data/video_editor/timelineVideoRecords';

/** Files that were just chosen, by their item: shown from here while they go up. */
const files: Record<string, { file: File; url: string }> = {};

export function keepLocalFile(itemId: string, file: File) {
  files[itemId] = { file, url: URL.createObjectURL(file) };
}

/** A copy of an item that is still going up shows the same file. */
export function getLocalFile({
  id,
  uploadOfItemId = id,
}: Pick<TimelineItem, 'id' | 'uploadOfItemId'>) {
  return Object.hasOwn(files, uploadOfItemId) ? files[uploadOfItemId] : undefined;
}

/** What still shows the file takes the stored copy within this time, ms. */
const UNTIL_CHANGED = 5000;

/** Once the stored copy is there. */
export function dropLocalFile(itemId: string) {
  const kept = getLocalFile({ id: itemId });
  if (!kept) return;
  delete files[itemId];
  setTimeout(() => URL.revokeObjectURL(kept.url), UNTIL_CHANGED);
}
