import type { TimelineItem } from '@/data/video_editor/timelineVideoRecords';

/** Whether an item shows or plays a file. */
export const isMedia = ({ type }: Pick<TimelineItem, 'type'>) =>
  type === 'video' || type === 'image' || type === 'audio' || type === 'gif';
