import type {
  OrganizationDetails,
  OrganizationRecord,
  UserRecord,
} from '@/data/accounts/userRecords';

type OrganizationFields =
  'id' | 'name' | 'brand_icon' | 'brand_share' | 'is_teams_related' | 'default_sharing_mode';

export type StoredOrganization = OrganizationDetails & Pick<OrganizationRecord, OrganizationFields>;

/** What belongs to the membership alone; the rest follows the organization. */
export type StoredMembership = Omit<OrganizationRecord, OrganizationFields> & {
  organization: number;
};

export type StoredUser = Omit<UserRecord, 'organizations'> & { memberships: StoredMembership[] };

/** Works once, until a time in ms since 1970; a new one replaces it. */
export interface StoredSecret {
  value: string;
  expiresAt: number;
}

export interface StoredCredentials {
  /** Null for accounts made by an identity provider or by phone number. */
  password: string | null;
  /** False until a one-time code was entered. */
  isVerified: boolean;
  hasSignedIn: boolean;
  /**
   * Only while the profile names an e-mail address that nobody has proved yet: the one that was proved
   * before, or null.
   */
  earlierEmail?: string | null;
  code?: StoredSecret & { wrongTries: number };
  recovery?: StoredSecret;
  /** Who the user is at an identity provider, as "<provider>:<subject>". */
  identities?: string[];
  /** The Microsoft tenant of the last sign-in. */
  tenant?: string;
}

export interface StoredSession {
  user: number;
  /** A cookie counts only for the web app. */
  kind: 'bearer' | 'cookie';
  /** Of a bearer: the cookie session that was opened with it. */
  cookie?: string;
  /** It ends with this cookie session. */
  endsWith?: string;
}

export interface StoredDevice {
  os: string;
  user: number | null;
}
