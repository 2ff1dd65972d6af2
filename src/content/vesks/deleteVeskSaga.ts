/*
 * Deletes a vesk on the server and, only once that has worked, removes its draft, sends its id for
 * indexing and runs `fetchHasVesksSaga`.
 */
import { call, put } from 'typed-redux-saga';
import { showFailure } from '@/content/creation/showFailure';
import { removeFromDrafts } from '@/content/drafts/draftsSlice';
import { loadNextPage } from '@/content/feed/feedSlice';
import { fetchHasVesksSaga } from './fullVesksSagas';
import { indexVesks, type deleteVesk } from './veskActions';
import * as veskApi from './veskApi';

/** The vesk has left the stores already; after a failure the feed brings it back. */
export function* deleteVeskSaga({ payload: id }: ReturnType<typeof deleteVesk>) {
  try {
    yield* call(veskApi.deleteVesk, id);
  } catch (error) {
    yield* call(showFailure, 'deleteVeskSaga', error);
    yield* put(loadNextPage({ reset: true }));
    // Without this return the draft would be removed too, although the delete request has failed.
    return;
  }
  yield* put(removeFromDrafts(id));
  yield* put(indexVesks({ veskIds: [id] }));
  yield* call(fetchHasVesksSaga);
}
