type Listener = (...args: unknown[]) => void;

/** What Expo's packages build upon: a native object, such as a player, that tells of its events. */
export class SharedObject {
  private readonly listeners = new Map<string, Set<Listener>>();

  addListener(event: string, listener: Listener) {
    const listeners = this.listeners.get(event) ?? new Set();
    this.listeners.set(event, listeners.add(listener));
    return { remove: () => listeners.delete(listener) };
  }

  emit(event: string, ...args: unknown[]) {
    this.listeners.get(event)?.forEach(listener => listener(...args));
  }

  release() {
    this.listeners.clear();
  }
}
