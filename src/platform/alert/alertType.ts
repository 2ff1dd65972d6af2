export interface AlertContent {
  title: string;
  message?: string;
  /** The first one leaves things as they are. */
  buttons: Array<{
    text: string;
    onPress?: () => void;
    /** Something is lost with it. */
    isDangerous?: boolean;
  }>;
}

export type ShowAlert = (alert: AlertContent) => void;
