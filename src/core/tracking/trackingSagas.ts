import { call, select, take } from 'typed-redux-saga';
import { isWeb } from '@/platform/os';
import { EAppState, type TrackedEvent } from '@/core/activity/appActivityRecords';
import { configSelector } from '@/core/activity/appActivitySelectors';
import type * as activity from '@/core/activity/appActivitySlice';
import { setConfig, type AppActivityState } from '@/core/activity/appActivitySlice';
import { describeError, withoutSecrets } from '@/core/errors/describeError';
import { coreHost, getIdentity } from '@/core/host/host';
import { writeError } from './consoleLines';
import { getGenericTrackingProps } from './genericProps';
import { gtmTrack } from './gtmTrack';
import * as loggers from './loggers';
import { drainRecords, mustQueue, queueRecord, sendRecord, type RecordLogger } from './recordQueue';
import type { TrackingRecord } from './trackingRecords';

const getActivity = () => (coreHost().getState() as { appActivity: AppActivityState }).appActivity;

/** Builds the record of this moment and sends it, or keeps it until the app is online and seen. */
function deliver(logger: RecordLogger, payload: Record<string, unknown>) {
  try {
    const activity = getActivity();
    const record = {
      ...getGenericTrackingProps(activity, getIdentity()),
      ...(withoutSecrets(payload) as object),
    } as TrackingRecord;
    const { isConnected, appState } = activity;
    const isSeen = isWeb || appState === EAppState.active || appState === EAppState.launch;
    if (isConnected && isSeen && !mustQueue()) void sendRecord(logger, record);
    else queueRecord(logger, record);
  } catch (error) {
    // A report of this would come here again.
    writeError('Failed to log', describeError(error));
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

const isOnline = () => {
  const { isConnected, appState } = getActivity();
  return isConnected === true && (isWeb || appState === EAppState.active);
};

export function* processLogsQueueSaga() {
  yield* call(drainRecords, isOnline);
}
