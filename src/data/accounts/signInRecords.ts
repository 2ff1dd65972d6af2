import type { UserRecord } from './userRecords';

export interface SignInReply {
  token: string;
  user: UserRecord;
  verified: true;
  side_effects: { env_first_login: boolean };
}

export interface SignInRefusal {
  /** False: a one-time code is needed, or the one sent was wrong. */
  verified?: false;
  /** "1" number taken, "2" number not valid, "3" e-mail taken, "4" password too common. */
  error_codes?: string[];
  phone?: string[];
  email?: string[];
}

/** The exchange of a token from an identity provider. */
export interface SocialTokenReply {
  access_token: string;
  side_effects: { registration: boolean; env_first_login: boolean };
}
