import axios from 'axios';
import { currentSession } from './authorization';
import { type Asked, withoutCookieToken } from './vesksApi';

/**
 * For absolute addresses outside the API: no headers of the app, no credentials. Services that want the
 * user's token get it from whoever asks them.
 */
export const plainApi = axios.create(withoutCookieToken);

plainApi.interceptors.request.use(
  (config: Asked) => {
    config.askedIn = currentSession();
    return config;
  },
  null,
  { synchronous: true },
);
