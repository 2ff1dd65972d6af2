import { call, put, select, take } from 'typed-redux-saga';
import {
  activeOrganizationSelector,
  organizationsListSelector,
} from '@/data/accounts/auth/authSelectors';
import { organizationAttributesSelector } from '@/data/accounts/organizations/organizationSelectors';
import {
  fetchOrgFailure,
  fetchOrgSuccess,
  switchOrganization,
} from '@/data/accounts/organizations/organizationSlice';
import { showFailure } from '@/data/content/saving/showFailure';
import { EToastTypes } from '@/ui/toasts/EToastTypes';
import { showToast } from '@/ui/toasts/showToast';
import { setVesks, type onAttributes } from './veskActions';
import { ALL_EXTENSIONS, fetchVesk } from './veskApi';
import { veskItemSelector } from './veskSelectors';

/** For a vesk opened by a link or message: goes to its organization first, when the user is in it. */
export function* onAttributesSaga({
  payload: { veskId, callback },
}: ReturnType<typeof onAttributes>) {
  const vesk = yield* findVesk(veskId);
  if (!vesk) return;
  const organizations = yield* select(organizationsListSelector);
  const active = yield* select(activeOrganizationSelector);
  if (vesk.organization !== active.id) {
    const organization = organizations.find(({ id }) => id === vesk.organization);
    if (!organization) {
      yield* call(() => showToast(EToastTypes.networkError, { failure: 'refused' }));
      return;
    }
    yield* put(switchOrganization({ organization, isSetDefault: false }));
    // A failure has been shown by then.
    const { type } = yield* take([fetchOrgSuccess, fetchOrgFailure]);
    if (type === fetchOrgFailure.type) return;
    // The switch has emptied the store.
    yield* put(setVesks([vesk]));
  }
  callback?.({ attributes: yield* select(organizationAttributesSelector) });
}

function* findVesk(veskId: number) {
  const stored = yield* select(veskItemSelector(veskId));
  if (stored?.organization) return stored;
  try {
    const { data } = yield* call(() => fetchVesk(veskId, { extend: ALL_EXTENSIONS }));
    yield* put(setVesks([data]));
    return data;
  } catch (error) {
    yield* call(showFailure, 'onAttributesSaga', error);
    return undefined;
  }
}
