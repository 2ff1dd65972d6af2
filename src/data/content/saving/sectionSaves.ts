import type { Action } from '@reduxjs/toolkit';
import { call, put, select, type SagaGenerator } from 'typed-redux-saga';
import type { UnsavedPart } from '@/core/unsaved_work/unsavedWork';
import { untilSignOut } from '@/data/accounts/session/signInAttempt';
import { reported } from '@/core/workflows/reported';
import type { SectionSave } from '@/data/content/open_vesk/createVeskActions';
import type { VeskToEditPayload } from '@/data/content/vesks/veskActions';
import { veskSelector } from '@/data/content/vesks/veskSelectors';
import { createVeskSaga } from './createVeskSaga';
import { inTurn, tellRefusal } from './inTurn';
import { type KeptSave, saveBegun, saveEnded, thingOf } from './keptSaves';

interface Outcome<Saved> {
  /** It is saved, and its vesk is still the one on screen. */
  isShown: boolean;
  /** What the server made of it. A save that waited for this one needs the ids. */
  saved?: Saved;
}

interface Content<Saved> {
  save(veskId: number, data: unknown, before?: Saved): SagaGenerator<Outcome<Saved>>;
  veskId: number;
  data: unknown;
}

/** The section's name for the maker, and in the payload that opens a vesk. */
interface KeptAs {
  part: UnsavedPart;
  field: keyof VeskToEditPayload;
}

/**
 * For the workflows that save and delete one section of a vesk: those of one vesk run in turn, and a
 * new vesk is created first.
 */
export function sectionSaves<Saved = never>(keptAs?: KeptAs) {
  const saveInTurn = inTurn<Content<Saved>, Outcome<Saved>>(({ save, veskId, data }, before) =>
    save(veskId, data, before?.saved),
  );

  return <Data, P extends SectionSave, Root>(
    workflow: string,
    save: (veskId: number, data: Data, before?: Saved) => SagaGenerator<Outcome<Saved>>,
    /** What is saved, as it is at the tap. */
    dataOf: (state: Root, payload: P) => Data,
  ) =>
    untilSignOut(
      reported(workflow, function* takeSave({ type, payload }: { type: string; payload: P }) {
        const { callback, onError, isDraft } = payload;
        const { selectedVesk, selectedVeskNumber: veskNumber } = yield* select(veskSelector);
        const typed = payload.typed ?? {
          data: yield* select((state: Root) => dataOf(state, payload)),
          name: selectedVesk?.subject,
          veskNumber,
        };
        const keep = (veskId = payload.veskId): KeptSave | undefined =>
          keptAs && {
            id: `${thingOf('vesk', veskId, typed.veskNumber)}: ${keptAs.part}`,
            parts: [keptAs.part],
            name: typed.name,
            typed: typed.data ? { [keptAs.field]: typed.data } : {},
            again: { type, payload: { ...payload, isDraft: false, veskId, typed } } as Action,
            isDraft,
          };

        const kept = keep();
        if (kept) yield* put(saveBegun(kept));
        if (isDraft) return;
        let { veskId } = payload;
        if (!veskId) {
          try {
            veskId = (yield* call(createVeskSaga, typed)).id;
          } catch (error) {
            yield* call(tellRefusal, { workflow, kept }, error);
            onError?.();
            return;
          }
          if (kept) yield* put(saveEnded(kept));
        }
        const content = { save, data: typed.data, veskId } as Content<Saved>;
        const job = { workflow, content, kept: keep(veskId), callback, onError };
        const end = yield* call(saveInTurn, veskId, job);
        if (end) (end.isSaved && end.outcome?.isShown ? end.last.callback : end.last.onError)?.();
      }),
    );
}
