import { isAnyOf, type ActionCreatorWithPayload } from '@reduxjs/toolkit';
import isEqual from 'fast-deep-equal';
import type { Task } from 'redux-saga';
import { call, cancel, fork, race, take, type SagaGenerator } from 'typed-redux-saga';
import { reported } from '@/core/workflows/reported';
import { logout, switchActiveOrganization } from '@/data/accounts/auth/authSlice';
import { setCurrentFlow, setCurrentForm } from '@/data/accounts/auth_form/authFormSlice';
import { tokenRef } from '@/core/http/vesksApi';
import { endCookieSession } from './cookieSession';

const reportedUntil =
  (...ends: (typeof logout | typeof switchActiveOrganization)[]) =>
  <Args extends unknown[], Result>(
    name: string,
    workflow: (...args: Args) => SagaGenerator<Result>,
  ) =>
    function* cancellable(...args: Args): SagaGenerator<Result | undefined> {
      return (yield* race({ result: call(reported(name, workflow), ...args), left: take(ends) }))
        .result;
    };

/** As `reported`, of the signed-in user, or of one who wants to be: a sign-out ends it at once, without a result. */
export const untilSignOut = reportedUntil(logout);

/**
 * For workflows that bring records into the stores: those hold the content of one user in one
 * organization, and a late answer must not land among others.
 */
export const whileInOrganization = reportedUntil(logout, switchActiveOrganization);

// Forms make these two anew for each tap.
const whatIsAsked = (payload: object) => ({ ...payload, processId: undefined, onOtp: undefined });

/**
 * The newest attempt replaces the one under way, as with `takeLatest`; but a second tap on the same
 * thing starts nothing.
 */
export function* takeLatestAttempt<Payload extends object>(
  request: ActionCreatorWithPayload<Payload>,
  name: string,
  workflow: (action: ReturnType<ActionCreatorWithPayload<Payload>>) => SagaGenerator<unknown>,
) {
  const attempt = untilSignOut(name, workflow);
  yield* fork(function* watchAttempts() {
    let running: Task | undefined;
    let asked = {};
    while (true) {
      const action = yield* take(request);
      const asksNow = whatIsAsked(action.payload);
      if (running?.isRunning() && isEqual(asksNow, asked)) continue;
      if (running) yield* cancel(running);
      asked = asksNow;
      running = yield* fork(attempt, action);
    }
  });
}

/** Waits for the answer to a form's request, or until the user leaves the form. */
export function* whileOnForm<Reply>(request: Promise<Reply>) {
  return yield* race({
    reply: call(() => request),
    left: take(isAnyOf(setCurrentForm, setCurrentFlow)),
  });
}

/**
 * The answer to a sign-in; nothing when the user has left the form meanwhile. The late answer of an
 * abandoned sign-in may have opened a cookie session: that is ended.
 */
export function* awaitSession<Reply>(send: () => Promise<Reply>) {
  const request = send();
  let isAbandoned = true;
  try {
    const { reply, left } = yield* whileOnForm(request);
    isAbandoned = left !== undefined;
    return reply;
  } catch (error) {
    isAbandoned = false;
    throw error;
  } finally {
    // Also after a cancellation. No effect may stand here: this run would then go on.
    if (isAbandoned) {
      request
        .then(() => (tokenRef.current ? undefined : endCookieSession()))
        .catch(() => undefined);
    }
  }
}
