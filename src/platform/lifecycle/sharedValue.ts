import { useSyncExternalStore } from 'react';

/** A value that components share and nobody saves, so that the store needn't know it. */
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
    subscribe,
    use: () => useSyncExternalStore(subscribe, get, get),
    /** What a component makes of the value; it is drawn again when that changes. */
    useOf: <Seen extends string | number | boolean | undefined>(look: (value: Value) => Seen) =>
      useSyncExternalStore(subscribe, () => look(value)),
  };
}

export type SharedValue<Value> = ReturnType<typeof sharedValue<Value>>;
