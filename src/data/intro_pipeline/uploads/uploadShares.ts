import isEqual from 'fast-deep-equal';
import { useSyncExternalStore } from 'react';
import { useSelector } from 'react-redux';
import { sharedValue } from '@/platform/lifecycle/sharedValue';
import { introRunSelector } from '@/data/content/intro/introRun';

export interface UploadShare {
  /** Whole, of what has left; null while it is still being made. */
  percent: number | null;
  /** Something has failed, and nothing more has left since. */
  isTryingAgain: boolean;
}

/** Whoever takes a video to the server. The intro that it is for gets another name when it is opened again. */
interface Run {
  introRun: string;
  veskId: number | null;
}

const shares = new Map<Run, UploadShare>();
/** How often they have changed. */
const changeCount = sharedValue(0);

export const tellUploadShares = () => changeCount.set(changeCount.get() + 1);

/** How far the video of a run is; null when nothing of it is on its way any more. */
export function setUploadShare(run: Run, changes: Partial<UploadShare> | null) {
  const before = shares.get(run);
  const after = changes && { percent: null, isTryingAgain: false, ...before, ...changes };
  if (after && isEqual(before, after)) return;
  if (after) shares.set(run, after);
  else shares.delete(run);
  tellUploadShares();
}

const useShareOf = (isMeant: (run: Run) => boolean) =>
  useSyncExternalStore(changeCount.subscribe, () => [...shares].find(([run]) => isMeant(run))?.[1]);

/** Of the intro in front; undefined while nothing of it is on its way. */
export function useUploadShare() {
  const current = useSelector(introRunSelector);
  return useShareOf(({ introRun }) => introRun === current);
}

/** Of any vesk. */
export const useVeskUploadShare = (id: number | undefined) =>
  useShareOf(({ veskId }) => id !== undefined && veskId === id);
