import { isWeb } from '@/platform/os';
import type { DeviceStorage, OnStoredElsewhere } from './keyValueStorage';

// Web app and phone app share one origin in development: each keeps its own records.
const named = (key: string) => (isWeb ? key : `phone:${key}`);

// Browsers may forbid storage: that is a rejected promise here, not a thrown error.
export const deviceStorage: DeviceStorage = {
  getItem: async key => localStorage.getItem(named(key)),
  setItem: async (key, value) => localStorage.setItem(named(key), value),
  removeItem: async key => localStorage.removeItem(named(key)),
};

export const onStoredElsewhere: OnStoredElsewhere = (key, listener) => {
  // Without a key the whole storage was emptied.
  const look = (change: StorageEvent) => {
    if (change.key === null || change.key === named(key)) listener();
  };
  globalThis.addEventListener('storage', look);
  return () => globalThis.removeEventListener('storage', look);
};
