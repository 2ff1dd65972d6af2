const holders = new Set<symbol>();

const ask = (event: BeforeUnloadEvent) => event.preventDefault();

/**
 * While work is unsaved the browser asks before it closes or reloads the page. Returns the way to
 * let go; the last one to do so ends the asking.
 */
export function askBeforeLeaving(): () => void {
  const holder = Symbol('unsaved work');
  if (holders.size === 0) window.addEventListener('beforeunload', ask);
  holders.add(holder);
  return () => {
    holders.delete(holder);
    if (holders.size === 0) window.removeEventListener('beforeunload', ask);
  };
}
