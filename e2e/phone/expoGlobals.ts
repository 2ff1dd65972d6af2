import { randomUUID } from 'node:crypto';
import { expoModules } from './expoModules';
import type { PhoneSystem } from './PhoneSystem';
import { SharedObject } from './SharedObject';
import { standIns } from './standIn';

/** What Expo installs before the app's script begins. */
export function expoGlobals(system: PhoneSystem) {
  const { callable, emit, restart } = system;
  // All modules tell of their events by one way.
  const events = {
    __expo_module_name__: 'stand-in',
    addListener: (...args: unknown[]) => callable.RCTDeviceEventEmitter().addListener(...args),
    emit,
  };
  return {
    expo: {
      EventEmitter: SharedObject,
      NativeModule: SharedObject,
      SharedObject,
      SharedRef: SharedObject,
      modules: standIns(expoModules(system), system, events),
      getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
      uuidv4: randomUUID,
      reloadAppAsync: async () => restart(),
    },
  };
}
