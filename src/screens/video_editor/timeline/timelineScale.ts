import {
  timelineScaleSeletor,
  videoDurationSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import { setTimelineScale } from '@/data/video_editor/videoEditorSlice';
import type { EditorStore } from '../edits/editorStore';
import { sharedValue } from '@/platform/lifecycle/sharedValue';

// `timelineScale` of the store is in pixels per second; 0 shows the whole film.

/** Of the part that shows the layers, in pixels; the timeline tells it. */
export const timelineWidth = sharedValue(1000);

const LEAST = 2;
const MOST = 400;
const STEP = 1.35;
/** Room behind the end of the film, where more can be put. */
const REST = 0.85;
/** An empty film shows as much, in seconds. */
const SHORTEST = 10;

export const getFittingScale = (width: number, duration: number) =>
  Math.min(Math.max((width * REST) / Math.max(duration, SHORTEST), LEAST), MOST);

/** In pixels per second. */
export function getScale(store: EditorStore) {
  const state = store.getState();
  return (
    timelineScaleSeletor(state) ||
    getFittingScale(timelineWidth.get(), videoDurationSeletor(state) ?? 0)
  );
}

export const setScale = (store: EditorStore, scale: number) =>
  void store.dispatch(setTimelineScale(Math.min(Math.max(scale, LEAST), MOST)));

export const zoom = (store: EditorStore, way: 1 | -1) =>
  setScale(store, getScale(store) * STEP ** way);

export const fitTimeline = (store: EditorStore) => void store.dispatch(setTimelineScale(0));
