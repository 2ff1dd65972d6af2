import isEqual from 'fast-deep-equal';
import { call, type SagaGenerator } from 'typed-redux-saga';

export interface SaveJob<Content> {
  content: Content;
  callback?: () => void;
  onError?: () => void;
}

/**
 * Saves under one key, one after another: none overtakes an earlier one, none creates again what the
 * one before it is creating, as `save` gets the outcome of that one. Of several that wait only the
 * last is done, and a second tap on the same content joins the first.
 *
 * Answers the last job and its outcome, or nothing to a job that was taken over by a running one.
 */
export function inTurn<Content, Outcome>(
  save: (content: Content, before?: Outcome) => SagaGenerator<Outcome>,
) {
  const newest = new Map<number, SaveJob<Content>>();

  return function* saveInTurn(key: number, job: SaveJob<Content>) {
    const isUnderWay = newest.has(key);
    newest.set(key, job);
    if (isUnderWay) return undefined;
    try {
      let outcome: Outcome | undefined;
      for (;;) {
        const { content } = newest.get(key)!;
        outcome = yield* call(save, content, outcome);
        const last = newest.get(key)!;
        if (isEqual(last.content, content)) return { last, outcome };
      }
    } finally {
      newest.delete(key);
    }
  };
}
