import { useEffect } from 'react';
import {
  timelineItemSeletor,
  videoTimelineLayersSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { useEditorStore } from '../edits/editorStore';
import {
  HEADS_WIDTH,
  LEAD,
  ROW_HEIGHT,
  RULER_HEIGHT,
  toRows,
  type TimelineParts,
} from './timelineLayout';

/** Scrolls to a clip that was selected elsewhere: what was just placed, or clicked on the canvas. */
export function useSelectedInSight(
  selected: string | undefined,
  getParts: () => TimelineParts,
  scale: number,
) {
  const store = useEditorStore();
  const show = useEffectEvent((id: string) => {
    const { scroller } = getParts();
    const state = store.getState();
    const item = timelineItemSeletor(id)(state);
    const rows = toRows(videoTimelineLayersSeletor(state) ?? []);
    const row = rows.findIndex(({ timeline }) => timeline.includes(id));
    // A clip that is being pressed stays under the pointer.
    if (!item || row < 0 || scroller.matches(':active')) return;
    const { scrollLeft, scrollTop, clientWidth, clientHeight } = scroller;
    const top = row * ROW_HEIGHT;
    const lowest = top + ROW_HEIGHT + RULER_HEIGHT - clientHeight;
    const from = item.start * scale + LEAD;
    const isAside =
      item.end * scale + LEAD < scrollLeft || from > scrollLeft + clientWidth - HEADS_WIDTH;
    scroller.scrollTo({
      top: Math.min(top, Math.max(scrollTop, lowest)),
      left: isAside ? from - clientWidth / 4 : scrollLeft,
    });
  });
  useEffect(() => {
    if (selected) show(selected);
  }, [selected]);
}
