import axios, { type AxiosAdapter, getAdapter } from 'axios';
import { onBackground } from '@/platform/lifecycle/onBackground';
import { inBrowser } from '@/platform/os';

/** A report whose answer doesn't come must not hold back those behind it, ms. */
const LONGEST_WAIT = 5000;

let last: Promise<unknown> = Promise.resolve();
const waiting = new Set<() => void>();
// The page may be closed any time then: what waits leaves at once, and outlives it.
if (inBrowser) onBackground(() => waiting.forEach(hurry => hurry()));

const adapter: AxiosAdapter = config => {
  const turn = new Promise<'fetch' | undefined>(send => {
    const hurry = () => send('fetch');
    waiting.add(hurry);
    void last.then(() => {
      waiting.delete(hurry);
      send(undefined);
    });
  });
  const answer = turn.then(way => getAdapter(way ?? axios.defaults.adapter)(config));
  const enough = () => new Promise(resolve => setTimeout(resolve, LONGEST_WAIT));
  last = last.then(() => Promise.race([answer.catch(() => undefined), enough()]));
  return answer;
};

/**
 * Reports are sent one after the other. Browsers open six connections to a host: with one for all reports,
 * what the user waits for never queues behind them.
 */
export const reportLane = { adapter, fetchOptions: { keepalive: true } };
