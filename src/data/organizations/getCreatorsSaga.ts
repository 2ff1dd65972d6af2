import { call, put, select } from 'typed-redux-saga';
import { activeOrganizationSelector } from '@/data/accounts/auth/authSelectors';
import { setCreators } from '@/data/accounts/organizations/organizationSlice';
import { logError } from '@/core/activity/appActivitySlice';
import { coreHost } from '@/core/host/host';
import { fetchCreatorsRequest } from './organizationsApi';

export function* getCreatorsSaga() {
  yield* put(setCreators([]));
  const { id } = yield* select(activeOrganizationSelector);
  if (id === undefined) return;
  try {
    const creators = yield* call(fetchCreatorsRequest, id);
    // A switch in between asks anew.
    if ((yield* select(activeOrganizationSelector)).id === id) yield* put(setCreators(creators));
  } catch (error) {
    yield* put(logError({ error }));
    coreHost().showNetworkError();
  }
}
