import { select, take } from 'typed-redux-saga';
import { createVeskSelector } from '@/data/content/open_vesk/createVeskSelectors';
import type { CreateVeskState } from '@/data/content/open_vesk/createVeskState';
import { EIntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';
import type { VeskState } from '@/data/content/vesks/veskSlice';

interface Root {
  vesk: VeskState;
  createVesk: CreateVeskState;
}

/**
 * Names the intro being worked on. It changes when the intro is replaced or another vesk is opened,
 * not when a new vesk gets its id: a run notes it at its start and compares after every slow step.
 */
export const introRunSelector = ({ vesk, createVesk }: Root) =>
  `${vesk.selectedVeskNumber}/${createVesk.introMediaProcessingStatus.counter}`;

export const isIntroRun = (introRun: string) => (state: Root) =>
  introRunSelector(state) === introRun;

/**
 * The task of the intro video whose upload is under way. Throws when the upload fails or its intro
 * is given up, so that no save waits on for the video of another vesk.
 */
export function* waitForIntroTask() {
  const introRun = yield* select(introRunSelector);
  for (;;) {
    const { taskId, introMediaProcessingStatus: status } = yield* select(createVeskSelector);
    const isCurrent = yield* select(isIntroRun(introRun));
    if (!isCurrent || status.all === EIntroMediaProcessingStatus.ERROR) {
      throw new Error('The intro video has not been uploaded');
    }
    if (taskId) return taskId;
    yield* take('*');
  }
}
