import type { OrganizationDetails, OrgCodeEntry } from '@/data/accounts/userRecords';
import { askEarly } from '@/core/http/askEarly';
import { plainApi } from '@/core/http/plainApi';
import { BASE_BACKEND_URL, VesksApi } from '@/core/http/vesksApi';
import { PLATFORM } from '@/platform/os';

export async function fetchOrganization(id: number) {
  const { data } = await VesksApi.get<OrganizationDetails>(`/organizations/${id}/`, {
    adapter: askEarly,
  });
  return data;
}

export async function fetchOrganizationCode(organization: number) {
  const { data } = await VesksApi.get<OrgCodeEntry[]>('organization_code/', {
    params: { organization },
  });
  return data;
}

/** A link that opens the app and joins the organization of the code. */
export async function fetchJoinOrganizationDeeplink(accessCode: string) {
  const { data } = await plainApi.post<{ deeplink: string }>(
    `${BASE_BACKEND_URL}/api/common_services/deeplink/join-organization`,
    { accessCode, app: 'app', platform: PLATFORM },
  );
  return data.deeplink;
}
