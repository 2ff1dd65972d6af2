import type { Fabric } from './Fabric';
import type { PhoneEngine } from './PhoneEngine';

export type PhoneOs = 'android' | 'ios';

export interface Call {
  /** Such as "ExpoHaptics.notificationAsync". */
  name: string;
  args: unknown[];
}

export type Bytes = Uint8Array<ArrayBuffer>;

/** What outlives the app's end. */
export interface Device {
  os: PhoneOs;
  stored: Map<string, string>;
  /** iPhones keep it when the app is deleted, too. */
  secured: Map<string, string>;
  /** Files by their whole address. */
  disk: Map<string, Bytes>;
  /** The film that its owner picks in the gallery. */
  film?: Bytes;
  /** Such as "he-IL". */
  language: string;
  /** The layout runs from right to left. */
  isRtl: boolean;
  /** Who signs in where a page of a provider asks. */
  email: string;
}

/** A dialog of the system's, over the app. */
export interface SystemDialog {
  texts: string[];
  buttons: { text: string; press: () => void }[];
}

/** What the stand-ins of native modules work with. */
export interface PhoneSystem {
  device: Device;
  backend: string;
  engine: PhoneEngine;
  fabric: Fabric;
  /** The link that opened the app last, until the app has it forgotten. */
  link: string | null;
  /** The push message that was tapped last, as the system hands it over. */
  pushResponse: object | null;
  /** What the app's script offers to the system, by name. */
  callable: Record<string, () => { [name: string]: (...args: unknown[]) => unknown }>;
  /** Tells the app's listeners of an event. */
  emit: (event: string, ...args: unknown[]) => void;
  /** Keeps what a native module was asked for. */
  note: (call: Call) => void;
  show: (dialog: SystemDialog) => void;
  /** Android's, when the app leaves its Back to the system: the script lives on. */
  closeScreen: () => void;
  /** Runs the app's script anew. */
  restart: () => void;
  /** The app has failed: every further step of the journey says so. */
  fail: (reason: string) => Error;
}
