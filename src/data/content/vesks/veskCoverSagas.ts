import { call, put, select } from 'typed-redux-saga';
import { coverChanger } from '@/data/content/item_tasks/coverChanger';
import { itemRunStarter } from '@/data/content/item_tasks/itemRun';
import { uploadCover } from '@/data/content/item_tasks/uploadCover';
import { setVeskCover, setVeskCoverFromUrl } from '@/data/content/open_vesk/createVeskActions';
import { setVeskInProgress, updateFeedVesk, updateSelectedVesk } from './veskActions';
import type { updateVeskCover, uploadVeskCoverImage } from './veskActions';
import { updateVeskData } from './veskApi';
import { isSelectedVeskSelector, veskInProgressSelector } from './veskSelectors';

export const startVeskRun = itemRunStarter({
  selector: veskInProgressSelector,
  setInProgress: setVeskInProgress,
});

export const changeCoverOfVesk = coverChanger({
  startRun: startVeskRun,
  change: updateVeskData,
  *store(veskId, vesk) {
    yield* put(updateFeedVesk({ veskId, vesk }));
    if (!(yield* select(isSelectedVeskSelector(veskId)))) return;
    const { cover, linked_cover_url } = vesk;
    yield* put(updateSelectedVesk(vesk));
    yield* put(
      cover ? setVeskCover(cover, linked_cover_url) : setVeskCoverFromUrl(linked_cover_url),
    );
  },
});

/** The cover becomes an image that is online already. */
export function* updateVeskCoverSaga({ payload }: ReturnType<typeof updateVeskCover>) {
  const cover = { linked_cover_url: payload.uri };
  yield* call(changeCoverOfVesk, 'updateVeskCoverSaga', payload.veskId, async () => cover);
}

export function* uploadVeskCoverImageSaga({
  payload: { veskId, ...picture },
}: ReturnType<typeof uploadVeskCoverImage>) {
  yield* call(changeCoverOfVesk, 'uploadVeskCoverImageSaga', veskId, () => uploadCover(picture));
}
