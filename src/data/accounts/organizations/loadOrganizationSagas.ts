import type { PayloadAction } from '@reduxjs/toolkit';
import { call, put, select, takeLatest } from 'typed-redux-saga';
import { userSelector } from '@/data/accounts/auth/authSelectors';
import { setLeadName } from '@/data/accounts/auth/authSlice';
import { untilSignOut } from '@/data/accounts/session/signInAttempt';
import { VESKS_ORGANIZATION_ID } from '@/core/environment/environment';
import { getErrorMessage } from '@/core/errors/describeError';
import { showFailure } from '@/data/content/saving/showFailure';
import { getOrganizations } from './getOrganizations';
import {
  fetchJoinOrganizationDeeplink,
  fetchOrganization,
  fetchOrganizationCode,
} from './organizationApi';
import {
  fetchOrg,
  fetchOrgCode,
  fetchOrgCodeSuccess,
  fetchOrgFailure,
  fetchOrgSuccess,
  setIsOrgCodeLoading,
  setJoinOrganizationDeeplink,
  setOrgCodeError,
} from './organizationSlice';

/** What every sign-in asks for: the organization, and for its creators the access codes. */
export function* loadOrganizationSaga() {
  yield* takeLatest(fetchOrg, untilSignOut('fetchOrgRequest', fetchOrgRequest));
  // With `fetchOrg` a code that is still on its way belongs to the organization before.
  yield* takeLatest(
    [fetchOrg, fetchOrgCode],
    untilSignOut('fetchOrgCodeRequest', fetchOrgCodeRequest),
  );
}

function* fetchOrgRequest({ payload: id }: PayloadAction<number>) {
  if (id === VESKS_ORGANIZATION_ID) {
    yield* put(fetchOrgSuccess({}));
    return;
  }
  try {
    const details = yield* call(fetchOrganization, id);
    yield* put(fetchOrgSuccess(details));
    yield* put(setLeadName(details.lead_name));
    const user = yield* select(userSelector);
    const memberships = getOrganizations(user, { isActive: false, includeId1: true });
    if (memberships.find(membership => membership.id === id)?.is_creator) {
      yield* put(fetchOrgCode(id));
    }
  } catch (error) {
    yield* put(fetchOrgFailure());
    yield* call(showFailure, 'fetchOrgRequest', error);
  }
}

function* fetchOrgCodeRequest({ type, payload: id }: PayloadAction<number>) {
  if (type === fetchOrg.type) return;
  yield* put(setJoinOrganizationDeeplink(null));
  if (id === VESKS_ORGANIZATION_ID) {
    yield* put(fetchOrgCodeSuccess(null));
    yield* put(setIsOrgCodeLoading(false));
    return;
  }
  try {
    const codes = yield* call(fetchOrganizationCode, id);
    yield* put(fetchOrgCodeSuccess(codes));
    const code = codes[0]?.code;
    if (code)
      yield* put(setJoinOrganizationDeeplink(yield* call(fetchJoinOrganizationDeeplink, code)));
    yield* put(setIsOrgCodeLoading(false));
  } catch (error) {
    yield* put(setOrgCodeError(getErrorMessage(error)));
  }
}
