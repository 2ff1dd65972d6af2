import { i18n } from '@/core/texts/i18n';
import type { TimelineItem } from '@/data/video_editor/timelineVideoRecords';
import {
  refreshCanvas,
  splitTimelineItem,
  trimTimelineItemEnd,
  trimTimelineItemStart,
  updateVideoDuration,
} from '@/data/video_editor/videoEditorActions';
import { videoConfigSeletor } from '@/data/video_editor/videoEditorSelectors';
import { setTrimTimelineItemMeta } from '@/data/video_editor/videoEditorSlice';
import { formatSeconds } from '../frame/formatSeconds';
import { spoken } from '../kit/spoken';
import { finishEdit, type EditorStore } from './editorStore';
import { getPlayhead, pause } from './playback';
import { getSelection } from './selection';

type IsCut = (item: TimelineItem, seconds: number) => boolean;
const isUnder: IsCut = ({ start, end }, seconds) => start < seconds && seconds < end;

/**
 * The selected items that a cut at the playhead concerns; when nothing is selected, the one under it on
 * the highest layer that has one there.
 */
function findCutItems(store: EditorStore, seconds: number, isCut: IsCut) {
  const config = videoConfigSeletor(store.getState());
  const selection = getSelection(store);
  const found = (config?.timelineLayers ?? []).flatMap(({ id, timeline }) =>
    timeline
      .filter(itemId => {
        const item = Object.hasOwn(config!.itemsMap, itemId) && config!.itemsMap[itemId];
        if (!item) return false;
        return selection.length === 0
          ? isUnder(item, seconds)
          : selection.includes(itemId) && isCut(item, seconds);
      })
      .map(timelineItemId => ({ timelineLayerId: id, timelineItemId })),
  );
  return selection.length > 0 ? found : found.slice(-1);
}

function cut(store: EditorStore, isCut: IsCut, change: (place: CutPlace) => void) {
  pause(store);
  const seconds = getPlayhead(store);
  const places = findCutItems(store, seconds, isCut);
  if (places.length === 0) return;
  for (const place of places) change({ ...place, seconds });
  store.dispatch(updateVideoDuration());
  store.dispatch(refreshCanvas());
  finishEdit(store);
}

interface CutPlace {
  timelineLayerId: string;
  timelineItemId: string;
  seconds: number;
}

export const splitAtPlayhead = (store: EditorStore) =>
  cut(store, isUnder, place => {
    store.dispatch(splitTimelineItem(place));
    spoken.set(i18n.t('videoEditor.splitAt', { time: formatSeconds(place.seconds) }));
  });

/** Brings one edge to the playhead, which may also make room for more of a selected item. */
export function cutSide(store: EditorStore, side: 'before' | 'after') {
  const isCut: IsCut = ({ start, end }, seconds) =>
    side === 'before' ? seconds < end : start < seconds;
  cut(store, isCut, ({ seconds, ...place }) => {
    store.dispatch(setTrimTimelineItemMeta(place));
    store.dispatch(
      side === 'before'
        ? trimTimelineItemStart({ start: seconds })
        : trimTimelineItemEnd({ end: seconds }),
    );
    store.dispatch(setTrimTimelineItemMeta(null));
  });
}
