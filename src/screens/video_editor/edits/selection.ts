import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import {
  selectedTimelineItemIdSelector,
  videoConfigSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import { setSelectedTimelineItemId } from '@/data/video_editor/videoEditorSlice';
import { sharedValue } from '@/platform/lifecycle/sharedValue';
import type { EditorStore } from './editorStore';

/**
 * Items marked together. The store knows the one pressed last; as soon as it names another, these are
 * marked no more, so whoever selects a single item need not know of them.
 */
const marked = sharedValue<readonly string[]>([]);

const NONE: readonly string[] = [];
const selectionOf = (selectedId: string | null, among: readonly string[]) =>
  selectedId === null ? NONE : among.includes(selectedId) ? among : [selectedId];

/** The selected items, in the order in which they were marked. */
export const getSelection = ({ getState }: EditorStore) =>
  selectionOf(selectedTimelineItemIdSelector(getState()), marked.get());

export function useSelection() {
  const selectedId = useSelector(selectedTimelineItemIdSelector);
  const among = marked.use();
  return useMemo(() => selectionOf(selectedId, among), [selectedId, among]);
}

export function select({ dispatch }: EditorStore, ...ids: string[]) {
  marked.set(ids);
  dispatch(setSelectedTimelineItemId(ids.at(-1) ?? null));
}

/** Shift + click: one more, or one less. */
export function toggleSelected(store: EditorStore, id: string) {
  const selection = getSelection(store);
  const rest = selection.filter(each => each !== id);
  select(store, ...(rest.length < selection.length ? rest : [...selection, id]));
}

export function selectAll(store: EditorStore) {
  const layers = videoConfigSeletor(store.getState())?.timelineLayers ?? [];
  select(store, ...layers.flatMap(({ timeline }) => timeline));
}
