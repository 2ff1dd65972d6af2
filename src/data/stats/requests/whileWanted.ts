import { type Action, isAnyOf } from '@reduxjs/toolkit';
import { call, race, take, type SagaGenerator } from 'typed-redux-saga';
import { logout } from '@/data/accounts/auth/authSlice';
import { prepareAnalytics, resetAnalytics } from '@/data/stats/lists/analyticsSlice';

type Matcher = (action: Action) => boolean;

/** Another vesk's statistics open, or nobody is signed in any more. */
const endsVisit = isAnyOf(prepareAnalytics, logout);

/** Drops what is kept under a name. */
export const drops =
  (field: string): Matcher =>
  action =>
    resetAnalytics.match(action) &&
    !action.payload.excludeFields?.some(excluded => excluded === field);

/**
 * Runs a load until an action makes its answer worthless: the state has forgotten it by then, and a
 * late answer must not land among other numbers. Answers whether the load came to its end.
 */
export function* whileWanted(
  load: () => SagaGenerator<void>,
  isOver: Matcher = () => false,
): SagaGenerator<boolean> {
  const { over } = yield* race({
    done: call(load),
    over: take((action: Action) => endsVisit(action) || isOver(action)),
  });
  return !over;
}
