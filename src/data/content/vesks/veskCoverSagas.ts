import { call, put } from 'typed-redux-saga';
import { coverChanger } from '@/data/content/item_tasks/coverChanger';
import { itemRunStarter } from '@/data/content/item_tasks/itemRun';
import { uploadCover } from '@/data/content/item_tasks/uploadCover';
import { setVeskInProgress, updateFeedVesk } from './veskActions';
import type { updateVeskCover, uploadVeskCoverImage } from './veskActions';
import { updateVeskData } from './veskApi';
import { veskInProgressSelector } from './veskSelectors';

export const startVeskRun = itemRunStarter({
  selector: veskInProgressSelector,
  setInProgress: setVeskInProgress,
});

const changeCover = coverChanger({
  startRun: startVeskRun,
  change: updateVeskData,
  *store(veskId, vesk) {
    yield* put(updateFeedVesk({ veskId, vesk }));
  },
});

/** The cover becomes an image that is online already. */
export function* updateVeskCoverSaga({ payload }: ReturnType<typeof updateVeskCover>) {
  const cover = { linked_cover_url: payload.uri };
  yield* call(changeCover, 'updateVeskCoverSaga', payload.veskId, async () => cover);
}

export function* uploadVeskCoverImageSaga({
  payload: { veskId, ...picture },
}: ReturnType<typeof uploadVeskCoverImage>) {
  yield* call(changeCover, 'uploadVeskCoverImageSaga', veskId, () => uploadCover(picture));
}
