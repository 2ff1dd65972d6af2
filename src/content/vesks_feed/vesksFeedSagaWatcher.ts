/*
 * Loads the vesk list one page at a time. A request first prepares the slice, then fetches the
 * page of the open organization, stores its records, adds their ids to the list and asks for the
 * full vesks.
 */
import type { PayloadAction } from '@reduxjs/toolkit';
import { call, put, select } from 'typed-redux-saga';
import { activeOrganizationSelector } from '@/accounts/auth/authSelectors';
import { showFailure } from '@/content/creation/showFailure';
import type { PageRequest } from '@/content/feed/feedSlice';
import { startPage, takePageRequests } from '@/content/feed/takePageRequests';
import { fetchFullVesks, setVesks } from '@/content/vesks/veskActions';
import { fetchVesks } from '@/content/vesks/veskApi';
import { veskSelector } from '@/content/vesks/veskSelectors';
import {
  loadNextPage,
  loadResultsFailure,
  loadResultsSuccess,
  resetResults,
  setBaseFiltersAndSorting,
  setIsLoading,
  type VesksFeedState,
} from './vesksFeedSlice';

const PAGE_SIZE = 15;

export function* vesksFeedSagaWatcher() {
  yield* takePageRequests(loadNextPage, loadNextPageSaga);
}

function* loadNextPageSaga({ payload }: PayloadAction<PageRequest>) {
  try {
    // Runs before the state is read, because a reset sets the page back to 1 and the old number
    // would be fetched otherwise.
    yield* startPage(payload, { resetResults, setBaseFiltersAndSorting, setIsLoading });
    const { id: organization } = yield* select(activeOrganizationSelector);
    const { nextPage, searchStr, isWithoutEmptyVesks } = yield* select(
      ({ vesksFeed }: { vesksFeed: VesksFeedState }) => vesksFeed,
    );
    // Without an organization the list ends at once, with no request.
    if (!organization) {
      yield* put(loadResultsSuccess({ results: [], nextPage: null }));
    } else if (nextPage !== null) {
      const { data } = yield* call(fetchVesks, organization, {
        search: searchStr,
        isWithoutEmptyVesks,
        pageSize: PAGE_SIZE,
        page: nextPage,
      });
      // Read after the answer, so that a vesk deleted during the request is not listed again.
      const { deletedVesks, vesksLoadingStateMap } = yield* select(veskSelector);
      const ids = data.results.map(({ id }) => id).filter(id => !deletedVesks[id]);
      yield* put(setVesks(data.results));
      // Page 2 leads to 3 if the server has more, else to null, which ends the paging.
      yield* put(loadResultsSuccess({ results: ids, nextPage: data.next ? nextPage + 1 : null }));
      // Vesks whose full fetch is already running are not asked for twice.
      yield* put(fetchFullVesks(ids.filter(id => !vesksLoadingStateMap[id]?.isLoading)));
    }
    yield* put(setIsLoading(false));
  } catch (error) {
    yield* put(loadResultsFailure());
    yield* call(showFailure, 'loadNextPageSaga', error);
  }
}
