import { HEADS_WIDTH, RULER_HEIGHT } from './timelineLayout';

/** In pixels. */
const EDGE = 36;
const FASTEST = 14;

/** Scrolls on while a pointer rests near an edge, faster the nearer it is. */
export function scrollNearEdges(scroller: HTMLElement) {
  // Read once: later each frame would have to lay out the page for it.
  const { left, right, top, bottom } = scroller.getBoundingClientRect();
  let frame = 0;
  return {
    follow({ clientX, clientY }: { clientX: number; clientY: number }, onScroll: () => void) {
      cancelAnimationFrame(frame);
      const x = speed(clientX, left + HEADS_WIDTH, right);
      const y = speed(clientY, top + RULER_HEIGHT, bottom);
      if (x === 0 && y === 0) return;
      const step = () => {
        const { scrollLeft, scrollTop } = scroller;
        scroller.scrollBy(x, y);
        if (scroller.scrollLeft === scrollLeft && scroller.scrollTop === scrollTop) return;
        onScroll();
        frame = requestAnimationFrame(step);
      };
      frame = requestAnimationFrame(step);
    },
    stop: () => cancelAnimationFrame(frame),
  };
}

function speed(at: number, least: number, most: number) {
  const before = Math.max(0, least + EDGE - at);
  const behind = Math.max(0, at - most + EDGE);
  return (
    Math.round((FASTEST * Math.min(EDGE, Math.max(before, behind))) / EDGE) * (before ? -1 : 1) || 0
  );
}
