/*
 * Gives a vesk a new cover, either a picked image or one already online. `changeCover` is the
 * common frame: it starts a run, lets the passed generator do the server's part, ends the run and
 * writes the address into the feed.
 */
import { call, put, type SagaGenerator } from 'typed-redux-saga';
import { showFailure } from '@/content/creation/showFailure';
import { type ItemRun, itemRunStarter } from '@/content/item_tasks/itemRun';
import { uploadCover } from '@/content/item_tasks/uploadCover';
import { EInProgressTask } from './itemTasks';
import { setVeskInProgress, updateFeedVesk } from './veskActions';
import type { updateVeskCover, uploadVeskCoverImage } from './veskActions';
import { updateVeskData } from './veskApi';
import { veskInProgressSelector } from './veskSelectors';

/**
 * Copying a vesk uses this starter too; the vesk's id and the task tell the runs apart.
 */
export const startVeskRun = itemRunStarter({
  selector: veskInProgressSelector,
  setInProgress: setVeskInProgress,
});

/** The cover becomes an image that is online already. */
export function* updateVeskCoverSaga({ payload }: ReturnType<typeof updateVeskCover>) {
  const { veskId, uri } = payload;
  yield* call(changeCover, 'updateVeskCoverSaga', veskId, function* () {
    yield* call(updateVeskData, veskId, { linked_cover_url: uri });
    return uri;
  });
}

export function* uploadVeskCoverImageSaga({
  payload: { veskId, ...picked },
}: ReturnType<typeof uploadVeskCoverImage>) {
  yield* call(changeCover, 'uploadVeskCoverImageSaga', veskId, function* (run: ItemRun) {
    const { id, image } = yield* call(uploadCover, picked);
    // Another cover was chosen during the upload.
    if (!(yield* run.isNewest())) return null;
    yield* call(updateVeskData, veskId, { cover: id, linked_cover_url: image });
    return image;
  });
}

/** `change` answers the address of the new cover, or null when it gave way to a newer one. */
function* changeCover(
  workflow: string,
  veskId: number,
  change: (run: ItemRun) => SagaGenerator<string | null>,
): SagaGenerator<void> {
  // The run begins before the upload, so that a cover chosen meanwhile counts as the newer one.
  const run = yield* call(startVeskRun, veskId, EInProgressTask.COVER);
  try {
    const address = yield* change(run);
    // After null the run is left without an end, because the marker now belongs to the newer run.
    if (!address || !(yield* run.end('SUCCESS'))) return;
    // Both fields get the address, so that no former cover stays in either of them.
    const vesk = { cover_url: address, linked_cover_url: address };
    yield* put(updateFeedVesk({ veskId, vesk }));
  } catch (error) {
    yield* call(showFailure, workflow, error);
    yield* run.end('ERROR');
  }
}
