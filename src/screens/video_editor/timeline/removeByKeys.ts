import type { TimelineVideoConfig } from '@/data/video_editor/timelineVideoRecords';
import { videoConfigSeletor } from '@/data/video_editor/videoEditorSelectors';
import type { EditorStore } from '../edits/editorStore';
import { removeSelection } from '../edits/removeItems';
import { getSelection, select } from '../edits/selection';
import { showItem } from '../edits/showItem';
import { findNeighbour } from './findNeighbour';

/** Removes what is selected. When the focus was on it, the keyboard goes on from the nearest clip that stays. */
export function removeByKeys(store: EditorStore) {
  const config = videoConfigSeletor(store.getState());
  const focused = document.querySelector<HTMLElement>('.tl-clip:focus')?.dataset.id;
  const next = config && focused && findRemaining(config, focused, getSelection(store));
  // While the old one is still there: else the focus is lost, and the app puts it on the heading.
  if (next) document.querySelector<HTMLElement>(`.tl-clip[data-id="${next}"]`)?.focus();
  removeSelection(store);
  if (!next) return;
  select(store, next);
  showItem(store, next);
}

function findRemaining(config: TimelineVideoConfig, from: string, removed: readonly string[]) {
  for (const key of ['ArrowRight', 'ArrowLeft', 'ArrowDown', 'ArrowUp']) {
    let id: string | undefined = from;
    while (id && removed.includes(id)) id = findNeighbour(config, id, key);
    if (id) return id;
  }
  return undefined;
}
