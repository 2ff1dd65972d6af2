import {
  type Action,
  createAction,
  createReducer,
  original,
  type PayloadAction,
  weakMapMemoize,
} from '@reduxjs/toolkit';
import { type Failure, failureOf } from '@/core/errors/failureOf';
import type { UnsavedPart } from '@/core/unsaved_work/unsavedWork';
import { logout } from '@/data/accounts/auth/authSlice';
import { playlistPosted } from '@/data/content/open_playlist/createPlaylistSlice';
import type { SectionSave } from '@/data/content/open_vesk/createVeskActions';
import { deletePlaylistSuccess } from '@/data/content/playlists/playlistActions';
import { deleteVeskSuccess, newVeskCreated } from '@/data/content/vesks/veskActions';

/** What its maker has saved, from the tap until the server has it. */
export interface KeptSave<Typed extends object = object> {
  /** Its vesk or playlist, and what of it: "vesk 304: question". A later save takes its place. */
  id: string;
  parts: UnsavedPart[];
  name?: string;
  /** Goes over what the server has, wherever the vesk or playlist is shown. */
  typed: Partial<Typed>;
  /** The same fields as they were before: whatever else others have changed since stays. */
  base?: Partial<Typed>;
  /** Saves it again, from anywhere. */
  again: Action;
  isDeletion?: boolean;
  /** Only typed so far: the app has ended while it was written. */
  isUnfinished?: boolean;
  /** Why the server hasn't taken it. On its way it has none. */
  failure?: Failure;
}

export type KeptSaves = Record<string, KeptSave>;

export const saveBegun = createAction<KeptSave>('SAVE_BEGUN');
export const saveRefused = createAction('SAVE_REFUSED', (save: KeptSave, error: unknown) => ({
  payload: save,
  meta: failureOf(error),
}));
/** The server has it, or its maker has given it up. */
export const saveEnded = createAction<KeptSave>('SAVE_ENDED');

const isOf = (thing: string) => (save: KeptSave) => save.id.startsWith(`${thing}:`);

const sectionIn = ({ again }: KeptSave) => (again as PayloadAction<SectionSave>).payload;

const without = (saves: KeptSaves, thing: string) =>
  Object.fromEntries(Object.entries(saves).filter(([, save]) => !isOf(thing)(save)));

// A save that a later one has replaced ends without a trace. What waits for another try belongs to the vesk and
// quiz that the server has made meanwhile, and makes no second ones.
export const keptSavesReducer = createReducer<KeptSaves>({}, builder =>
  builder
    .addCase(logout, () => ({}))
    .addCase(deleteVeskSuccess, (state, { payload }) => without(state, thingOf('vesk', payload)))
    .addCase(deletePlaylistSuccess, (state, { payload }) =>
      without(state, thingOf('playlist', payload)),
    )
    .addCase(newVeskCreated, (state, { payload: { veskNumber, vesk } }) => {
      const [before, now] = [thingOf('vesk', null, veskNumber), thingOf('vesk', vesk.id)];
      for (const save of Object.values(state).filter(isOf(before))) {
        delete state[save.id];
        save.id = save.id.replace(before, now);
        sectionIn(save).veskId = vesk.id;
        state[save.id] = save;
      }
    })
    .addCase(playlistPosted, (state, { payload: { playlistNumber, playlist } }) => {
      for (const save of Object.values(state)) {
        const quiz = sectionIn(save)?.inQuiz?.quiz;
        if (playlist && quiz?.playlistNumber === playlistNumber) quiz.id = playlist.id;
      }
    })
    .addCase(saveBegun, (state, { payload }) => {
      // The newest comes last, and so goes over the others.
      delete state[payload.id];
      state[payload.id] = payload;
    })
    .addCase(saveRefused, (state, { payload, meta }) => {
      if (original(state)![payload.id] === payload) state[payload.id].failure = meta;
    })
    .addCase(saveEnded, (state, { payload }) => {
      if (original(state)![payload.id] === payload) delete state[payload.id];
    }),
);

export interface KeptSavesRoot {
  keptSaves: KeptSaves;
}

export const keptSavesSelector = (state: KeptSavesRoot) => state.keptSaves;

/** What is new is known by its number in the store, until the server has given it an id. */
export const thingOf = (kind: 'vesk' | 'playlist', id?: number | null, number = 0) =>
  `${kind} ${id ?? `new ${number}`}`;

/** The server has nothing of its vesk or playlist. */
export const isOfNew = ({ id }: KeptSave) => / new \d+:/.test(id);

/** All that is kept of one vesk or playlist. */
export const savesOf =
  (thing: string) =>
  ({ keptSaves }: KeptSavesRoot) =>
    Object.values(keptSaves).filter(isOf(thing));

/** Fields of a record that the server hasn't got yet. */
export const changesSelector =
  (kind: 'vesk' | 'playlist', id?: number | null) => (state: KeptSavesRoot) =>
    keptSavesSelector(state)[`${thingOf(kind, id)}: changes`] as KeptSave | undefined;

/** All that was typed of one thing, and isn't saved yet. */
export const typedSelector =
  <Typed extends object>(thing: string) =>
  (state: KeptSavesRoot): Partial<Typed> =>
    Object.assign({}, ...savesOf(thing)(state).map(({ typed }) => typed));

/** A record of the server as its maker has left it. */
export const asTyped = weakMapMemoize(
  <Item extends object>(record: Item, keptSaves: KeptSaves, thing: string): Item => {
    const typed = typedSelector(thing)({ keptSaves });
    return Object.keys(typed).length > 0 ? { ...record, ...typed } : record;
  },
);
