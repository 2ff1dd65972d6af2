const listeners: Array<() => boolean> = [];

export function onBackPress(listener: () => boolean): () => void {
  listeners.push(listener);
  return () => {
    const index = listeners.lastIndexOf(listener);
    if (index >= 0) listeners.splice(index, 1);
  };
}

export function pressBack(): boolean {
  return [...listeners].reverse().some(listener => listener());
}
