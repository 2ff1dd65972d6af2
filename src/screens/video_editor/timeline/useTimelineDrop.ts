import type { DragEvent } from 'react';
import { useEditorStore } from '../edits/editorStore';
import { addFiles } from '../uploads/addFiles';
import { locate, type TimelineParts } from './timelineLayout';
import { getScale } from './timelineScale';

/** Files that fall on the timeline start where they were let go. */
export function useTimelineDrop(getParts: () => TimelineParts) {
  const store = useEditorStore();
  return {
    onDrop(event: DragEvent) {
      const files = [...event.dataTransfer.files];
      if (files.length === 0) return;
      event.preventDefault();
      const { seconds } = locate(getParts(), getScale(store), event);
      void addFiles(store, files, { start: Math.max(0, seconds) });
    },
  };
}
