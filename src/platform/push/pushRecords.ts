export interface PushMessage {
  /** The external action, with "topic", "body" and "org_id" for tracking. */
  data: Record<string, string>;
  title?: string;
  messageId?: string;
}

interface PushPermission {
  isDetermined: boolean;
  isEnabled: boolean;
}

type Stop = () => void;

/** The push-messaging service. */
export interface PushService {
  getPermission(): Promise<PushPermission>;
  /** Asks the user; answers whether push is allowed now. */
  requestPermission(): Promise<boolean>;
  getToken(): Promise<string | null>;
  /** The message whose tap launched the app, once. */
  takeInitialMessage(): Promise<PushMessage | null>;
  onOpened(listener: (message: PushMessage) => void): Stop;
  onReceived(listener: (message: PushMessage, isBackground: boolean) => void): Stop;
  onTokenRefresh(listener: (token: string) => void): Stop;
}
