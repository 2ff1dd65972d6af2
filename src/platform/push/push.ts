import * as Notifications from 'expo-notifications';
import { AppState } from 'react-native';
import { IS_ANDROID } from '@/platform/os';
import type { PushMessage, PushService } from './pushRecords';

/** iPhones keep the fields of a remote message in its trigger; `data` has its "body" alone. */
function dataOf({ content, trigger }: Notifications.NotificationRequest) {
  const isRemote = trigger && 'type' in trigger && trigger.type === 'push';
  return (isRemote && 'payload' in trigger && trigger.payload) || content.data || {};
}

const toMessage = ({ request }: Notifications.Notification): PushMessage => ({
  data: dataOf(request) as Record<string, string>,
  title: request.content.title ?? undefined,
  messageId: request.identifier,
});

const stopBy = (subscription: { remove(): void }) => () => subscription.remove();

export const push: PushService = {
  async getPermission() {
    const { granted, status } = await Notifications.getPermissionsAsync();
    return {
      // Android only tells whether the permission is there.
      isDetermined: IS_ANDROID ? granted : status !== 'undetermined',
      isEnabled: granted,
    };
  },
  requestPermission: async () => (await Notifications.requestPermissionsAsync()).granted,
  getToken: async () => String((await Notifications.getDevicePushTokenAsync()).data),
  async takeInitialMessage() {
    const response = Notifications.getLastNotificationResponse();
    if (!response) return null;
    Notifications.clearLastNotificationResponse();
    return toMessage(response.notification);
  },
  onOpened: listener =>
    stopBy(
      Notifications.addNotificationResponseReceivedListener(({ notification }) => {
        // Else it stays the one that "launched" the app, for whoever signs in next.
        Notifications.clearLastNotificationResponse();
        listener(toMessage(notification));
      }),
    ),
  onReceived: listener =>
    stopBy(
      Notifications.addNotificationReceivedListener(notification =>
        listener(toMessage(notification), AppState.currentState !== 'active'),
      ),
    ),
  onTokenRefresh: listener =>
    stopBy(Notifications.addPushTokenListener(({ data }) => listener(String(data)))),
};
