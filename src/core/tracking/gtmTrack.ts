import { analytics } from '@/platform/analytics/analytics';
import { sessionRecording } from '@/platform/session_recording/sessionRecording';
import type { AppConfig } from '@/core/activity/appActivityRecords';
import { logError } from '@/core/activity/appActivitySlice';
import { coreHost } from '@/core/host/host';
import { postEvent } from '@/core/services/appServices';
import { log } from './loggers';
import { supportChat } from './supportChat';
import type { TrackingRecord } from './trackingRecords';

/** The chat's own record of the user is refreshed this long after a listed event, ms. */
const REFRESH_AFTER = 1000;

const toStringValues = (record: object) =>
  Object.fromEntries(Object.entries(record).map(([name, value]) => [name, String(value)]));

let refresh: ReturnType<typeof setTimeout> | undefined;

async function tellSupportChat(event: string, record: TrackingRecord, config: AppConfig | null) {
  if (!config?.intercom?.eventsWhitelist?.includes(event)) return;
  clearTimeout(refresh);
  refresh = setTimeout(() => supportChat.updateUser(), REFRESH_AFTER);
  await supportChat.trackEvent(event, record);
}

async function tellRecording(event: string, record: TrackingRecord) {
  sessionRecording.customEvent('event', toStringValues({ ...record, event }));
}

/**
 * Hands a usage event to all who listen. Each failure becomes a record of its own; the promise ends
 * when all have been told.
 */
export function gtmTrack(event: string, record: TrackingRecord, config: AppConfig | null) {
  const told = [
    analytics.logEvent(event, record),
    postEvent({ ...record, event }),
    tellSupportChat(event, record, config),
    tellRecording(event, record),
  ].map(delivery =>
    delivery.catch(error => coreHost().dispatch(logError({ event: 'gtmTrack: error', error }))),
  );
  return Promise.all([...told, log({ ...record, event })]);
}
