import type { Action } from '@reduxjs/toolkit';
import { call, put, select, type SagaGenerator } from 'typed-redux-saga';
import type { UnsavedPart } from '@/core/unsaved_work/unsavedWork';
import type { AuthState } from '@/data/accounts/auth/authSlice';
import { untilSignOut } from '@/data/accounts/session/signInAttempt';
import { addToQuiz } from '@/data/content/open_playlist/createPlaylistSlice';
import type { InQuiz } from '@/data/content/open_playlist/inQuiz';
import type { SectionSave } from '@/data/content/open_vesk/createVeskActions';
import { formatVeskFromServer } from '@/data/content/vesks/formatVeskFromServer';
import type { WrittenSections } from '@/data/content/vesks/veskActions';
import { veskSelector } from '@/data/content/vesks/veskSelectors';
import type { VeskState } from '@/data/content/vesks/veskSlice';
import { createVeskSaga, newVeskOriginSelector } from './createVeskSaga';
import {
  type KeptSave,
  type KeptSavesRoot,
  keptSavesSelector,
  saveBegun,
  saveEnded,
  thingOf,
} from './keptSaves';
import { refuseSave, untilSaved } from './untilSaved';

/** Answers what the server made of it. `loaded` is the same as it was before its maker changed it. */
type Save<Data, Saved> = (
  veskId: number,
  data: Data,
  loaded?: Data | null,
  inQuiz?: InQuiz,
) => SagaGenerator<Saved | void>;

/** The section's name for the maker, and in the payload that opens a vesk. */
interface KeptAs {
  part: UnsavedPart;
  /** Without it the vesk shows what the server has until the save has succeeded. */
  field?: keyof WrittenSections;
}

interface Root extends KeptSavesRoot {
  auth: AuthState;
  vesk: VeskState;
}

interface Tap<Payload> {
  type: string;
  payload: Payload;
}

/** For a section that its action brings along. */
export const inPayload = () => undefined;

/** A section as it is at the tap that saves it. Without `dataOf` it is deleted. */
export const sectionAtTap =
  <Payload extends SectionSave, State>(
    { part, field }: KeptAs,
    { type, payload }: Tap<Payload>,
    dataOf?: (state: State) => unknown,
  ) =>
  (state: Root & State) => {
    const { selectedVesk, selectedVeskNumber: veskNumber } = veskSelector(state);
    const begun = payload.begun ?? {
      name: payload.inQuiz?.quiz.subject ?? selectedVesk?.subject,
      veskNumber,
      origin: newVeskOriginSelector(state),
    };
    const idOf = (veskId?: number | null) =>
      `${thingOf('vesk', veskId, begun.veskNumber)}: ${part}`;
    const unsaved = keptSavesSelector(state)[idOf(payload.veskId)] as KeptSave | undefined;
    const typed = payload.begun ? unsaved?.typed : dataOf && field && { [field]: dataOf(state) };
    const keep = (veskId = payload.veskId): KeptSave => ({
      id: idOf(veskId),
      parts: [part],
      name: begun.name,
      typed: typed || {},
      base: unsaved?.base ?? formatVeskFromServer(selectedVesk ?? {}),
      again: { type, payload: { ...payload, veskId, begun } } as Action,
      isDeletion: !dataOf,
    });
    return { begun, keep };
  };

interface Again extends Action<string> {
  payload: SectionSave & { veskId: number };
}

/**
 * For the workflows that save and delete one section of a vesk. A new vesk is created first. `withIds` gives
 * a later version the ids that the server has made.
 */
export function sectionSaves<Data, Saved = never>(
  keptAs: KeptAs,
  withIds: (data: Data, saved: Saved) => Data = data => data,
) {
  const { field } = keptAs;
  const saves = new Map<string, Save<Data, Saved>>();
  /** What has no field of its own is in the payload. */
  const dataIn = (fields: object, payload?: object) =>
    (field ? fields[field as never] : payload) as Data;

  const send = ({ again, typed, base = {} }: KeptSave) => {
    const { type, payload } = again as Again;
    const { veskId, inQuiz } = payload;
    return saves.get(type)!(veskId, dataIn(typed, payload), dataIn(base), inQuiz);
  };
  const toSend = (newer: KeptSave, sent: KeptSave, saved: Saved | void): KeptSave => {
    if (!saved || !field || newer.isDeletion) return newer;
    const [typed, base] = [newer, sent].map(kept => ({
      [field]: withIds(dataIn(kept.typed), saved),
    }));
    return { ...newer, typed, base };
  };

  return <Payload extends SectionSave, State>(
    workflow: string,
    save: Save<Data, Saved>,
    dataOf?: (state: State) => Data | undefined,
  ) =>
    untilSignOut(workflow, function* takeSave(tap: Tap<Payload>) {
      saves.set(tap.type, save);
      const isAgain = Boolean(tap.payload.begun);
      const { begun, keep } = yield* select(sectionAtTap(keptAs, tap, dataOf));
      let { veskId } = tap.payload;
      if (!veskId) {
        const kept = keep();
        yield* put(saveBegun(kept));
        try {
          veskId = (yield* call(createVeskSaga, {
            ...begun,
            isAgain,
            inQuiz: tap.payload.inQuiz,
            typed: kept.typed,
          })).id;
        } catch (error) {
          yield* call(refuseSave, workflow, kept, error);
          return;
        }
        yield* put(saveEnded(kept));
      }
      const end = yield* untilSaved(workflow, keep(veskId), send, toSend);
      if (!end?.isSaved) return;
      const { inQuiz } = (end.last.again as Again).payload;
      if (inQuiz) yield* put(addToQuiz({ veskId, inQuiz }));
    });
}
