import { call, put } from 'typed-redux-saga';
import { describeError } from '@/core/errors/describeError';
import { showFailure } from '@/data/content/saving/showFailure';
import { removeFromDrafts } from '@/data/content/drafts/draftsSlice';
import { loadNextPage } from '@/data/content/feed/feedSlice';
import { fetchHasVesksSaga } from './fullVesksSagas';
import { deleteVeskFailure, indexVesks, type deleteVesk } from './veskActions';
import * as veskApi from './veskApi';

/** The vesk has left the stores already; after a failure the feed brings it back. */
export function* deleteVeskSaga({ payload: id }: ReturnType<typeof deleteVesk>) {
  try {
    yield* call(veskApi.deleteVesk, id);
  } catch (error) {
    // Gone already: a second tap, or somebody else.
    if (describeError(error).status === 404) return;
    yield* put(deleteVeskFailure(id));
    yield* call(showFailure, 'deleteVeskSaga', error);
    yield* put(loadNextPage({ reset: true }));
    return;
  }
  yield* put(removeFromDrafts(id));
  yield* put(indexVesks({ veskIds: [id] }));
  yield* call(fetchHasVesksSaga);
}
