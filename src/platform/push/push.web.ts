import { isWeb } from '@/platform/os';
import type { PushMessage, PushService } from './pushRecords';

type Opened = (message: PushMessage) => void;
type Received = (message: PushMessage, isBackground: boolean) => void;

const opened = new Set<Opened>();
const received = new Set<Received>();
/** Opened before the app listened, as when its tap launches a phone's app. */
let initial: PushMessage | null = null;
let permission: 'unknown' | 'granted' | 'denied' = isWeb ? 'denied' : 'unknown';

const listen =
  <Listener>(to: Set<Listener>) =>
  (listener: Listener) => {
    to.add(listener);
    return () => void to.delete(listener);
  };

// The phone app in a browser: messages are sent by hand, from the console or a test.
const byHand = {
  open(message: PushMessage) {
    if (opened.size === 0) initial = message;
    else opened.forEach(listener => listener(message));
  },
  receive: (message: PushMessage, isBackground = false) =>
    received.forEach(listener => listener(message, isBackground)),
  setPermission: (to: typeof permission) => {
    permission = to;
  },
};
if (!isWeb) Object.assign(globalThis, { __VESKS_PUSH__: byHand });

export const push: PushService = {
  getPermission: async () => ({
    isDetermined: permission !== 'unknown',
    isEnabled: permission === 'granted',
  }),
  async requestPermission() {
    if (permission === 'unknown') permission = 'granted';
    return permission === 'granted';
  },
  getToken: async () => 'browser',
  async takeInitialMessage() {
    const message = initial;
    initial = null;
    return message;
  },
  onOpened: listen(opened),
  onReceived: listen(received),
  onTokenRefresh: () => () => undefined,
};
