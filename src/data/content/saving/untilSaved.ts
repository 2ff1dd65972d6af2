import { call, put, select, type SagaGenerator } from 'typed-redux-saga';
import { logError } from '@/core/activity/appActivitySlice';
import { type KeptSave, keptSavesSelector, saveBegun, saveEnded, saveRefused } from './keptSaves';

/** The notice that offers another try tells it. */
export function* refuseSave(workflow: string, kept: KeptSave, error: unknown) {
  yield* put(logError({ event: `${workflow}: error`, error }));
  yield* put(saveRefused(kept, error));
}

interface End<Saved> {
  isSaved: boolean;
  /** What the server has made of it, or of the last version that it took. */
  saved?: Saved;
  /** The newest version. */
  last: KeptSave;
}

const contentOf = ({ again, typed }: KeptSave) => JSON.stringify([again, typed]);

/** By id. */
const underWay = new Set<string>();

/**
 * Keeps a save until the server has it. Its versions leave one after another, and of those that wait only
 * the newest: `toSend` puts that over what the server has made of the one before. A second tap on the same
 * joins the first.
 *
 * Answers how it has ended, or nothing when an earlier run takes it along.
 */
export function* untilSaved<Saved>(
  workflow: string,
  kept: KeptSave,
  send: (kept: KeptSave) => SagaGenerator<Saved>,
  toSend: (newer: KeptSave, sent: KeptSave, saved: Saved) => KeptSave = newer => newer,
): SagaGenerator<End<Saved> | undefined> {
  yield* put(saveBegun(kept));
  const { id } = kept;
  if (underWay.has(id)) return undefined;
  underWay.add(id);
  let last = kept;
  let saved: Saved | undefined;
  try {
    for (;;) {
      const sent = last;
      let refusal: { error: unknown } | undefined;
      try {
        saved = yield* call(send, sent);
      } catch (error) {
        refusal = { error };
      }
      last = (yield* select(keptSavesSelector))[id] ?? sent;
      if (contentOf(last) !== contentOf(sent)) {
        if (!refusal) last = toSend(last, sent, saved!);
        yield* put(saveBegun(last));
        continue;
      }
      if (refusal) yield* call(refuseSave, workflow, last, refusal.error);
      else yield* put(saveEnded(last));
      return { isSaved: !refusal, saved, last };
    }
  } finally {
    underWay.delete(id);
  }
}
