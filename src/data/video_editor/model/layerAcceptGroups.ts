import type { TimelineLayerVisualType } from '@/data/video_editor/editorRecords';
import type { TimelineItemType } from '@/data/video_editor/timelineVideoRecords';

export type AcceptGroup = readonly TimelineItemType[];

/** A layer holds items of one of these groups. */
const timelineLayerAcceptGroups: readonly AcceptGroup[] = [
  ['video', 'image'],
  ['text'],
  ['gif'],
  ['shape'],
  ['group'],
  ['audio'],
];

export const timelineLayerAcceptByType = Object.fromEntries(
  timelineLayerAcceptGroups.flatMap(group => group.map(type => [type, group])),
) as Record<TimelineItemType, AcceptGroup>;

/** Layers that one hears stand apart from those that one sees. */
export const getTimelineLayerVisualType = (types: AcceptGroup): TimelineLayerVisualType =>
  types.includes('audio') ? 'audio' : 'visual';
