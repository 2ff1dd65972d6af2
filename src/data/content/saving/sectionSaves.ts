import { call, select, type SagaGenerator } from 'typed-redux-saga';
import { untilSignOut } from '@/data/accounts/session/signInAttempt';
import { reported } from '@/core/workflows/reported';
import type { SectionSave } from '@/data/content/open_vesk/createVeskActions';
import { createVeskSaga } from './createVeskSaga';
import { inTurn } from './inTurn';
import { showFailure } from './showFailure';

interface Outcome<Saved> {
  /** It is saved, and its vesk is still the one on screen. */
  isShown: boolean;
  /** What the server made of it. A save that waited for this one needs the ids. */
  saved?: Saved;
}

interface Content<Saved> {
  workflow: string;
  save(veskId: number, data: unknown, before?: Saved): SagaGenerator<Outcome<Saved>>;
  veskId: number;
  data: unknown;
}

function* attempt<Saved>(
  { workflow, save, veskId, data }: Content<Saved>,
  before?: Outcome<Saved>,
): SagaGenerator<Outcome<Saved>> {
  try {
    return yield* save(veskId, data, before?.saved);
  } catch (error) {
    yield* call(showFailure, workflow, error);
    return { isShown: false, saved: before?.saved };
  }
}

/**
 * For the workflows that save and delete one section of a vesk: those of one vesk run in turn, and a
 * new vesk is created first.
 */
export function sectionSaves<Saved = never>() {
  const saveInTurn = inTurn<Content<Saved>, Outcome<Saved>>(attempt);

  return <Data, P extends SectionSave, Root>(
    workflow: string,
    save: (veskId: number, data: Data, before?: Saved) => SagaGenerator<Outcome<Saved>>,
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
        if (end) (end.outcome.isShown ? end.last.callback : end.last.onError)?.();
      }),
    );
}
