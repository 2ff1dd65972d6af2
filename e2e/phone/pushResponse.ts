import type { PhoneOs } from './PhoneSystem';

export interface PushMessage {
  title: string;
  /** As the backend sends it: "msg_type", "action" and ids. */
  data: Record<string, string>;
}

/**
 * A tapped message as Expo's package hands it over. On iPhones it takes the data of remote messages from their
 * "body" alone, if that is an object; all fields are in the trigger.
 */
export function pushResponse(os: PhoneOs, { title, data }: PushMessage) {
  const content = { title, body: data.body ?? null, data: os === 'ios' ? null : data };
  const trigger = { type: 'push', ...(os === 'ios' && { payload: data }) };
  return {
    actionIdentifier: 'expo.modules.notifications.actions.DEFAULT',
    notification: { date: Date.now(), request: { identifier: 'message-1', content, trigger } },
  };
}
