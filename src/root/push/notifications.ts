import { applyExternalAction, logError, trackEvent } from '@/core/activity/appActivitySlice';
import { coreHost } from '@/core/host/host';
import { push } from '@/platform/push/push';
import type { PushMessage } from '@/platform/push/pushRecords';
import { PLATFORM } from '@/platform/os';
import { VesksApi } from '@/core/http/vesksApi';

/** The device gets the messages of whoever is signed in now. */
const registerNotificationToken = (token: string, os: string = PLATFORM) =>
  VesksApi.post(`/push-notifications/register/${os}/`, { registration_id: token });

let token: string | null = null;

const follow = (message: PushMessage) => coreHost().dispatch(applyExternalAction(message.data));

const TOLD = ['vesks_content_id', 'vesks_content_type', 'msg_type', 'topic', 'body', 'org_id'];

function reportOpened({ data, title, messageId }: PushMessage) {
  const props = {
    ...Object.fromEntries(TOLD.map(name => [name, data[name]])),
    title,
    fcm_device_token: token,
    fcm_message_id: messageId,
  };
  coreHost().dispatch(trackEvent({ event: 'push_notification_opened', props }));
}

const register = (registered: string) =>
  registerNotificationToken(registered).catch(error =>
    coreHost().dispatch(logError({ event: 'registerNotificationToken: error', error })),
  );

let isListening = false;

/** Once a launch: another round would act twice on every tap. */
function listen() {
  if (isListening) return;
  isListening = true;
  push.onOpened(message => {
    follow(message);
    reportOpened(message);
  });
  push.onReceived((_message, isBackground) =>
    coreHost().dispatch(
      trackEvent({ event: 'push_notification_received', props: { is_background: isBackground } }),
    ),
  );
  push.onTokenRefresh(next => {
    token = next;
    void register(next);
  });
}

/**
 * Sets the device up for push, when that is allowed, and registers it for whoever is signed in.
 * Runs at start, after each sign-in and after a sign-out; answers whether the device is registered.
 */
export async function initializeNotifications(): Promise<boolean> {
  let initial: PushMessage | null = null;
  try {
    // Also without permission, which may be given at any time in the system's settings.
    listen();
    initial = await push.takeInitialMessage();
    // Before the token, which a phone without a network doesn't get.
    if (initial) follow(initial);
    const { isEnabled } = await push.getPermission();
    token = isEnabled ? await push.getToken() : null;
    if (!token) return false;
    void register(token);
    return true;
  } catch (error) {
    coreHost().dispatch(logError({ event: 'initializeNotifications: error', error }));
    return false;
  } finally {
    if (initial) reportOpened(initial);
  }
}
