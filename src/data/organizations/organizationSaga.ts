import { call, put, select, takeLatest, takeLeading } from 'typed-redux-saga';
import { activeOrganizationSelector } from '@/data/accounts/auth/authSelectors';
import * as organization from '@/data/accounts/organizations/organizationSlice';
import { setCreators } from '@/data/accounts/organizations/organizationSlice';
import { launchOnboardingQuestionnaire } from '@/data/accounts/questionnaire/questionnaireSlice';
import { untilSignOut } from '@/data/accounts/session/signInAttempt';
import { showFailure } from '@/data/content/saving/showFailure';
import { leaveOrganization, updateOrganizationName } from './membershipSagas';
import { fetchCreatorsRequest } from './organizationsApi';
import {
  ownOrganization,
  ownOrganizationAwaited,
  ownOrganizationSaga,
} from './ownOrganizationSaga';
import { getInOrganizationSaga, switchOrganizationSaga } from './switchOrganizationSagas';

/** What a signed-in user does with organizations. The details load with the sign-in itself. */
export function* organizationSaga() {
  yield* takeLatest(
    organization.switchOrganization,
    untilSignOut('switchOrganizationSaga', switchOrganizationSaga),
  );
  yield* takeLatest(
    organization.getInOrganization,
    untilSignOut('getInOrganizationSaga', getInOrganizationSaga),
  );
  // The questionnaire's workflow repeats the action when the sign-up came before these workflows.
  yield* takeLeading(
    [launchOnboardingQuestionnaire, ownOrganizationAwaited],
    untilSignOut('ownOrganizationSaga', ownOrganizationSaga),
  );
  yield* ownOrganization.watch(ownOrganizationAwaited());
  yield* takeLatest(organization.getCreators, untilSignOut('getCreatorsSaga', getCreatorsSaga));
  yield* takeLatest(
    organization.updateUserOrganizationName,
    untilSignOut('updateOrganizationName', updateOrganizationName),
  );
  yield* takeLatest(
    organization.leaveUserOrganization,
    untilSignOut('leaveOrganization', leaveOrganization),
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
    yield* call(showFailure, 'organizationSaga', error);
  }
}
