import { all, call, put, select, type SagaGenerator } from 'typed-redux-saga';
import { logError } from '@/core/activity/appActivitySlice';
import { type Failure, failureOf } from '@/core/errors/failureOf';
import { followUp } from '@/core/http/followUp';
import { unchangedSince } from './unchangedSince';

/**
 * Whole records of what a page has only listed, all together, so that the cards draw once. `toStore` lacks what
 * was changed here meanwhile; `failures` has by its id what didn't come.
 */
export function* fetchListed<Item extends { id: number }, State>(
  workflow: string,
  ids: number[],
  fetch: (id: number) => Promise<{ data: Item }>,
  mapSelector: (state: State) => Record<number, Item>,
) {
  const failures: Record<number, Failure> = {};
  function* fetchOne(id: number): SagaGenerator<Item[]> {
    try {
      return [(yield* call(() => followUp(() => fetch(id)))).data];
    } catch (error) {
      yield* put(logError({ event: `${workflow}: error`, error, data: { id } }));
      failures[id] = failureOf(error);
      return [];
    }
  }
  const before = yield* select(mapSelector);
  const items = (yield* all(ids.map(id => call(fetchOne, id)))).flat();
  return { items, toStore: unchangedSince(before, yield* select(mapSelector), items), failures };
}
