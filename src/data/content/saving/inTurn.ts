import isEqual from 'fast-deep-equal';
import { call, put, type SagaGenerator } from 'typed-redux-saga';
import { type KeptSave, saveBegun, saveEnded } from './keptSaves';
import { refuseSave } from './untilSaved';

export interface SaveJob<Content> {
  /** The name of the workflow, for the record of a failure. */
  workflow: string;
  content: Content;
  kept: KeptSave;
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
    yield* put(saveBegun(job.kept));
    if (isUnderWay) return undefined;
    let end;
    try {
      end = yield* untilLast(key);
    } finally {
      newest.delete(key);
    }
    const { last, outcome, refusal } = end;
    if (refusal) yield* call(refuseSave, last.workflow, last.kept, refusal.error);
    else yield* put(saveEnded(last.kept));
    return { last, outcome, isSaved: !refusal };
  };
}
