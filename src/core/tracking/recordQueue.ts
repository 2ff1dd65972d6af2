import { describeError } from '@/core/errors/describeError';
import { writeError } from './consoleLines';
import type { TrackingRecord } from './trackingRecords';

export type RecordLogger = (record: TrackingRecord) => Promise<unknown>;

interface Entry {
  logger: RecordLogger;
  record: TrackingRecord;
}

const queue: Entry[] = [];
let isDraining = false;

/** While older records leave, new ones go behind them. */
export const mustQueue = () => isDraining;

export function queueRecord(logger: RecordLogger, record: TrackingRecord) {
  queue.push({ logger, record });
}

/** Sends what waits, one after the other in its order; one drain at a time. */
export async function drainRecords(isOnline: () => boolean) {
  if (isDraining) return;
  isDraining = true;
  try {
    while (queue.length > 0 && isOnline()) {
      const { logger, record } = queue.shift()!;
      await sendRecord(logger, record);
    }
  } finally {
    isDraining = false;
  }
}

/** A record whose answer never comes must not hold back those behind it, ms. */
const LONGEST_WAIT = 5000;

/** Never fails its caller. */
export async function sendRecord(logger: RecordLogger, record: TrackingRecord) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const enough = new Promise(resolve => {
    timer = setTimeout(resolve, LONGEST_WAIT);
  });
  try {
    await Promise.race([logger(record), enough]);
  } catch (error) {
    writeError('Failed to log', describeError(error));
  } finally {
    clearTimeout(timer);
  }
}
