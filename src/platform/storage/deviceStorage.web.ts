import { isWeb } from '@/platform/os';
import type { DeviceStorage } from './keyValueStorage';

// Web app and phone app share one origin in development: each keeps its own records.
const named = (key: string) => (isWeb ? key : `phone:${key}`);

// Browsers may forbid storage: that is a rejected promise here, not a thrown error.
export const deviceStorage: DeviceStorage = {
  getItem: async key => localStorage.getItem(named(key)),
  setItem: async (key, value) => localStorage.setItem(named(key), value),
  removeItem: async key => localStorage.removeItem(named(key)),
};
