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
  /** Nobody needs to answer any more: where the app draws the dialog itself, it goes by itself. */
  isOutdated?: () => boolean;
}

export type ShowAlert = (alert: AlertContent) => void;
