import { i18n } from '@/core/texts/i18n';
import { itemsOf } from '@/data/video_editor/placement/layers';
import type { TimelineItem } from '@/data/video_editor/timelineVideoRecords';
import {
  splitTimelineItem,
  trimTimelineItemEnd,
  trimTimelineItemStart,
} from '@/data/video_editor/videoEditorActions';
import { videoConfigSeletor } from '@/data/video_editor/videoEditorSelectors';
import { setTrimTimelineItemMeta } from '@/data/video_editor/videoEditorSlice';
import { formatSeconds } from '../frame/formatSeconds';
import { spoken } from '../kit/spoken';
import { finishEdit, type EditorStore } from './editorStore';
import { getPlayhead, pause } from './playback';
import { getSelection, select } from './selection';

type IsCut = (item: TimelineItem, seconds: number) => boolean;
const isUnder: IsCut = ({ start, end }, seconds) => start < seconds && seconds < end;

/**
 * The selected items that a cut at the playhead concerns. When there is none, what lies under the playhead: on
 * the layer of the selection, else the film itself rather than what lies over it.
 */
function findCutItems(store: EditorStore, seconds: number, isCut: IsCut) {
  const config = videoConfigSeletor(store.getState());
  if (!config) return [];
  const selection = getSelection(store);
  const places = config.timelineLayers.flatMap(layer =>
    itemsOf(layer, config.itemsMap).map(item => ({ item, layer })),
  );
  const selected = places.filter(({ item }) => selection.includes(item.id));
  const concerned = selected.filter(({ item }) => isCut(item, seconds));
  if (concerned.length > 0) return concerned;
  const under = places.filter(({ item }) => isUnder(item, seconds));
  const found =
    under.findLast(({ layer }) => selected.some(each => each.layer === layer)) ??
    under.findLast(({ item }) => item.type === 'video') ??
    under.findLast(({ item }) => item.type !== 'audio') ??
    under.at(-1);
  return found ? [found] : [];
}

function cut(store: EditorStore, isCut: IsCut, change: (place: CutPlace) => void) {
  pause(store);
  const seconds = getPlayhead(store);
  const places = findCutItems(store, seconds, isCut);
  if (places.length === 0) return;
  for (const { item, layer } of places)
    change({ timelineItemId: item.id, timelineLayerId: layer.id, seconds });
  finishEdit(store);
}

interface CutPlace {
  timelineLayerId: string;
  timelineItemId: string;
  seconds: number;
}

/** The second parts are selected: the playhead is on them, and they are what the canvas shows. */
export function splitAtPlayhead(store: EditorStore) {
  const getIds = () =>
    (videoConfigSeletor(store.getState())?.timelineLayers ?? []).flatMap(layer => layer.timeline);
  const before = getIds();
  cut(store, isUnder, place => {
    store.dispatch(splitTimelineItem(place));
    spoken.set(i18n.t('videoEditor.splitAt', { time: formatSeconds(place.seconds) }));
  });
  const added = getIds().filter(id => !before.includes(id));
  if (added.length > 0) select(store, ...added);
}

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
