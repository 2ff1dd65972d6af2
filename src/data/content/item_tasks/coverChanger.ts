import { call, type SagaGenerator } from 'typed-redux-saga';
import { showFailure } from '@/data/content/saving/showFailure';
import { EInProgressTask } from './itemTasks';
import type { ItemRun } from './itemRun';
import type { Cover } from './uploadCover';

interface Items {
  startRun: (itemId: number, task: EInProgressTask) => SagaGenerator<ItemRun>;
  change: (itemId: number, cover: Cover) => Promise<unknown>;
  store: (itemId: number, cover: Cover & { cover_url: string }) => SagaGenerator<void>;
}

/** Gives vesks, or playlists, new covers. Of several chosen for one item the newest stays. */
export const coverChanger = ({ startRun, change, store }: Items) =>
  function* changeCover(
    workflow: string,
    itemId: number,
    getCover: () => Promise<Cover>,
  ): SagaGenerator<void> {
    const run = yield* call(startRun, itemId, EInProgressTask.COVER);
    try {
      const cover = yield* call(getCover);
      // Another one may have been chosen during the upload.
      if (!(yield* run.isNewest())) return;
      yield* call(change, itemId, cover);
      if (!(yield* run.end('SUCCESS'))) return;
      yield* call(store, itemId, { ...cover, cover_url: cover.linked_cover_url });
    } catch (error) {
      yield* call(showFailure, workflow, error);
      yield* run.end('ERROR');
    }
  };
