import { useSyncExternalStore } from 'react';

/** A value that parts of the editor's screen share and nobody saves, so that the store needn't know it. */
export function sharedValue<Value>(value: Value) {
  const listeners = new Set<() => void>();
  const subscribe = (listener: () => void) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  };
  const get = () => value;
  return {
    get,
    set(next: Value) {
      if (next === value) return;
      value = next;
      listeners.forEach(listener => listener());
    },
    use: () => useSyncExternalStore(subscribe, get),
  };
}
