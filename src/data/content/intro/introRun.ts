import type { CreateVeskState } from '@/data/content/open_vesk/createVeskState';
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
