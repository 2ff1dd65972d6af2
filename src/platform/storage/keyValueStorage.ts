export interface DeviceStorage {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
}

/** Listens to what other tabs of the browser change; answers how to stop. */
export type OnStoredElsewhere = (key: string, listener: () => void) => () => void;
