import { call, delay, put, race, select, take } from 'typed-redux-saga';
import { getSpeedTest } from '@/core/services/appServices';
import {
  configSelector,
  isIntroUploadingSelector,
  slowConnectionSelector,
} from './appActivitySelectors';
import { log, setConfig, setSlowConnection } from './appActivitySlice';

/** Waits between measurements, ms. */
const NEXT_ROUND = 5000;
const NEXT_ROUND_WHEN_SLOW = 10000;

/** While a new vesk's intro video waits to be uploaded: is the connection too slow for it? */
export function* testSlowConnection() {
  if (!(yield* select(configSelector))) yield* take(setConfig);
  for (;;) {
    let isSlow = false;
    try {
      isSlow = yield* measureSaga();
    } catch {
      // No connection at all is another notice's matter.
    }
    yield* delay(isSlow ? NEXT_ROUND_WHEN_SLOW : NEXT_ROUND);
  }
}

function* measureSaga() {
  const threshold = (yield* select(configSelector))?.slowConnectionThreshold;
  if (!threshold || !(yield* select(isIntroUploadingSelector))) return false;

  // The download competes with the upload: it ends with the measurement.
  const download = new AbortController();
  const { tooLate } = yield* race({
    arrived: call(getSpeedTest, download.signal),
    tooLate: delay(threshold),
  });
  download.abort();

  const isSlowConnection = tooLate === true;
  if (isSlowConnection !== (yield* select(slowConnectionSelector)).isSlowConnection) {
    yield* put(setSlowConnection({ isSlowConnection }));
    yield* put(log({ event: 'is_slow_connection' }));
  }
  return isSlowConnection;
}
