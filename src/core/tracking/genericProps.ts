import { Dimensions } from 'react-native';
import { deviceInfo } from '@/platform/device/deviceInfo';
import { getNetworkState } from '@/platform/network/network';
import { PLATFORM } from '@/platform/os';
import type { AppActivityState } from '@/core/activity/appActivitySlice';
import { APP_VERSION, IS_PROD } from '@/core/environment/environment';
import type { Identity } from '@/core/host/host';
import { sessionId } from '@/core/http/sessionId';

let deviceId = '';
/** Asked once a start: records don't wait for it. */
export const readDeviceId = () =>
  deviceInfo.uniqueId().then(
    id => {
      deviceId = id;
    },
    () => undefined,
  );

let eventCounter = 0;

function userProps({ user, organization, leadName, organizationCreatedAt }: Identity) {
  return {
    ...(user && {
      vesks_user_id: user.id,
      username: `${user.first_name} ${user.last_name}`,
      user_email: user.email,
    }),
    ...(organization.id !== undefined && {
      org_id: organization.id,
      org_name: organization.name,
      lead_name: leadName,
      org_create_date: organizationCreatedAt,
    }),
  };
}

/** What every record says of this moment: who, where, which device, which connection. */
export function getGenericTrackingProps(activity: AppActivityState, identity: Identity) {
  const now = new Date();
  const { width, height } = Dimensions.get('window');
  const { ip, carrier, type } = getNetworkState();
  eventCounter += 1;
  return {
    ip,
    carrier,
    device_unique_identifier: deviceId,
    has_notch: deviceInfo.hasNotch,
    has_dynamic_island: deviceInfo.hasDynamicIsland,
    // Height first.
    device_screen_size: `${height}x${width}`,
    connectivity_state: type,
    version: APP_VERSION,
    app_version: APP_VERSION,
    app_env: IS_PROD ? 'prod' : 'staging',
    across_sessions_id: activity.acrossSessionsId,
    vesks_session_id: sessionId,
    ...userProps(identity),
    is_connected: activity.isConnected,
    app_state: activity.appState,
    date_utc: now.toISOString(),
    timestamp: now.getTime(),
    // Of a launch, all kinds together.
    event_counter: eventCounter,
    is_slow_connection: activity.slowConnection.isSlowConnection,
    platform: PLATFORM,
    origin: 'native',
  };
}
