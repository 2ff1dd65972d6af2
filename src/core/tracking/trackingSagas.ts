import { call, select, take } from 'typed-redux-saga';
import type { TrackedEvent } from '@/core/activity/appActivityRecords';
import { configSelector } from '@/core/activity/appActivitySelectors';
import type * as activity from '@/core/activity/appActivitySlice';
import { setConfig } from '@/core/activity/appActivitySlice';
import { describeError, withoutSecrets } from '@/core/errors/describeError';
import { coreHost, getIdentity } from '@/core/host/host';
import { writeError } from './consoleLines';
import { getGenericTrackingProps } from './genericProps';
import { gtmTrack } from './gtmTrack';
import * as loggers from './loggers';
import { sendReports } from './reportLane';
import type { TrackingRecord } from './trackingRecords';

type RecordLogger = (record: TrackingRecord) => Promise<unknown>;

// A report of this would come here again.
const tellConsole = (error: unknown) => writeError('Failed to log', describeError(error));

/** Builds the record of this moment and hands it to its logger. Never fails its caller. */
function deliver(logger: RecordLogger, payload: Record<string, unknown>) {
  try {
    const record = {
      ...getGenericTrackingProps(coreHost().getState().appActivity, getIdentity()),
      ...(withoutSecrets(payload) as object),
    } as TrackingRecord;
    logger(record).catch(tellConsole);
  } catch (error) {
    tellConsole(error);
  }
}

export function* trackEventSaga({ payload }: { payload: TrackedEvent }) {
  // Which events the support chat hears of stands in the configuration.
  if (!(yield* select(configSelector))) yield* take(setConfig);
  const config = yield* select(configSelector);
  deliver(record => gtmTrack(payload.event, record, config), payload.props ?? {});
}

export function* logSaga({ payload }: ReturnType<typeof activity.log>) {
  yield* call(deliver, loggers.log, payload);
}

export function* logErrorSaga({ payload }: ReturnType<typeof activity.logError>) {
  yield* call(deliver, loggers.logError, payload);
}

export function* processLogsQueueSaga() {
  yield* call(sendReports);
}
