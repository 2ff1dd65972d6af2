import { call, select, type SagaGenerator } from 'typed-redux-saga';
import { untilSignOut } from '@/accounts/session/signInAttempt';
import { reported } from '@/app/core/workflows/reported';
import type { SectionSave } from '@/content/create_vesk/createVeskActions';
import { createVeskSaga } from './createVeskSaga';
import { inTurn } from './inTurn';
import { showFailure } from './showFailure';

interface Content {
  workflow: string;
  save(veskId: number, data: unknown): SagaGenerator<boolean>;
  veskId: number;
  data: unknown;
}

function* attempt({ workflow, save, veskId, data }: Content): SagaGenerator<boolean> {
  try {
    return yield* save(veskId, data);
  } catch (error) {
    yield* call(showFailure, workflow, error);
    return false;
  }
}

/**
 * For the workflows that save and delete one section of a vesk: those of one vesk run in turn, and a
 * new vesk is created first. The callbacks tell the creator's screen the end: `callback` when the
 * workflow answers that the vesk is still the one on screen, else `onError`.
 */
export function sectionSaves() {
  const saveInTurn = inTurn(attempt);

  return <Data, P extends SectionSave, Root>(
    workflow: string,
    save: (veskId: number, data: Data) => SagaGenerator<boolean>,
    /** What is saved, as it is at the tap. */
    dataOf: (state: Root, payload: P) => Data,
  ) =>
    untilSignOut(
      reported(workflow, function* takeSave({ payload }: { payload: P }): SagaGenerator<void> {
        const { callback, onError } = payload;
        const data = yield* select((state: Root) => dataOf(state, payload));
        let { veskId } = payload;
        try {
          veskId ??= (yield* call(createVeskSaga)).id;
        } catch (error) {
          yield* call(showFailure, workflow, error);
          onError?.();
          return;
        }
        const content = { workflow, save, data, veskId };
        const end = yield* call(saveInTurn, veskId, { content, callback, onError });
        if (end) (end.outcome ? end.last.callback : end.last.onError)?.();
      }),
    );
}
