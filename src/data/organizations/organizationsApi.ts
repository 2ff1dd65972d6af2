import { VesksApi } from '@/core/http/vesksApi';
import type { UserRecord } from '@/data/accounts/userRecords';

/** Ids of memberships are the `user_organization_id` of the user's organizations. */
export async function updateUserDefaultOrganization(membershipId: number) {
  await VesksApi.patch(`user_organization/${membershipId}/`, { is_default: true });
}

export async function leaveOrganizationRequest(membershipId: number) {
  await VesksApi.patch(`user_organization/${membershipId}/`, { opted_out: true });
}

const hasNoSuchCall = (status: number) => status === 404 || status === 405;

/** The user's own one, for who came without an access code. Nothing where the service makes none. */
export async function createOrganizationRequest(readable_name: string) {
  const { data, status } = await VesksApi.post<{ id: number }>(
    'organizations/',
    { readable_name },
    { validateStatus: answer => (answer >= 200 && answer < 300) || hasNoSuchCall(answer) },
  );
  return hasNoSuchCall(status) ? undefined : data;
}

export async function updateOrganizationNameRequest(id: number, readable_name: string) {
  await VesksApi.patch(`organizations/${id}/`, { readable_name });
}

export async function fetchCreatorsRequest(organizationId: number) {
  const { data } = await VesksApi.get<{ results: Array<{ user: UserRecord }> }>(
    `organizations/${organizationId}/creators/`,
  );
  return data.results.map(({ user }) => user);
}
