import { takeLatest, call, put, select } from 'typed-redux-saga';
import { logError } from '@/core/activity/appActivitySlice';
import { reported } from '@/core/workflows/reported';
import { activeOrganizationSelector } from '@/data/accounts/auth/authSelectors';
import * as organization from '@/data/accounts/organizations/organizationSlice';
import { setCreators } from '@/data/accounts/organizations/organizationSlice';
import { untilSignOut } from '@/data/accounts/session/signInAttempt';
import { tellFailure } from '@/ui/toasts/tellFailure';
import { leaveOrganization, updateOrganizationName } from './membershipSagas';
import { fetchCreatorsRequest } from './organizationsApi';
import { getInOrganizationSaga, switchOrganizationSaga } from './switchOrganizationSagas';

/** What a signed-in user does with organizations. The details load with the sign-in itself. */
export function* organizationSaga() {
  yield* takeLatest(
    organization.switchOrganization,
    untilSignOut(reported('switchOrganizationSaga', switchOrganizationSaga)),
  );
  yield* takeLatest(
    organization.getInOrganization,
    untilSignOut(reported('getInOrganizationSaga', getInOrganizationSaga)),
  );
  yield* takeLatest(
    organization.getCreators,
    untilSignOut(reported('getCreatorsSaga', getCreatorsSaga)),
  );
  yield* takeLatest(
    organization.updateUserOrganizationName,
    untilSignOut(reported('updateOrganizationName', updateOrganizationName)),
  );
  yield* takeLatest(
    organization.leaveUserOrganization,
    untilSignOut(reported('leaveOrganization', leaveOrganization)),
  );
}

function* getCreatorsSaga() {
  yield* put(setCreators([]));
  const { id } = yield* select(activeOrganizationSelector);
  if (id === undefined) return;
  try {
    const creators = yield* call(fetchCreatorsRequest, id);
    // A switch in between asks anew.
    if ((yield* select(activeOrganizationSelector)).id === id) yield* put(setCreators(creators));
  } catch (error) {
    yield* put(logError({ error }));
    tellFailure(error);
  }
}
