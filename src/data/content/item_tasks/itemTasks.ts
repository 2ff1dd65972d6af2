import type { Failure } from '@/core/errors/failureOf';

/** Work in the background that the cards of vesks and playlists show. */
export const EInProgressTask = { CLONE: 'CLONE' } as const;
export type EInProgressTask = (typeof EInProgressTask)[keyof typeof EInProgressTask];

export const EInProgressStatus = {
  IN_PROGRESS: 'IN_PROGRESS',
  ERROR: 'ERROR',
  SUCCESS: 'SUCCESS',
} as const;
export type EInProgressStatus = (typeof EInProgressStatus)[keyof typeof EInProgressStatus];

export interface InProgressTaskEntry {
  /** Names one run: an older run finds another id here and leaves the card alone. */
  taskId: string;
  status: EInProgressStatus;
  errorCodes?: string[];
}

export type InProgressMap = Record<number, Partial<Record<EInProgressTask, InProgressTaskEntry>>>;

export interface InProgressChange {
  itemId: number;
  task: EInProgressTask;
  taskId: string;
  /** Null takes the marker away. */
  status?: EInProgressStatus | null;
  errorCodes?: string[];
}

export interface ItemLoadingState {
  isLoading: boolean;
  error: Failure | null;
}

/** Changes the map in place: for reducers. */
export function setItemInProgress(
  map: InProgressMap,
  { itemId, task, taskId, status, errorCodes }: InProgressChange,
) {
  if (status) {
    map[itemId] = { ...map[itemId], [task]: { taskId, status, errorCodes } };
    return;
  }
  delete map[itemId]?.[task];
  if (Object.keys(map[itemId] ?? {}).length === 0) delete map[itemId];
}
