import type { PayloadAction } from '@reduxjs/toolkit';
import { call, put, select } from 'typed-redux-saga';
import type { UserLoaded } from '@/data/accounts/auth/authRecords';
import { activeOrganizationSelector } from '@/data/accounts/auth/authSelectors';
import { refreshUserSuccess } from '@/data/accounts/auth/authSlice';
import { getDefaultOrganization } from '@/data/accounts/auth/defaultOrganization';
import { datadogSetUser } from '@/core/tracking/monitoringLog';
import { supportChat } from '@/core/tracking/supportChat';
import { gtmSetUserProps, setGaMarketingClientId } from '@/core/tracking/userIdentity';
import { deviceStorage } from '@/platform/storage/deviceStorage';
import {
  launchOnboardingQuestionnaire,
  loadUserQuestionnaires,
  setUserQuestionnaires,
} from '@/data/accounts/questionnaire/questionnaireSlice';

/** Makes a loaded user known to the trackers and services, and loads the user's questionnaires. */
export function* onUserSaga({ type, payload: { user, isSignup } }: PayloadAction<UserLoaded>) {
  const organization = yield* select(activeOrganizationSelector);
  const language = yield* call(readLanguage);
  const { id, email, first_name, last_name, organizations } = user;
  setGaMarketingClientId(id, user.marketing_params?.ga_marketing_client_id);
  gtmSetUserProps(id, {
    email,
    first_name,
    last_name,
    last_org_id: String(organization.id ?? ''),
    last_org_name: organization.name,
    user_orgs: `,${organizations.map(({ id: organizationId }) => organizationId).join(',')},`,
    language,
  });
  datadogSetUser(user);
  // A reload of the same user must not drop answers that are being given.
  if (type !== refreshUserSuccess.type) yield* put(setUserQuestionnaires(null));
  yield* put(loadUserQuestionnaires());
  const company = getDefaultOrganization(organizations);
  void supportChat.updateUser({
    email,
    userId: String(id),
    name: `${first_name} ${last_name}`,
    companies: company && [{ id: String(company.id), name: company.name }],
    customAttributes: { app_visited_homepage: true },
  });
  if (isSignup) yield* put(launchOnboardingQuestionnaire());
}

const readLanguage = () => deviceStorage.getItem('language').catch(() => null);
