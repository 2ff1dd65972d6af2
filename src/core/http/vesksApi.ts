import axios, { type InternalAxiosRequestConfig } from 'axios';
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

const client = { baseURL: API_URL, headers: defaultHeaders, withCredentials: true };

/** Every call of a signed-in user. */
export const VesksApi = axios.create(client);

/** Sign-in, registration, password reset and sign-out: never with a bearer token. */
export const VesksApiNoAuth = axios.create(client);

export type Asked = InternalAxiosRequestConfig & { askedIn?: number; isRepeated?: true };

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
