import type {
  EmailSignupRequest,
  LoginRequest,
  PhoneLoginRequest,
  PhoneSignupRequest,
  SocialSignInPayload,
} from '@/data/accounts/auth/authRecords';
import type { SignInReply, SocialTokenReply } from '@/data/accounts/signInRecords';
import type { MarketingParams, UserRecord } from '@/data/accounts/userRecords';
import { ECAptchaAction } from '@/data/accounts/captcha/ECAptchaAction';
import { wrapWithCaptcha } from '@/data/accounts/captcha/wrapWithCaptcha';
import { plainApi } from '@/core/http/plainApi';
import { askEarly, USER_PATH } from '@/core/http/askEarly';
import { BASE_BACKEND_URL, defaultHeaders, VesksApi, VesksApiNoAuth } from '@/core/http/vesksApi';
import type { EAppAuthType } from './appType';

interface Sender {
  app: EAppAuthType;
  marketing_params: MarketingParams;
}

/** What a form asks for, without what it keeps to itself. */
type Sent<Request> = Omit<Request, 'onOtp' | 'password'> & Sender;

type EmailSignupBody = Sent<EmailSignupRequest> & { password1: string; password2: string };

type SocialTokenBody = Pick<SocialSignInPayload, 'token' | 'app' | 'backend' | 'creator'> &
  Pick<Sender, 'marketing_params'>;

/** Absent fields stay as they are. */
export interface ProfileBody {
  email?: string;
  phone?: string;
  first_name?: string;
  last_name?: string;
}

const { LOGIN, SIGNUP, PASSWORD_RESET } = ECAptchaAction;
const { post } = VesksApiNoAuth;

const enterBy = <Body>(action: ECAptchaAction, path: string) =>
  wrapWithCaptcha(action, async (body: Body, options) => {
    const { data } = await post<SignInReply>(path, body, options);
    return data;
  });

export const login = enterBy<Sent<LoginRequest> & { password: string }>(
  LOGIN,
  '/accounts/login_v2/?mobile=true',
);
export const loginWithPhone = enterBy<Sent<PhoneLoginRequest['credentials']>>(
  LOGIN,
  '/accounts/login_v2/',
);

const REGISTRATION = '/accounts/registration_v2/';
export const signupWithPhone = enterBy<Sent<PhoneSignupRequest>>(SIGNUP, REGISTRATION);
export const signupWithEmail = enterBy<EmailSignupBody>(SIGNUP, REGISTRATION);

export const passwordRecovery = wrapWithCaptcha(
  PASSWORD_RESET,
  async (body: { email: string }, options) => {
    await post('/accounts/password_reset/', body, options);
  },
);

/** Ends the cookie session of a browser. */
export async function logout() {
  await post('/accounts/logout/');
}

export async function getUser() {
  const { data } = await VesksApi.get<UserRecord>(USER_PATH, {
    adapter: askEarly,
  });
  // A network's sign-in page answers 200 as well.
  if (!data?.id) throw new Error('The answer is no user record');
  return data;
}

/** `membershipId` is the `user_organization_id` of any of the user's organizations. */
export async function updateProfile(
  membershipId: number,
  body: ProfileBody & { profile_image?: string },
) {
  await VesksApi.patch(`/user_organization/${membershipId}/`, body);
}

export async function finalizeUserProfile(userId: number, body: ProfileBody) {
  await VesksApi.post(`/accounts/finalize_registration/${userId}/`, body);
}

/** Answers with the id of the organization that the access code opens. */
export async function addUserToOrganization(code: string) {
  const { data } = await VesksApi.post<{ organization: number }>(
    '/accounts/attach_organization_v2/',
    { code, creator: true },
  );
  return data.organization;
}

// These two stand outside the API, with its headers and cookies but no bearer.
const exchangeToken = (path: string) =>
  wrapWithCaptcha(LOGIN, async (body: SocialTokenBody, { headers }) => {
    const { data } = await plainApi.post<SocialTokenReply>(`${BASE_BACKEND_URL}${path}`, body, {
      headers: { ...defaultHeaders, ...headers },
      withCredentials: true,
    });
    return data;
  });

export const getVesksAccessTokenWithSocialToken = exchangeToken('/teams/get_auth_token/');
export const getAppleWebAccessToken = exchangeToken('/teams/convert_token_apple_web/');

/** Joins the user to the organization of the Microsoft tenant; the answer may be empty. */
export async function addTenantToMicrosoftUser(body: { tenant_id: string; email?: string }) {
  const { data } = await VesksApi.post<UserRecord | ''>(`${BASE_BACKEND_URL}/teams/tenant/`, body);
  return data || undefined;
}

/** `token` is the recovery token of the mailed link. */
export async function setNewRecoverPassword(body: { token: string; password: string }) {
  await VesksApi.post('/accounts/password_reset/confirm/', body);
}

export async function deleteMyUser() {
  await VesksApi.post('/accounts/user/delete_me/');
}
