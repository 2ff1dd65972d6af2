import { coreHost, getIdentity } from '@/core/host/host';
import { withRetry } from '@/core/http/withRetry';
import { i18n } from '@/core/texts/i18n';
import { getInOrganization } from '@/data/accounts/organizations/organizationSlice';
import { deviceStorage } from '@/platform/storage/deviceStorage';
import { createOrganizationRequest } from './organizationsApi';

/** Noted where the service has refused to make one: there newcomers need an access code. */
const KEY = 'own-organizations-missing';
export const canMakeOwnOrganization = async () => !(await deviceStorage.getItem(KEY));

/** An organization for who belongs to none; the app moves into it. Answers whether there is one. */
export async function makeOwnOrganization() {
  const firstName = getIdentity().user?.first_name;
  const name = firstName
    ? i18n.t('appSettingsStack.workspaceModal.ownName', { name: firstName })
    : i18n.t('appSettingsStack.workspaceModal.ownNameless');
  const own = await withRetry(() => createOrganizationRequest(name), { maxAttempts: 3 });
  if (own) coreHost().dispatch(getInOrganization({ organizationId: own.id }));
  else await deviceStorage.setItem(KEY, 'true');
  return Boolean(own);
}
