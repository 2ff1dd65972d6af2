import type { TimelineItem, TimelineItems } from '@/data/video_editor/timelineVideoRecords';

export const isGeneratedSubtitle = ({ type, generatedMeta }: TimelineItem) =>
  type === 'text' && Boolean(generatedMeta?.isSubtitlesOfTimelineItemId);

/** Shown subtitles have no `enabled`; one that is set to true by hand stays as it is. */
export const enableSubtitles = (itemsMap: TimelineItems, isEnabled: boolean): TimelineItems =>
  Object.fromEntries(
    Object.entries(itemsMap).map(([id, item]) => [
      id,
      isGeneratedSubtitle(item) ? withEnabled(item, isEnabled) : item,
    ]),
  );

function withEnabled(item: TimelineItem, isEnabled: boolean): TimelineItem {
  const { enabled, ...shown } = item;
  if (isEnabled && enabled === false) return shown;
  if (!isEnabled && enabled === undefined) return { ...shown, enabled: false };
  return item;
}
