import { fillDemoAnswers } from '../demo/fillDemoAnswers';
import { fillDemoContent } from '../demo/fillDemoContent';
import type { Backend } from '../server/Backend';
import { Refusal } from '../server/Refusal';
import { fillDemoVideos } from '../video_editor/demo/fillDemoVideos';
import { fillDemoAccounts } from './demoAccounts';
import { fillEmptyAccounts } from './emptyAccounts';

type Fill = (backend: Backend) => void;

/** Each folder adds its fillers; later ones build on the records of earlier ones. */
const scenarios = new Map<string, Fill[]>([
  ['demo', [fillDemoAccounts, fillDemoContent, fillDemoAnswers, fillDemoVideos]],
  ['empty', [fillEmptyAccounts]],
]);

/** Drops everything and starts anew with the records of a scenario. */
export function fillScenario(name: string, backend: Backend) {
  const fillers = scenarios.get(name);
  if (!fillers) {
    throw new Refusal(
      404,
      `There is no scenario "${name}", only: ${[...scenarios.keys()].join(', ')}.`,
    );
  }
  backend.timers.clear();
  backend.store.clear();
  backend.files.clear();
  for (const fill of fillers) fill(backend);
}
