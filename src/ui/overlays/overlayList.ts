import { sharedValue } from '@/platform/lifecycle/sharedValue';

/**
 * What components ask a host to draw over the screen. Outside the store, since it holds elements.
 */
export function createOverlayList<Item extends { id: number }>() {
  const { get, set, subscribe, use } = sharedValue<readonly Item[]>([]);
  return {
    get,
    subscribe,
    use,
    /** Adds an item, or takes the place of the one with its id. */
    put: (item: Item) =>
      set(
        get().some(({ id }) => id === item.id)
          ? get().map(old => (old.id === item.id ? item : old))
          : [...get(), item],
      ),
    remove: (id: number) => {
      if (get().some(item => item.id === id)) set(get().filter(item => item.id !== id));
    },
  };
}

export type OverlayList<Item extends { id: number }> = ReturnType<typeof createOverlayList<Item>>;
