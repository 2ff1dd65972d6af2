import { useSyncExternalStore } from 'react';

/**
 * What components ask a host to draw over the screen. Outside the store, since it holds elements.
 */
export function createOverlayList<Item extends { id: number }>() {
  let items: readonly Item[] = [];
  const listeners = new Set<() => void>();
  const change = (next: readonly Item[]) => {
    items = next;
    listeners.forEach(listener => listener());
  };
  return {
    get: () => items,
    /** Adds an item, or takes the place of the one with its id. */
    put: (item: Item) =>
      change(
        items.some(({ id }) => id === item.id)
          ? items.map(old => (old.id === item.id ? item : old))
          : [...items, item],
      ),
    remove: (id: number) => {
      if (items.some(item => item.id === id)) change(items.filter(item => item.id !== id));
    },
    subscribe: (listener: () => void) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}

export type OverlayList<Item extends { id: number }> = ReturnType<typeof createOverlayList<Item>>;

export const useOverlayList = <Item extends { id: number }>(list: OverlayList<Item>) =>
  useSyncExternalStore(list.subscribe, list.get, list.get);
