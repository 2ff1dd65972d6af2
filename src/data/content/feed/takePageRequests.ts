import type { ActionCreatorWithPayload, UnknownAction } from '@reduxjs/toolkit';
import type { Task } from 'redux-saga';
import { call, cancel, delay, fork, put, take, type SagaGenerator } from 'typed-redux-saga';
import { logError } from '@/core/activity/appActivitySlice';
import { logout, switchActiveOrganization } from '@/data/accounts/auth/authSlice';
import type { PageRequest } from './pagedList';

const TYPING_PAUSE_MS = 300;

interface ListActions {
  loadNextPage: ActionCreatorWithPayload<PageRequest>;
  resetResults: () => UnknownAction;
  setBaseFiltersAndSorting: () => UnknownAction;
  setIsLoading: (isLoading: boolean) => UnknownAction;
  loadResultsFailure: () => UnknownAction;
}

const isNewList = ({ reset, withBaseFiltersAndSorting }: PageRequest) =>
  Boolean(reset || withBaseFiltersAndSorting);

/**
 * One page at a time: a new list replaces the request under way, and the next page is not asked for
 * while any request is. Leaving the organization ends it.
 */
export function* takePageRequests(
  list: ListActions,
  loadPage: () => SagaGenerator<void>,
  /** Nobody sees the list before: a new one can wait. */
  untilShown: () => Promise<void> | undefined = () => undefined,
): SagaGenerator<never> {
  function* loadNextPageSaga(asked: PageRequest) {
    try {
      if (asked.debounce) yield* delay(TYPING_PAUSE_MS);
      if (isNewList(asked)) {
        yield* call(untilShown);
        yield* put(list.resetResults());
      }
      if (asked.withBaseFiltersAndSorting) yield* put(list.setBaseFiltersAndSorting());
      yield* put(list.setIsLoading(true));
      yield* call(loadPage);
      yield* put(list.setIsLoading(false));
    } catch (error) {
      // The list says it, and offers another try.
      yield* put(list.loadResultsFailure());
      yield* put(logError({ event: 'loadNextPageSaga: error', error }));
    }
  }

  let running: Task | undefined;
  while (true) {
    const action = yield* take<UnknownAction>([
      list.loadNextPage,
      switchActiveOrganization,
      logout,
    ]);
    const isRequest = list.loadNextPage.match(action);
    if (isRequest && !isNewList(action.payload) && running?.isRunning()) continue;
    if (running) yield* cancel(running);
    running = isRequest ? yield* fork(loadNextPageSaga, action.payload) : undefined;
  }
}
