import type { TimelineEditorParts } from './timelineEditor.web';

/** Phones have an editor of the system's. */
export const timelineEditor: Partial<TimelineEditorParts> = {};
