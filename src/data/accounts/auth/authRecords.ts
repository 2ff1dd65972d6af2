import type { UserRecord } from '@/data/accounts/userRecords';

/** The user that a sign-in, a restore or a reload brought. */
export interface UserLoaded {
  user: UserRecord;
  isSignup: boolean;
}

/** One attempt of the user: its id ties the log records of form and workflow together. */
interface Attempt {
  processId?: string;
  /** Called when the server asks for a one-time code. */
  onOtp?: (processId?: string) => void;
}

export interface LoginRequest extends Attempt {
  /** The e-mail address. */
  username: string;
  password: string;
  otp?: string;
}

export interface PhoneLoginRequest extends Attempt {
  credentials: { username: string; otp?: string };
  options?: { isSignup: boolean };
}

interface SignupRequest extends Attempt {
  creator: boolean;
  organizations: number[];
}

export interface PhoneSignupRequest extends SignupRequest {
  phone: string;
}

export interface EmailSignupRequest extends SignupRequest {
  email: string;
  password: string;
  first_name?: string;
  last_name?: string;
}

export const ESocialBackend = {
  microsoft: 'azuread-oauth2',
  google: 'google-oauth2',
  apple: 'apple-oauth2',
  appleWeb: 'apple-oauth2-convert-web',
} as const;
export type ESocialBackend = (typeof ESocialBackend)[keyof typeof ESocialBackend];

export interface SocialSignInPayload {
  token: string;
  app: string;
  backend: ESocialBackend;
  creator: true;
  /** Microsoft only: the user joins the organization of the tenant. */
  needToAddOrgByTenant?: boolean;
  tenant_id?: string;
  email?: string;
}

export interface ProfileFields {
  email?: string;
  firstName?: string;
  lastName?: string;
  phone?: string;
}

export interface ProfileUpdate extends ProfileFields {
  onSuccess?: () => void;
  profile_image?: string | null;
  /** The `user_organization_id` of the active organization; absent for a user without any. */
  organizationId?: number;
}
