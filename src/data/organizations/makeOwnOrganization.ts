import { coreHost, getIdentity } from '@/core/host/host';
import { withRetry } from '@/core/http/withRetry';
import { i18n } from '@/core/texts/i18n';
import { getInOrganization } from '@/data/accounts/organizations/organizationSlice';
import { createOrganizationRequest } from './organizationsApi';

/** An organization for who belongs to none; the app moves into it. */
export async function makeOwnOrganization() {
  const firstName = getIdentity().user?.first_name;
  const name = firstName
    ? i18n.t('appSettingsStack.workspaceModal.ownName', { name: firstName })
    : i18n.t('appSettingsStack.workspaceModal.ownNameless');
  const { id } = await withRetry(() => createOrganizationRequest(name), { maxAttempts: 3 });
  coreHost().dispatch(getInOrganization({ organizationId: id }));
}
