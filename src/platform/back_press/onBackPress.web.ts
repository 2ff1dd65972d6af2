const listeners: Array<() => boolean> = [];
const watchers = new Set<() => void>();

const tellWatchers = () => watchers.forEach(watcher => watcher());

export function onBackPress(listener: () => boolean): () => void {
  listeners.push(listener);
  tellWatchers();
  return () => {
    const index = listeners.lastIndexOf(listener);
    if (index < 0) return;
    listeners.splice(index, 1);
    tellWatchers();
  };
}

/** Lets the listeners answer for a press of the browser's Back button, the newest first. */
export function pressBack(): boolean {
  return [...listeners].reverse().some(listener => listener());
}

export const countBackListeners = () => listeners.length;

export function onBackListenersChange(watcher: () => void): () => void {
  watchers.add(watcher);
  return () => watchers.delete(watcher);
}
