/** Names must not begin with "-", as ids may. */
const lockOf = (name: string) => `vesks ${name}`;

/** Tells all tabs of the browser that something is under way in one of them. Gives the way to let go. */
export function holdLock(name: string) {
  let letGo = () => {};
  const over = new Promise<void>(resolve => {
    letGo = resolve;
  });
  void navigator.locks?.request(lockOf(name), () => over);
  return () => void letGo();
}

/** A closed or reloaded tab holds nothing any more. */
export async function isLockHeld(name: string) {
  const { held = [] } = (await navigator.locks?.query()) ?? {};
  return held.some(lock => lock.name === lockOf(name));
}
