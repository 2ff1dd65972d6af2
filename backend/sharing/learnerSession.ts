import type { FastifyReply, FastifyRequest } from 'fastify';
import { userOfToken } from '../accounts/sessions';
import type { Store } from '../store/Store';

const COOKIE_AGE_S = 90 * 24 * 3600;

// Browsers share cookies between the ports of a host.
const cookieName = (request: FastifyRequest) => `vesks_learner_${request.port ?? 80}`;

function tokenOf(request: FastifyRequest) {
  const start = `${cookieName(request)}=`;
  const cookies = (request.headers.cookie ?? '').split(/;\s*/);
  return cookies.find(each => each.startsWith(start))?.slice(start.length);
}

const setCookie = (request: FastifyRequest, reply: FastifyReply, value: string, age: number) =>
  reply.header(
    'set-cookie',
    `${cookieName(request)}=${value}; Path=/; Max-Age=${age}; HttpOnly; SameSite=Lax`,
  );

/** Who has signed in on the learners' pages; they know nothing of the app's session. */
export const viewerOf = (request: FastifyRequest, store: Store) =>
  userOfToken(tokenOf(request), store);

export const letIn = (request: FastifyRequest, reply: FastifyReply, token: string) =>
  setCookie(request, reply, token, COOKIE_AGE_S);

export function letOut(request: FastifyRequest, reply: FastifyReply, store: Store) {
  const token = tokenOf(request);
  if (token) store.sessions.remove(token);
  setCookie(request, reply, '', 0);
}

/** Only these are led back to. */
export const isSharedPath = (path: unknown): path is string =>
  typeof path === 'string' && /^\/(vesks|playlists|quiz)\/\d{1,15}\/?$/.test(path);

/** Signs out, and leads back to the page. */
export const wayOut = (path: string) => `/auth?action=logout&amp;to=${encodeURIComponent(path)}`;
