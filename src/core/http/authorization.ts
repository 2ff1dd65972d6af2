import { logError } from '@/core/activity/appActivitySlice';
import { coreHost } from '@/core/host/host';
import { storedSession } from './storedSession';

/** The bearer token of whoever is signed in. */
export const tokenRef: { current: string | null } = { current: null };

let session = 0;

/** Changes with every sign-in and sign-out: what was asked in an older session is told by it. */
export const currentSession = () => session;

/** Signs the client in, or out with null. Device storage is the caller's. */
export function setVesksApiAuthorization(token: string | null | undefined) {
  session += 1;
  tokenRef.current = token || null;
}

/**
 * Takes over a token that an answer brought, unless somebody signed in or out since it was asked
 * for: a late answer must not bring a session back.
 */
export function renewToken(token: string, askedIn: number) {
  if (askedIn !== session || !tokenRef.current) return;
  tokenRef.current = token;
  storedSession
    .renew(token)
    .catch(error => coreHost().dispatch(logError({ event: 'renewToken: error', error })));
}

/** The token as it is at this render; a change alone draws nothing anew. */
export const useToken = () => ({ token: tokenRef.current ?? '' });
