import { isWeb } from '@/platform/os';
import { sessionRecording } from '@/platform/session_recording/sessionRecording';
import { BASE_BACKEND_URL, IS_PROD } from '@/core/environment/environment';
import { plainApi } from '@/core/http/plainApi';
import { writeError, writeLine } from './consoleLines';
import { logToMonitoring } from './monitoringLog';
import { reportLane } from './reportLane';
import { ELogType, type TrackingRecord } from './trackingRecords';

/** Its failures are invisible: reports must never disturb. */
const vesksCrmTrack = (record: object) =>
  plainApi
    .post(`${BASE_BACKEND_URL}/api/common_services/crm/track`, record, reportLane)
    .catch(() => undefined);

/** Throws for what can't be sent; fields without a value are gone afterwards. */
const asSent = (record: TrackingRecord) => JSON.parse(JSON.stringify(record)) as TrackingRecord;

const eventName = ({ event }: TrackingRecord, kind: ELogType) =>
  typeof event === 'string' ? event : kind;

/** The informational logger. */
export async function log(record: TrackingRecord) {
  const sent = asSent(record);
  if (!IS_PROD) {
    if (isWeb) writeLine(record.event, record.data);
    else writeLine('Logging:', record.event, record.data);
  }
  const crm = vesksCrmTrack({ ...sent, logType: ELogType.log });
  await logToMonitoring('info', eventName(record, ELogType.log), sent);
  await crm;
}

/** The error logger. */
export async function logError(record: TrackingRecord) {
  const sent = asSent(record);
  const name = eventName(record, ELogType.error);
  sessionRecording.customEvent('error', sent);
  writeError(isWeb ? name : `Logging error: ${name}`, sent.error ?? sent.data);
  const crm = vesksCrmTrack({ ...sent, logType: ELogType.error });
  await logToMonitoring('error', name, sent);
  await crm;
}
