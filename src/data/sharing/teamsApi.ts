import { VesksApi } from '@/core/http/vesksApi';

export interface TeamsUser {
  id: number | string;
  name: string;
  /** Something was sent to this user before. */
  is_already_shared: boolean;
}

type TeamsShare = { users: TeamsUser['id'][]; integration: 'teams' } & (
  { vesk_share: number | null } | { playlist: number | null }
);

export async function fetchOrganiztionTeamUsers(organization: number) {
  const { data } = await VesksApi.get<TeamsUser[]>(`/organizations/${organization}/teams_users/`);
  return data;
}

export const shareWithIntegration = (share: TeamsShare) =>
  VesksApi.post('/distribution/share/', share);
