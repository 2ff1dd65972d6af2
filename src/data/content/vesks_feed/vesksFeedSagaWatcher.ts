import { call, put, select, type SagaGenerator } from 'typed-redux-saga';
import { activeOrganizationSelector } from '@/data/accounts/auth/authSelectors';
import { takePageRequests } from '@/data/content/feed/takePageRequests';
import { setVesks } from '@/data/content/vesks/veskActions';
import { fetchVesks } from '@/data/content/vesks/veskApi';
import { veskSelector } from '@/data/content/vesks/veskSelectors';
import * as list from './vesksFeedSlice';
import type { VesksFeedState } from './vesksFeedSlice';

const PAGE_SIZE = 15;

export function* vesksFeedSagaWatcher() {
  yield* takePageRequests(list, loadPage);
}

function* loadPage(): SagaGenerator<void> {
  const { id: organization } = yield* select(activeOrganizationSelector);
  const { nextPage, searchStr, isWithoutEmptyVesks } = yield* select(
    ({ vesksFeed }: { vesksFeed: VesksFeedState }) => vesksFeed,
  );
  if (!organization) {
    yield* put(list.loadResultsSuccess({ results: [], nextPage: null }));
    return;
  }
  if (nextPage === null) return;
  const filter = { search: searchStr, isWithoutEmptyVesks, pageSize: PAGE_SIZE, page: nextPage };
  const { data } = yield* call(fetchVesks, organization, filter);
  const { deletedVesks } = yield* select(veskSelector);
  const results = data.results.map(({ id }) => id).filter(id => !deletedVesks[id]);
  yield* put(setVesks(data.results));
  yield* put(list.loadResultsSuccess({ results, nextPage: data.next ? nextPage + 1 : null }));
}
