interface Follower {
  /** At most once per frame; in pixels of the window since the press. */
  onMove: (dx: number, dy: number, event: PointerEvent) => void;
  /** Not called for a press that never moved. */
  onEnd: () => void;
  /** Escape, or the system took the pointer away. */
  onCancel: () => void;
  /** The press was a click after all. */
  onClick?: () => void;
}

/** A hand is not that steady, in pixels. */
const STEADY = 3;

/** Follows a pressed pointer, over the whole window, until it is let go. */
export function followPointer(
  start: { clientX: number; clientY: number; pointerId: number },
  { onMove, onEnd, onCancel, onClick }: Follower,
) {
  let frame = 0;
  let latest: PointerEvent | undefined;
  let hasMoved = false;
  const controller = new AbortController();
  const { signal } = controller;

  const tell = () => {
    frame = 0;
    if (latest) onMove(latest.clientX - start.clientX, latest.clientY - start.clientY, latest);
  };
  const stop = () => {
    controller.abort();
    cancelAnimationFrame(frame);
  };
  const cancel = () => {
    stop();
    if (hasMoved) onCancel();
  };

  const isOther = (event: PointerEvent) => event.pointerId !== start.pointerId;
  const move = (event: PointerEvent) => {
    if (isOther(event)) return;
    const distance = Math.hypot(event.clientX - start.clientX, event.clientY - start.clientY);
    hasMoved ||= distance > STEADY;
    if (!hasMoved) return;
    latest = event;
    if (frame === 0) frame = requestAnimationFrame(tell);
  };
  const release = (event: PointerEvent) => {
    if (isOther(event)) return;
    stop();
    // The place where it was let go counts, also when its frame had not come yet.
    if (frame !== 0) tell();
    if (hasMoved) onEnd();
    else onClick?.();
  };
  const press = (event: KeyboardEvent) => {
    if (event.key !== 'Escape') return;
    event.preventDefault();
    event.stopPropagation();
    cancel();
  };

  window.addEventListener('pointermove', move, { signal });
  window.addEventListener('pointerup', release, { signal });
  window.addEventListener('pointercancel', cancel, { signal });
  window.addEventListener('keydown', press, { signal, capture: true });
}
