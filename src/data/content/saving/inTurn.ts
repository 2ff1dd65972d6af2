import isEqual from 'fast-deep-equal';
import { call, put, type SagaGenerator } from 'typed-redux-saga';
import { logError } from '@/core/activity/appActivitySlice';
import { type KeptSave, saveBegun, saveEnded, saveRefused } from './keptSaves';
import { showFailure } from './showFailure';

export interface SaveJob<Content> {
  /** The name of the workflow, for the record of a failure. */
  workflow: string;
  content: Content;
  /** Without it a failure is told, and nothing can be tried again. */
  kept?: KeptSave;
  callback?: () => void;
  onError?: () => void;
}

/**
 * Saves under one key, one after another: none overtakes an earlier one, none creates again what the
 * one before it is creating, as `save` gets the outcome of that one. Of several that wait only the
 * last is done, and a second tap on the same content joins the first.
 *
 * What is saved is kept until the server has it, wherever its maker goes.
 *
 * Answers the last job and its outcome, or nothing to a job that was taken over by a running one.
 */
export function inTurn<Content, Outcome>(
  save: (content: Content, before?: Outcome) => SagaGenerator<Outcome>,
) {
  const newest = new Map<number, SaveJob<Content>>();

  function* untilLast(key: number) {
    let outcome: Outcome | undefined;
    for (;;) {
      const { content } = newest.get(key)!;
      let refusal: { error: unknown } | undefined;
      try {
        outcome = yield* call(save, content, outcome);
      } catch (error) {
        refusal = { error };
      }
      const last = newest.get(key)!;
      if (isEqual(last.content, content)) return { last, outcome, refusal };
    }
  }

  return function* saveInTurn(key: number, job: SaveJob<Content>) {
    const isUnderWay = newest.has(key);
    newest.set(key, job);
    if (job.kept) yield* put(saveBegun(job.kept));
    if (isUnderWay) return undefined;
    let end;
    try {
      end = yield* untilLast(key);
    } finally {
      newest.delete(key);
    }
    const { last, outcome, refusal } = end;
    if (refusal) yield* call(tellRefusal, last, refusal.error);
    else if (last.kept) yield* put(saveEnded(last.kept));
    return { last, outcome, isSaved: !refusal };
  };
}

/** What is kept is told by the notice that offers another try. */
export function* tellRefusal(
  { workflow, kept: save }: Pick<SaveJob<unknown>, 'workflow' | 'kept'>,
  error: unknown,
) {
  if (!save) {
    yield* call(showFailure, workflow, error);
    return;
  }
  yield* put(logError({ event: `${workflow}: error`, error }));
  yield* put(saveRefused(save, error));
}
