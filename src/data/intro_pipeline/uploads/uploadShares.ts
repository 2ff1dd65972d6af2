import isEqual from 'fast-deep-equal';
import { useSyncExternalStore } from 'react';
import { useSelector } from 'react-redux';
import { introRunSelector } from '@/data/content/intro/introRun';

export interface UploadShare {
  /** Whole, of what has left. */
  percent: number;
  /** Something has failed, and nothing more has left since. */
  isTryingAgain: boolean;
}

/** Whoever takes a video to the server. The intro that it is for gets another name when it is opened again. */
interface Run {
  introRun: string;
}

const shares = new Map<Run, UploadShare>();
const listeners = new Set<() => void>();

export const tellUploadShares = () => listeners.forEach(listener => listener());

/** How far the video of a run is; null when nothing of it is on its way any more. */
export function setUploadShare(run: Run, changes: Partial<UploadShare> | null) {
  const before = shares.get(run);
  const after = changes && { percent: 0, isTryingAgain: false, ...before, ...changes };
  if (after && isEqual(before, after)) return;
  if (after) shares.set(run, after);
  else shares.delete(run);
  tellUploadShares();
}

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

const find = (introRun: string) => [...shares].find(([run]) => run.introRun === introRun)?.[1];

/** Of the intro in front; undefined while nothing of it is on its way. */
export function useUploadShare() {
  const introRun = useSelector(introRunSelector);
  return useSyncExternalStore(subscribe, () => find(introRun));
}
