import axios, { type AxiosAdapter, type AxiosError, getAdapter } from 'axios';
import { EAppState } from '@/core/activity/appActivityRecords';
import { coreHost } from '@/core/host/host';
import type { Asked } from '@/core/http/vesksApi';
import { onBackground } from '@/platform/lifecycle/onBackground';
import { inBrowser, isWeb } from '@/platform/os';

/** A report whose answer doesn't come must not hold back those behind it, ms. */
const LONGEST_WAIT = 5000;
/** A lost connection is noticed some time after the request that it has cut off, ms. */
const NOTICED_AFTER = 1000;
/** Browsers let requests of 64 KB in all outlive their page. */
const MOST_OUTLIVING = 60_000;

const waiting: Array<() => Promise<unknown>> = [];
let isSending = false;
let outliving = 0;

const isConnected = () => coreHost().getState().appActivity.isConnected;
const isSeen = () => {
  const { appState } = coreHost().getState().appActivity;
  return isWeb || appState === EAppState.active || appState === EAppState.launch;
};

/** Sends what waits, one after the other, while the app is online and seen. */
export async function sendReports() {
  if (isSending) return;
  isSending = true;
  while (waiting.length > 0 && isConnected() && isSeen()) {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const enough = new Promise(resolve => {
      timer = setTimeout(resolve, LONGEST_WAIT);
    });
    await Promise.race([waiting.shift()!(), enough]);
    clearTimeout(timer);
  }
  isSending = false;
}

// The app may be ended any time then: what waits leaves at once.
onBackground(() => {
  if (isConnected()) for (const send of waiting.splice(0)) void send();
});

const send: AxiosAdapter = async config => {
  if (!inBrowser) return getAdapter(axios.defaults.adapter)(config);
  const { size } = new Blob([config.data]);
  const keepalive = outliving + size < MOST_OUTLIVING;
  if (keepalive) outliving += size;
  try {
    return await getAdapter('fetch')({
      ...config,
      fetchOptions: { keepalive, priority: 'low' },
    });
  } finally {
    if (keepalive) outliving -= size;
  }
};

const adapter: AxiosAdapter = config =>
  new Promise((resolve, reject) => {
    const attempt = (isLast: boolean) => () =>
      send(config).then(resolve, async (error: AxiosError) => {
        if (isLast || error.response) return reject(error);
        await new Promise(noticed => setTimeout(noticed, NOTICED_AFTER));
        waiting.unshift(attempt(true));
        void sendReports();
      });
    waiting.push(attempt(false));
    void sendReports();
  });

/**
 * The one way of reports to the server: one at a time, as browsers open six connections to a host. What the
 * user waits for never queues behind them.
 */
export const reportLane: Partial<Asked> = { adapter, isReport: true };
