import { takeLatest } from 'typed-redux-saga';
import * as organization from '@/data/accounts/organizations/organizationSlice';
import { untilSignOut } from '@/data/accounts/session/signInAttempt';
import { reported } from '@/core/workflows/reported';
import { getCreatorsSaga } from './getCreatorsSaga';
import { leaveOrganization, updateOrganizationName } from './membershipSagas';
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
