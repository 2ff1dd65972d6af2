import type { PayloadAction } from '@reduxjs/toolkit';
import { call, put, spawn } from 'typed-redux-saga';
import * as accountsApi from '@/data/accounts/api/accountsApi';
import { initAuthFailure, logout } from '@/data/accounts/auth/authSlice';
import { logError } from '@/core/activity/appActivitySlice';
import { coreHost } from '@/core/host/host';
import { datadogSetUser } from '@/core/tracking/monitoringLog';
import { reported } from '@/core/workflows/reported';
import { endCookieSession } from './cookieSession';
import { initializeNotifications } from './initializeNotifications';
import { registerTokens } from './signInSteps';

/** Runs when nobody is signed in after all: at a start, after a sign-out, after a deletion. */
export function* initAuthFailureSaga() {
  yield* registerTokens(null);
}

/** The state is empty by now; nothing here waits for the server. */
export function* logoutSaga({ payload }: PayloadAction<{ isAccountDeleted: true } | undefined>) {
  if (!payload?.isAccountDeleted) yield* spawn(reported('logoutSaga', endSession));
  yield* put(initAuthFailure());
  // What follows is a visitor's.
  datadogSetUser(null);
  yield* put(initializeNotifications());
}

function* endSession() {
  yield* call(endCookieSession);
}

export function* deleteMyUserSaga() {
  try {
    yield* call(accountsApi.deleteMyUser);
    yield* put(logout({ isAccountDeleted: true }));
  } catch (error) {
    yield* put(logError({ event: 'deleteMyUserSaga: error', error }));
    coreHost().showNetworkError();
  }
}
