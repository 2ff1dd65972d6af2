import { useSyncExternalStore } from 'react';

/** Where a video is, outside React's state: four times a second only what shows it is drawn anew. */
export interface PlayerPosition {
  /** In seconds. */
  get(): number;
  set(seconds: number): void;
  subscribe(listener: () => void): () => void;
}

export function createPlayerPosition(): PlayerPosition {
  const listeners = new Set<() => void>();
  let position = 0;
  return {
    get: () => position,
    set(seconds) {
      if (seconds === position) return;
      position = seconds;
      listeners.forEach(listener => listener());
    },
    subscribe(listener) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}

/** What a component makes of the position; it is drawn again when that changes. */
export const usePlayerPosition = <Value extends string | number>(
  position: PlayerPosition,
  look: (seconds: number) => Value,
) => useSyncExternalStore(position.subscribe, () => look(position.get()));
