import type { ActionCreatorWithPayload, PayloadAction, UnknownAction } from '@reduxjs/toolkit';
import type { Task } from 'redux-saga';
import { cancel, delay, fork, put, take, type SagaGenerator } from 'typed-redux-saga';
import { logout, switchActiveOrganization } from '@/accounts/auth/authSlice';
import type { PageRequest } from './feedSlice';

const TYPING_PAUSE_MS = 300;

const isNewList = ({ reset, withBaseFiltersAndSorting }: PageRequest) =>
  Boolean(reset || withBaseFiltersAndSorting);

/**
 * One page at a time: a new list replaces the request under way, and the next page is not asked for
 * while any request is. Leaving the organization ends it.
 */
export function* takePageRequests(
  request: ActionCreatorWithPayload<PageRequest>,
  load: (action: PayloadAction<PageRequest>) => SagaGenerator<unknown>,
): SagaGenerator<never> {
  let running: Task | undefined;
  while (true) {
    const action = yield* take<UnknownAction>([request, switchActiveOrganization, logout]);
    const isRequest = request.match(action);
    if (isRequest && !isNewList(action.payload) && running?.isRunning()) continue;
    if (running) yield* cancel(running);
    running = isRequest ? yield* fork(load, action) : undefined;
  }
}

interface ListActions {
  resetResults: () => UnknownAction;
  setBaseFiltersAndSorting: () => UnknownAction;
  setIsLoading: (isLoading: boolean) => UnknownAction;
}

/** The first steps of every page. */
export function* startPage(asked: PageRequest, list: ListActions): SagaGenerator<void> {
  if (asked.debounce) yield* delay(TYPING_PAUSE_MS);
  if (isNewList(asked)) yield* put(list.resetResults());
  if (asked.withBaseFiltersAndSorting) yield* put(list.setBaseFiltersAndSorting());
  yield* put(list.setIsLoading(true));
}
