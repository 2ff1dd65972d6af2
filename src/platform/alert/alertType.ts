export interface AlertContent {
  title: string;
  message?: string;
  /** The first one leaves things as they are. */
  buttons: Array<{ text: string; onPress?: () => void }>;
}

export type ShowAlert = (alert: AlertContent) => void;
