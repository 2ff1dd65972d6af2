import { call, put, type SagaGenerator } from 'typed-redux-saga';
import { logError } from '@/core/activity/appActivitySlice';
import { type KeptSave, saveBegun, saveEnded, saveRefused } from './keptSaves';

/** The notice that offers another try tells it. */
export function* refuseSave(workflow: string, kept: KeptSave, error: unknown) {
  yield* put(logError({ event: `${workflow}: error`, error }));
  yield* put(saveRefused(kept, error));
}

/** Keeps a save until the server has it. Answers what came of it, or nothing when it was refused. */
export function* untilSaved<Saved>(
  workflow: string,
  kept: KeptSave,
  save: () => SagaGenerator<Saved>,
): SagaGenerator<{ saved: Saved } | undefined> {
  yield* put(saveBegun(kept));
  try {
    const saved = yield* save();
    yield* put(saveEnded(kept));
    return { saved };
  } catch (error) {
    yield* call(refuseSave, workflow, kept, error);
    return undefined;
  }
}
