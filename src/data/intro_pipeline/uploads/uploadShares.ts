import { useSyncExternalStore } from 'react';
import { useSelector } from 'react-redux';
import { introRunSelector } from '@/data/content/saving/introRun';

/** How much of each video has left, in whole percent, by the intro that it is for. */
const shares = new Map<string, number>();
const listeners = new Set<() => void>();

export function setUploadShare(introRun: string, percent: number | null) {
  if (shares.get(introRun) === (percent ?? undefined)) return;
  if (percent === null) shares.delete(introRun);
  else shares.set(introRun, percent);
  listeners.forEach(listener => listener());
}

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** Of the intro in front; undefined while nothing of it is on its way. */
export function useUploadShare() {
  const introRun = useSelector(introRunSelector);
  return useSyncExternalStore(subscribe, () => shares.get(introRun));
}
