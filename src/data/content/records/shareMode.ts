/** Who may open a vesk, playlist or quiz by its link. */
export const EShareMode = {
  ANYONE: 'anyone',
  REQUIRE_LOGIN: 'require_login',
  TEAM_ONLY: 'team_only',
  /** As "require_login", and learners may join the organization with its access code. */
  TEAM_ONLY_ALLOW_JOIN: 'team_only_allow_join',
  NO_ONE: 'no_one',
} as const;
export type EShareMode = (typeof EShareMode)[keyof typeof EShareMode];
