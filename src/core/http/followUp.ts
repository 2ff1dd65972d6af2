import { CANCEL } from '@/core/workflows/CANCEL';

/** Browsers open six connections to a host. */
const MAX_AT_ONCE = 4;

let running = 0;
const waiting: (() => void)[] = [];

/**
 * Sends a request that only completes what a list shows already. All of them together get a few
 * places, so that the next page and the user's own requests never queue behind them. A workflow that
 * is cancelled takes its waiting requests back.
 */
export function followUp<Answer>(request: () => Promise<Answer>): Promise<Answer> {
  let start = () => {};
  const answer = new Promise<void>(resolve => {
    start = resolve;
  })
    .then(request)
    .finally(() => {
      running -= 1;
      next();
    });
  waiting.push(start);
  next();
  return Object.assign(answer, {
    [CANCEL]() {
      const place = waiting.indexOf(start);
      if (place >= 0) waiting.splice(place, 1);
    },
  });
}

function next() {
  while (running < MAX_AT_ONCE && waiting.length) {
    running += 1;
    waiting.shift()?.();
  }
}
