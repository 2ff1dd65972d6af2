import type { Action } from '@reduxjs/toolkit';
import { call, put, select, type SagaGenerator } from 'typed-redux-saga';
import type { UnsavedPart } from '@/core/unsaved_work/unsavedWork';
import { untilSignOut } from '@/data/accounts/session/signInAttempt';
import { reported } from '@/core/workflows/reported';
import type { SectionSave } from '@/data/content/open_vesk/createVeskActions';
import { formatVeskFromServer } from '@/data/content/vesks/formatVeskFromServer';
import { veskSelector } from '@/data/content/vesks/veskSelectors';
import { createVeskSaga, newVeskOriginSelector } from './createVeskSaga';
import { inTurn } from './inTurn';
import {
  asDraft,
  type KeptSave,
  keptSavesSelector,
  saveBegun,
  saveEnded,
  thingOf,
} from './keptSaves';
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
}

/**
 * For the workflows that save and delete one section of a vesk: those of one vesk run in turn, and a
 * new vesk is created first.
 */
export function sectionSaves<Saved = never>({ part, field }: KeptAs) {
  const saveInTurn = inTurn<Content<Saved>, Outcome<Saved>>(
    ({ save, veskId, data, loaded }, before) =>
      save(veskId, data as never, before?.saved, loaded as never),
  );

  return <Data, P extends SectionSave, Root>(
    workflow: string,
    save: Save<Data, Saved>,
    /** What is saved, as it is at the tap. Without it the section is deleted. */
    dataOf?: (state: Root, payload: P) => Data,
  ) =>
    untilSignOut(
      reported(workflow, function* takeSave({ type, payload }: { type: string; payload: P }) {
        const { callback, onError, isDraft } = payload;
        const { selectedVesk, selectedVeskNumber: veskNumber } = yield* select(veskSelector);
        const typed = payload.typed ?? {
          data: dataOf && (yield* select((state: Root) => dataOf(state, payload))),
          name: selectedVesk?.subject,
          veskNumber,
          origin: yield* select(newVeskOriginSelector),
        };
        const idOf = (veskId?: number | null) =>
          `${thingOf('vesk', veskId, typed.veskNumber)}: ${part}`;
        const unsaved = (yield* select(keptSavesSelector))[idOf(payload.veskId)];
        const base =
          (unsaved as KeptSave | undefined)?.base ?? formatVeskFromServer(selectedVesk ?? {});
        const keep = (veskId = payload.veskId): KeptSave => ({
          id: idOf(veskId),
          parts: [part],
          name: typed.name,
          typed: dataOf && field ? { [field]: typed.data } : {},
          base,
          again: { type, payload: { ...payload, isDraft: undefined, veskId, typed } } as Action,
          isDeletion: !dataOf,
        });

        const kept = keep();
        yield* put(saveBegun(isDraft ? asDraft(kept) : kept));
        if (isDraft) return;
        let { veskId } = payload;
        if (!veskId) {
          try {
            veskId = (yield* call(createVeskSaga, { ...typed, isAgain: Boolean(payload.typed) }))
              .id;
          } catch (error) {
            yield* call(refuseSave, workflow, kept, error);
            onError?.();
            return;
          }
          yield* put(saveEnded(kept));
        }
        const loaded = field && base[field as keyof typeof base];
        const content = { save, data: typed.data, veskId, loaded } as Content<Saved>;
        const job = { workflow, content, kept: keep(veskId), callback, onError };
        const end = yield* call(saveInTurn, veskId, job);
        if (end) (end.isSaved && end.outcome?.isShown ? end.last.callback : end.last.onError)?.();
      }),
    );
}
