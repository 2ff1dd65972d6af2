import type { UserRecord } from '@/data/accounts/userRecords';
import { monitoring } from '@/platform/monitoring/monitoring';
import { ENV } from '@/core/environment/environment';
import { settings } from '@/core/environment/settings';
import { describeError } from '@/core/errors/describeError';
import type { navigationRef } from '@/core/navigation/navigate';
import { writeError } from './consoleLines';

type Level = 'info' | 'error';

const RETRY_AFTER = 1000;
/** More than this would only grow while the service never starts. */
const MOST_PENDING = 1000;

let isStarted = false;
let pending: Array<[Level, string, object]> = [];

/** Starts the monitoring service, again each second until it works, and sends what has waited. */
export async function initDataDogRUM(): Promise<void> {
  try {
    await monitoring.start({
      clientToken: settings.monitoringToken,
      applicationId: settings.monitoringApplicationId,
      environment: ENV,
    });
  } catch (error) {
    writeError('initDataDogRUM error', describeError(error));
    setTimeout(initDataDogRUM, RETRY_AFTER);
    return;
  }
  isStarted = true;
  const waiting = pending;
  pending = [];
  for (const entry of waiting) void send(...entry);
}

const send = (...entry: [Level, string, object]) => monitoring.log(...entry).catch(() => undefined);

export async function logToMonitoring(level: Level, event: string, data: object) {
  if (isStarted) await send(level, event, data);
  else if (pending.length < MOST_PENDING) pending.push([level, event, data]);
}

/** Tells the monitoring service who is signed in; without a user, nobody. */
export function datadogSetUser(user?: UserRecord | null) {
  const name =
    user && (user.first_name || user.last_name)
      ? `${user.first_name} ${user.last_name}`
      : user?.full_name;
  monitoring
    .setUser(user ? { ...user, id: String(user.id), name } : {})
    .catch(error => writeError('datadogSetUser error', describeError(error)));
}

/** Tells the monitoring service of each screen that is opened; answers how to stop. */
export function startTrackingViews(navigation: typeof navigationRef) {
  let shown: string | undefined;
  const look = () => {
    const name = navigation.getCurrentRoute()?.name;
    if (name && name !== shown) monitoring.trackView(name);
    shown = name;
  };
  look();
  return navigation.addListener('state', look);
}
