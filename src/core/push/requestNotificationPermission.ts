import { push } from '@/platform/push/push';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { coreHost } from '@/core/host/host';

/** Lets the system ask the user; answers whether the device may show messages now. */
export async function requestNotificationPermission(): Promise<boolean> {
  const isOn = await push.requestPermission();
  coreHost().dispatch(
    trackEvent({ event: 'push_notification_permissions', props: { is_on: isOn } }),
  );
  return isOn;
}
