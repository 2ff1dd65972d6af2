import type { Steps } from './movable';

export interface Sizes {
  /** Of each row, in points. */
  height: number;
  /** Between two rows. */
  gap: number;
  /** Above the first one. */
  topSpace: number;
}

interface List extends Sizes {
  length: number;
  onReorder: (from: number, to: number) => void;
  scrollTo: (offset: number) => void;
}

export interface Dragged {
  from: number;
  to: number;
  /** From the top of the first row. */
  y: number;
  /** Let go: it glides into its place. */
  isSettling?: boolean;
}

/** Of a row on the way to its new place, ms. */
export const GLIDE_MS = 150;
/** Held this near to an edge of the list, in points, a row makes it scroll. */
const EDGE = 50;
/** Of that, in points for each frame. */
const MOST_SPEED = 18;

const within = (value: number, least: number, most: number) =>
  Math.max(least, Math.min(value, most));

/** Where a row stands while another one is dragged: they make room for it. */
export function placeOf(index: number, dragged?: Pick<Dragged, 'from' | 'to'>) {
  if (!dragged) return index;
  const { from, to } = dragged;
  if (index === from) return to;
  if (index > from && index <= to) return index - 1;
  return index < from && index >= to ? index + 1 : index;
}

/** Moves rows of one height within their list; `show` draws where the dragged one is. */
export function createSorter(show: (dragged?: Dragged) => void) {
  let list: List;
  /** How far the list is scrolled, and the height of what is seen of it. */
  const view = { offset: 0, height: 0 };
  let hold: { from: number; to: number; dy: number; offset: number; frame: number } | undefined;
  let settling: { timer: ReturnType<typeof setTimeout>; end: () => void } | undefined;

  const pitch = () => list.height + list.gap;
  const draw = () => {
    if (!hold) return;
    const wanted = hold.from * pitch() + hold.dy + view.offset - hold.offset;
    const y = within(wanted, 0, (list.length - 1) * pitch());
    hold.to = Math.round(y / pitch());
    show({ from: hold.from, to: hold.to, y });
  };
  const creep = () => {
    if (!hold) return;
    hold.frame = requestAnimationFrame(creep);
    const top = list.topSpace + hold.from * pitch() + hold.dy - hold.offset;
    const above = Math.min(0, top - EDGE);
    const below = Math.max(0, top + list.height + EDGE - view.height);
    // Only where it is being taken: it may have been picked up at an edge.
    const speed = within((hold.dy < 0 ? above : below) / 4, -MOST_SPEED, MOST_SPEED);
    const furthest = Math.max(0, list.topSpace + list.length * pitch() - view.height);
    const next = within(view.offset + speed, 0, furthest);
    if (next !== view.offset) list.scrollTo(next);
  };
  /** The order changes when the row has arrived, or when something else begins. */
  const settle = () => {
    if (!settling) return;
    const { timer, end } = settling;
    settling = undefined;
    clearTimeout(timer);
    end();
  };
  const letGo = () => {
    if (hold) cancelAnimationFrame(hold.frame);
    hold = undefined;
  };

  return {
    update(next: List) {
      list = next;
    },
    look(next: Partial<typeof view>) {
      Object.assign(view, next);
      draw();
    },
    lift(from: number) {
      settle();
      hold = { from, to: from, dy: 0, offset: view.offset, frame: 0 };
      draw();
      creep();
    },
    /** How far the finger is from where it began. */
    follow(dy: number) {
      if (hold) hold.dy = dy;
      draw();
    },
    drop() {
      if (!hold) return;
      const { from, to } = hold;
      letGo();
      show({ from, to, y: to * pitch(), isSettling: true });
      const end = () => {
        show(undefined);
        if (from !== to) list.onReorder(from, to);
      };
      settling = { timer: setTimeout(settle, GLIDE_MS), end };
    },
    /** For the keyboard, which goes on with the row at its new place. */
    step(from: number, steps: Steps) {
      const to = from + steps;
      if (to < 0 || to >= list.length) return;
      list.onReorder(from, to);
      const top = list.topSpace + to * pitch();
      const next = within(view.offset, top + list.height + EDGE - view.height, top - EDGE);
      if (next !== view.offset) list.scrollTo(Math.max(0, next));
    },
    leave() {
      letGo();
      settle();
    },
  };
}
