import { call, put, select, type SagaGenerator } from 'typed-redux-saga';
import { showFailure } from '@/data/content/saving/showFailure';
import type { VeskRecord } from '@/data/content/records/veskRecords';
import { updateFeedVesk, updateSelectedVesk } from '@/data/content/vesks/veskActions';
import { updateVeskData } from '@/data/content/vesks/veskApi';
import { isSelectedVeskSelector, selectedVeskSelector } from '@/data/content/vesks/veskSelectors';

interface Pending<Fields> {
  newest: Fields;
  /** What the server has: shown again when the newest change fails. */
  saved: Fields;
}

/**
 * Changes of one kind to the open vesk. Each shows at once, on the vesk's card too, and goes back when
 * it can't be saved, unless a newer one has taken its place. Answers whether it was saved.
 */
export function showAndSave<Fields extends Partial<VeskRecord>>(
  workflow: string,
  /** Puts the values into the working copy. */
  show: (fields: Fields) => SagaGenerator<void>,
) {
  const pending = new Map<number, Pending<Fields>>();

  function* showAll(veskId: number, vesk: Fields) {
    yield* put(updateFeedVesk({ veskId, vesk }));
    if (yield* select(isSelectedVeskSelector(veskId))) yield* call(show, vesk);
  }

  function* save(veskId: number, fields: Fields): SagaGenerator<boolean> {
    try {
      yield* call(updateVeskData, veskId, fields);
    } catch (error) {
      yield* call(showFailure, workflow, error);
      return false;
    }
    if (yield* select(isSelectedVeskSelector(veskId))) yield* put(updateSelectedVesk(fields));
    return true;
  }

  return function* changeVesk(veskId: number, fields: Fields): SagaGenerator<boolean> {
    const change = pending.get(veskId) ?? {
      newest: fields,
      saved: pickLike(fields, yield* select(selectedVeskSelector)),
    };
    change.newest = fields;
    pending.set(veskId, change);
    try {
      yield* call(showAll, veskId, fields);
      const isSaved = yield* call(save, veskId, fields);
      if (isSaved) change.saved = fields;
      // After a success, too: an answer from before it may have come in between.
      if (change.newest === fields) yield* call(showAll, veskId, change.saved);
      return isSaved;
    } finally {
      if (change.newest === fields) pending.delete(veskId);
    }
  };
}

const pickLike = <Fields extends Partial<VeskRecord>>(
  fields: Fields,
  vesk: Partial<VeskRecord> | null,
) =>
  Object.fromEntries(
    Object.keys(fields).map(key => [key, vesk?.[key as keyof VeskRecord]]),
  ) as Fields;
