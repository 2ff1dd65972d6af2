import axios, {
  type AxiosError,
  type AxiosRequestConfig,
  type InternalAxiosRequestConfig,
} from 'axios';
import { failureOf } from '@/core/errors/failureOf';
import { PLATFORM } from '@/platform/os';
import { BASE_BACKEND_URL } from '@/core/environment/environment';
import { currentSession, renewToken, tokenRef } from './authorization';
import { sessionId } from './sessionId';

export { BASE_BACKEND_URL } from '@/core/environment/environment';
export { setVesksApiAuthorization, tokenRef, useToken } from './authorization';

export const API_URL = `${BASE_BACKEND_URL}/api`;

export const defaultHeaders = {
  'Content-Type': 'application/json',
  'x-platform': PLATFORM,
  'x-origin': 'native',
  'X-Vesks-Session-Id': sessionId,
};

/** To look for such a cookie takes until the screen has drawn what was pressed, and no server of ours has one. */
export const withoutCookieToken = { withXSRFToken: false };

const client = {
  ...withoutCookieToken,
  baseURL: API_URL,
  headers: defaultHeaders,
  withCredentials: true,
};

/** Every call of a signed-in user. */
export const VesksApi = axios.create(client);

/** Sign-in, registration, password reset and sign-out: never with a bearer token. */
export const VesksApiNoAuth = axios.create(client);

export type Asked = InternalAxiosRequestConfig & {
  askedIn?: number;
  isRepeated?: true;
  /** Its refusal concerns nobody. */
  isReport?: true;
  isHarmlessTwice?: boolean;
  isSecondTry?: true;
};

/** For a POST that changes what is there: sent twice, it does no more than once. */
export const harmlessTwice = { isHarmlessTwice: true } as AxiosRequestConfig;

VesksApi.interceptors.request.use(
  (config: Asked) => {
    config.askedIn = currentSession();
    if (tokenRef.current) config.headers.set('Authorization', `Bearer ${tokenRef.current}`);
    return config;
  },
  null,
  // At once: a sign-out in the same tick must not lend the call another session.
  { synchronous: true },
);

VesksApi.interceptors.response.use(response => {
  const token: unknown = response.headers['x-access-token'];
  const { askedIn = -1 } = response.config as Asked;
  if (typeof token === 'string' && token) renewToken(token, askedIn);
  return response;
});

/**
 * A connection that breaks may take the answer alone, and a change that the server has would be told as
 * failed. So what may be sent twice is.
 */
VesksApi.interceptors.response.use(undefined, (error: AxiosError) => {
  const asked = error.config as Asked | undefined;
  const isHarmless = asked?.isHarmlessTwice ?? /^(patch|put|delete)$/i.test(asked?.method ?? '');
  const isOfSession = asked?.askedIn === currentSession() && !asked.isSecondTry;
  if (!isHarmless || !isOfSession || failureOf(error) !== 'connection') throw error;
  return VesksApi.request({ ...asked, isSecondTry: true } as Asked);
});
