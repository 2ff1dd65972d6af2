const held = new Set<string>();

/** A phone runs the app once: what is under way in it needs to be known here only. */
export function holdLock(name: string) {
  held.add(name);
  return () => void held.delete(name);
}

export const isLockHeld = async (name: string) => held.has(name);
