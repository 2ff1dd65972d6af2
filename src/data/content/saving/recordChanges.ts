import type { Action } from '@reduxjs/toolkit';
import isEqual from 'fast-deep-equal';
import { call, delay, put, select, type SagaGenerator } from 'typed-redux-saga';
import type { UnsavedPart } from '@/core/unsaved_work/unsavedWork';
import { type PickedPicture, uploadCover } from '@/data/uploads/media_files/uploadCover';
import {
  type KeptSave,
  type KeptSavesRoot,
  keptSavesSelector,
  saveBegun,
  thingOf,
} from './keptSaves';
import { tellOverwritten } from './tellOverwritten';
import { untilSaved } from './untilSaved';

/** From the last letter of a name on, in ms, until it goes to the server. */
const PAUSE = 300;

const PARTS: Record<string, UnsavedPart> = {
  subject: 'name',
  vesk_shares: 'order',
  is_linear: 'order',
  linked_cover_url: 'cover',
  cover: 'cover',
  picture: 'cover',
};
export const partsOf = (fields: object) => [
  ...new Set(Object.keys(fields).map(field => PARTS[field] ?? 'settings')),
];

/** Fields of a record. A cover that its maker has just chosen goes up first. */
export type Changes<Item> = Partial<Item> & { picture?: PickedPicture };

export interface RecordChange<Item> {
  id: number;
  /** Of the record, where it has none itself. */
  name?: string;
  /** None: what is kept is tried again. */
  changes?: Changes<Item>;
  /** The same fields as their maker saw them. Without it, as the store has them. */
  base?: Partial<Item>;
}

type Change<Item> = Action<string> & { payload: RecordChange<Item> };

interface Records<Item, Root> {
  kind: 'vesk' | 'playlist';
  /** What of it, where that has calls of its own. */
  what?: string;
  /** The name of the workflow, for the record of a failure. */
  workflow: string;
  /** As the server has it. */
  storedSelector?: (id: number) => (state: Root) => Item | undefined;
  fetch: (id: number) => Promise<{ data: Item }>;
  /** Puts what was changed here over what the server has by now. */
  merge?: (base: Partial<Item>, stored: Item, typed: Partial<Item>) => Partial<Item>;
  send: (id: number, changes: Partial<Item>, stored: Item) => Promise<{ data: Item }>;
  /** Puts the answer into the stores. */
  store?: (record: Item, changes: Partial<Item>) => SagaGenerator<void>;
}

/**
 * Changes fields of vesks, or of playlists. They show at once wherever the record does, go to the
 * server one after another, and are kept until it has them.
 */
export function recordChanges<Item extends object, Root>({
  kind,
  what = 'changes',
  workflow,
  storedSelector = () => () => undefined,
  fetch,
  merge = (_, __, typed) => typed,
  send: patch,
  store = function* nothing() {},
}: Records<Item, Root>) {
  type Kept = KeptSave<Changes<Item>> & { base: Partial<Item> };

  const keptOf = (id: number) => (state: KeptSavesRoot) =>
    keptSavesSelector(state)[`${thingOf(kind, id)}: ${what}`] as Kept | undefined;

  /** What follows may fail: another try then sends the same picture, and no second one. */
  function* sendPicture(picture: PickedPicture, id: number): SagaGenerator<void> {
    const cover = yield* call(uploadCover, picture);
    const newest = yield* select(keptOf(id));
    if (!newest || newest.typed.picture !== picture) return;
    const { picture: _, ...fields } = newest.typed;
    yield* put(saveBegun({ ...newest, typed: { ...fields, ...cover } }));
  }

  /** Answers the fields that the server has by now. */
  function* send(kept: KeptSave): SagaGenerator<object> {
    const { typed, base, name, again } = kept as Kept;
    const { id } = (again as Change<Item>).payload;
    if (typed.picture) {
      yield* call(sendPicture, typed.picture, id);
      return {};
    }
    const { data: stored } = yield* call(fetch, id);
    const changes = differing(merge(base, stored, typed as Partial<Item>), stored) as Partial<Item>;
    const isNew = Object.keys(changes).length > 0;
    const { data } = isNew ? yield* call(patch, id, changes, stored) : { data: stored };
    yield* call(store, data, changes);
    yield* call(tellOverwritten, name, partsOfBoth(changes, differing(base, stored)));
    return typed;
  }

  /** What was typed since changes what was saved before it. */
  const toSend = (newer: KeptSave, _: KeptSave, saved: object) => {
    const typed = differing(newer.typed, saved);
    return { ...newer, typed, parts: partsOf(typed), base: { ...newer.base, ...saved } };
  };

  return function* change({ type, payload: { id, name, changes = {}, base } }: Change<Item>) {
    const unsaved = yield* select(keptOf(id));
    const stored: Partial<Item> = (yield* select(storedSelector(id))) ?? {};
    const changed = differing(changes, base ?? {});
    const typed = { ...unsaved?.typed, ...changed };
    if (Object.keys(typed).length === 0) return;
    yield* put(
      saveBegun({
        id: `${thingOf(kind, id)}: ${what}`,
        parts: partsOf(typed),
        name: nameOf(typed) ?? unsaved?.name ?? nameOf(stored) ?? name,
        typed,
        base: { ...pickLike(changed, { ...stored, ...base }), ...unsaved?.base },
        again: { type, payload: { id } } as Action,
      }),
    );
    yield* delay(PAUSE);
    const kept = yield* select(keptOf(id));
    if (kept && !kept.failure) yield* untilSaved(workflow, kept, send, toSend);
  };
}

const nameOf = (record: object) => (record as { subject?: string }).subject;

const pickLike = (fields: object, record: object) =>
  Object.fromEntries(Object.entries(record).filter(([field]) => field in fields));

const differing = <Fields extends object>(fields: Fields, from: object) =>
  Object.fromEntries(
    Object.entries(fields).filter(([field, value]) => !isEqual(value, from[field as never])),
  ) as Partial<Fields>;

/** Lists are merged. */
const partsOfBoth = (changed: object, changedElsewhere: object) =>
  partsOf(
    Object.fromEntries(
      Object.entries(pickLike(changed, changedElsewhere)).filter(
        ([, value]) => !Array.isArray(value),
      ),
    ),
  );
