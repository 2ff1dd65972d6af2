import { useEffect, useLayoutEffect, useRef, useState, type RefObject } from 'react';
import { useSelector } from 'react-redux';
import {
  timelineScaleSeletor,
  videoDurationSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { useEditorStore } from '../edits/editorStore';
import { getPlayhead } from '../edits/playback';
import { HEADS_WIDTH, LEAD, ROW_HEIGHT } from './timelineLayout';
import { getFittingScale, getScale, setScale, timelineWidth } from './timelineScale';

/** What of the timeline is drawn: more than can be seen, so that most scrolling changes nothing. */
export interface TimelineView {
  /** Seconds. */
  from: number;
  to: number;
  firstRow: number;
  lastRow: number;
}

const nothing: TimelineView = { from: 0, to: 0, firstRow: 0, lastRow: 0 };

export function useTimelineView(scroller: RefObject<HTMLDivElement | null>) {
  const store = useEditorStore();
  const chosen = useSelector(timelineScaleSeletor);
  const duration = useSelector(videoDurationSeletor) ?? 0;
  const width = timelineWidth.use();
  const scale = chosen || getFittingScale(width, duration);
  const [view, setView] = useState(nothing);
  /** Of the window, where a zoom keeps the picture still; null is the playhead. */
  const pointer = useRef<number | null>(null);
  const drawnScale = useRef(scale);

  const look = useEffectEvent(() => {
    const element = scroller.current;
    if (element) setView(shown => keepOrMove(shown, element, scale));
  });

  useLayoutEffect(() => {
    const element = scroller.current!;
    const before = drawnScale.current;
    drawnScale.current = scale;
    if (before !== scale) {
      const { left } = element.getBoundingClientRect();
      const playhead = getPlayhead(store) * before + LEAD - element.scrollLeft;
      const isInSight = playhead >= 0 && playhead <= element.clientWidth - HEADS_WIDTH;
      const middle = (element.clientWidth - HEADS_WIDTH) / 2;
      const at =
        pointer.current === null
          ? isInSight
            ? playhead
            : middle
          : pointer.current - left - HEADS_WIDTH;
      element.scrollTo({ left: ((element.scrollLeft + at - LEAD) / before) * scale + LEAD - at });
      pointer.current = null;
    }
    look();
  }, [scale, scroller, store, width]);

  useEffect(() => {
    const element = scroller.current!;
    const size = new ResizeObserver(() => {
      timelineWidth.set(Math.max(element.clientWidth - HEADS_WIDTH, 100));
      look();
    });
    size.observe(element);

    let turned = 0;
    let frame = 0;
    const wheel = (event: WheelEvent) => {
      const { deltaX, deltaY, ctrlKey, metaKey, shiftKey } = event;
      if (ctrlKey || metaKey) {
        // Without this the page would zoom as well.
        event.preventDefault();
        pointer.current = event.clientX;
        turned += Math.max(-60, Math.min(60, deltaY));
        frame ||= requestAnimationFrame(() => {
          setScale(store, getScale(store) * Math.exp(-turned / 180));
          turned = frame = 0;
        });
        return;
      }
      const isHigher = element.scrollHeight > element.clientHeight;
      if (deltaX !== 0 || shiftKey || isHigher) return;
      // All layers are in sight: the wheel goes through time.
      event.preventDefault();
      element.scrollBy({ left: deltaY });
    };
    element.addEventListener('scroll', look, { passive: true });
    element.addEventListener('wheel', wheel, { passive: false });
    return () => {
      size.disconnect();
      cancelAnimationFrame(frame);
      element.removeEventListener('scroll', look);
      element.removeEventListener('wheel', wheel);
    };
  }, [scroller, store]);

  return { scale, view, width };
}

/** The same view while it holds all that is in sight and not much more. */
function keepOrMove(view: TimelineView, element: HTMLElement, scale: number): TimelineView {
  const { scrollLeft, scrollTop, clientWidth, clientHeight } = element;
  const from = scrollLeft / scale;
  const to = (scrollLeft + clientWidth) / scale;
  const length = to - from;
  const firstRow = Math.floor(scrollTop / ROW_HEIGHT);
  const lastRow = Math.ceil((scrollTop + clientHeight) / ROW_HEIGHT);
  const holds =
    view.from <= from && view.to >= to && view.firstRow <= firstRow && view.lastRow >= lastRow;
  if (holds && view.to - view.from < length * 4) return view;
  return {
    from: Math.max(0, from - length / 2),
    to: to + length / 2,
    firstRow: Math.max(0, firstRow - 4),
    lastRow: lastRow + 4,
  };
}
