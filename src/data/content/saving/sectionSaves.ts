import type { Action } from '@reduxjs/toolkit';
import { call, put, select, type SagaGenerator } from 'typed-redux-saga';
import type { UnsavedPart } from '@/core/unsaved_work/unsavedWork';
import type { AuthState } from '@/data/accounts/auth/authSlice';
import { untilSignOut } from '@/data/accounts/session/signInAttempt';
import { reported } from '@/core/workflows/reported';
import type { SectionSave } from '@/data/content/open_vesk/createVeskActions';
import { formatVeskFromServer } from '@/data/content/vesks/formatVeskFromServer';
import { veskSelector } from '@/data/content/vesks/veskSelectors';
import type { VeskState } from '@/data/content/vesks/veskSlice';
import { createVeskSaga, newVeskOriginSelector } from './createVeskSaga';
import { inTurn } from './inTurn';
import {
  type KeptSave,
  type KeptSavesRoot,
  keptSavesSelector,
  saveBegun,
  saveEnded,
  thingOf,
} from './keptSaves';
import { isQuestionUnsavedSelector, isSummaryUnsavedSelector } from './unsavedVeskParts';
import { refuseSave } from './untilSaved';

interface Outcome<Saved> {
  /** It is saved, and its vesk is still the one on screen. */
  isShown: boolean;
  /** What the server made of it. A save that waited for this one needs the ids. */
  saved?: Saved;
}

interface Content<Saved> {
  save: Save<never, Saved>;
  veskId: number;
  data: unknown;
  loaded: unknown;
}

type Save<Data, Saved> = (
  veskId: number,
  data: Data,
  before?: Saved,
  /** The same as it was before its maker changed it. */
  loaded?: Data | null,
) => SagaGenerator<Outcome<Saved>>;

/** The section's name for the maker, and in the payload that opens a vesk. */
interface KeptAs {
  part: UnsavedPart;
  /** Without it the vesk shows what the server has until the save has succeeded. */
  field?: 'questionState' | 'summaryCardsState';
  isUnsavedSelector?: typeof isQuestionUnsavedSelector;
}

export const asQuestion: KeptAs = {
  part: 'question',
  field: 'questionState',
  isUnsavedSelector: isQuestionUnsavedSelector,
};
export const asSummary: KeptAs = {
  part: 'summary',
  field: 'summaryCardsState',
  isUnsavedSelector: isSummaryUnsavedSelector,
};

interface Root extends KeptSavesRoot {
  auth: AuthState;
  vesk: VeskState;
}

interface Tap<Payload> {
  type: string;
  payload: Payload;
}

/** A section as it is at the tap that saves it. Without `dataOf` it is deleted. */
export const sectionAtTap =
  <Payload extends SectionSave, State>(
    { part, field }: KeptAs,
    { type, payload }: Tap<Payload>,
    dataOf?: (state: State, payload: Payload) => unknown,
  ) =>
  (state: Root & State) => {
    const { selectedVesk, selectedVeskNumber: veskNumber } = veskSelector(state);
    const typed = payload.typed ?? {
      data: dataOf?.(state, payload),
      name: selectedVesk?.subject,
      veskNumber,
      origin: newVeskOriginSelector(state),
    };
    const idOf = (veskId?: number | null) =>
      `${thingOf('vesk', veskId, typed.veskNumber)}: ${part}`;
    const unsaved = keptSavesSelector(state)[idOf(payload.veskId)] as KeptSave | undefined;
    const base = unsaved?.base ?? formatVeskFromServer(selectedVesk ?? {});
    const keep = (veskId = payload.veskId): KeptSave => ({
      id: idOf(veskId),
      parts: [part],
      name: typed.name,
      typed: dataOf && field ? { [field]: typed.data } : {},
      base,
      again: { type, payload: { ...payload, veskId, typed } } as Action,
      isDeletion: !dataOf,
    });
    return { typed, loaded: field && base[field as keyof typeof base], keep };
  };

/**
 * For the workflows that save and delete one section of a vesk: those of one vesk run in turn, and a
 * new vesk is created first.
 */
export function sectionSaves<Saved = never>(keptAs: KeptAs) {
  const saveInTurn = inTurn<Content<Saved>, Outcome<Saved>>(
    ({ save, veskId, data, loaded }, before) =>
      save(veskId, data as never, before?.saved, loaded as never),
  );

  return <Data, Payload extends SectionSave, State>(
    workflow: string,
    save: Save<Data, Saved>,
    dataOf?: (state: State, payload: Payload) => Data,
  ) =>
    untilSignOut(
      reported(workflow, function* takeSave(tap: Tap<Payload>) {
        const { callback, onError } = tap.payload;
        const { typed, loaded, keep } = yield* select(sectionAtTap(keptAs, tap, dataOf));
        let { veskId } = tap.payload;
        if (!veskId) {
          const kept = keep();
          yield* put(saveBegun(kept));
          try {
            const begun = { ...typed, isAgain: Boolean(tap.payload.typed) };
            veskId = (yield* call(createVeskSaga, begun)).id;
          } catch (error) {
            yield* call(refuseSave, workflow, kept, error);
            onError?.();
            return;
          }
          yield* put(saveEnded(kept));
        }
        const content = { save, data: typed.data, veskId, loaded } as Content<Saved>;
        const job = { workflow, content, kept: keep(veskId), callback, onError };
        const end = yield* call(saveInTurn, veskId, job);
        if (!end) return;
        // Who has written on before another try stays with it.
        const { isUnsavedSelector = () => false } = keptAs;
        const isWrittenOn = dataOf && tap.payload.typed && (yield* select(isUnsavedSelector));
        const isDone = end.isSaved && end.outcome?.isShown && !isWrittenOn;
        (isDone ? end.last.callback : end.last.onError)?.();
      }),
    );
}
