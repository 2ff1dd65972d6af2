/** Does the latest of the things it is given, at most one in so many ms; the first one at once. */
export function atIntervals(ms: number) {
  let waiting: (() => void) | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const flush = () => {
    const run = waiting;
    waiting = undefined;
    run?.();
  };
  const next = (run: () => void) => {
    waiting = run;
    if (timer !== undefined) return;
    flush();
    timer = setTimeout(() => {
      timer = undefined;
      if (waiting) next(waiting);
    }, ms);
  };
  return {
    next,
    /** What still waits is done now. */
    flush,
    /** What still waits is done no more. */
    drop: () => void (waiting = undefined),
  };
}
