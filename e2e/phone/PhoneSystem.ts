import type { Fabric } from './Fabric';
import type { PhoneEngine } from './PhoneEngine';

export type PhoneOs = 'android' | 'ios';

export interface Call {
  /** Such as "ExpoHaptics.notificationAsync". */
  name: string;
  args: unknown[];
}

/** What the stand-ins of native modules work with. */
export interface PhoneSystem {
  os: PhoneOs;
  backend: string;
  engine: PhoneEngine;
  fabric: Fabric;
  /** What the device keeps between two launches. */
  stored: Map<string, string>;
  secured: Map<string, string>;
  /** The link that launched the app. */
  link: string | null;
  /** The push message whose tap launched it, as the system hands it over. */
  pushResponse: object | null;
  /** What the app's script offers to the system, by name. */
  callable: Record<string, () => { [name: string]: (...args: unknown[]) => unknown }>;
  /** Tells the app's listeners of an event. */
  emit: (event: string, ...args: unknown[]) => void;
  /** Keeps what a native module was asked for. */
  note: (call: Call) => void;
  /** The app has failed: every further step of the journey says so. */
  fail: (reason: string) => Error;
}
