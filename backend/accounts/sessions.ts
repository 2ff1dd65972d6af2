import { randomBytes } from 'node:crypto';
import type { FastifyReply, FastifyRequest } from 'fastify';
import { Refusal } from '../server/Refusal';
import type { Store } from '../store/Store';
import type { StoredSession } from './accountRecords';

const COOKIE_AGE_S = 90 * 24 * 3600;

/** A new bearer token; earlier ones stay valid. */
export const signInAs = (user: number, store: Store) => open({ user, kind: 'bearer' }, store);

/** For another site, which the user has reached from the app: it ends with the app's log-out. */
export const signInBeside = (token: string, user: number, store: Store) =>
  open({ user, kind: 'bearer', endsWith: store.sessions.get(token)?.cookie }, store);

/** Signs in over HTTP: the web app gets a session cookie beside the token, the phone app does not. */
export function startSession(
  request: FastifyRequest,
  reply: FastifyReply,
  user: number,
  store: Store,
) {
  if (!isWebApp(request)) return signInAs(user, store);
  const cookie = open({ user, kind: 'cookie' }, store);
  setCookie(request, reply, cookie, COOKIE_AGE_S);
  return open({ user, kind: 'bearer', cookie }, store);
}

/** Ends the cookie session, and those beside it. The request carries no bearer, so tokens stay valid. */
export function endSession(request: FastifyRequest, reply: FastifyReply, store: Store) {
  const cookie = cookieOf(request);
  if (!cookie || !isWebApp(request)) return;
  store.sessions.remove(cookie);
  for (const [key, { endsWith }] of store.sessions.entries()) {
    if (endsWith === cookie) store.sessions.remove(key);
  }
  setCookie(request, reply, '', 0);
}

/** After an account has gone, or got a new password. */
export function endSessionsOf(user: number, store: Store) {
  for (const [key, session] of store.sessions.entries()) {
    if (session.user === user) store.sessions.remove(key);
  }
}

export function findSignedInUser(request: FastifyRequest, store: Store) {
  // Some calls write "Bearer: <token>".
  const bearer = /^Bearer:?\s+(\S+)$/i.exec(request.headers.authorization ?? '')?.[1];
  return userOfToken(bearer, store) ?? userOfCookie(request, store);
}

export function userOfToken(token: unknown, store: Store) {
  const session = typeof token === 'string' ? store.sessions.get(token) : undefined;
  return session?.kind === 'bearer' ? store.users.get(session.user) : undefined;
}

/** Refuses with 401 when nobody is signed in. */
export function signedInUser(request: FastifyRequest, store: Store) {
  const user = findSignedInUser(request, store);
  if (!user) throw new Refusal(401, 'Sign in first.');
  return user;
}

/** By the cookie alone, for what a browser asks for without the app's headers. */
export function userOfPage(request: FastifyRequest, store: Store) {
  const session = store.sessions.get(cookieOf(request));
  return session?.kind === 'cookie' ? store.users.get(session.user) : undefined;
}

// The header also keeps other sites out: a browser lets only allowed origins send it.
const userOfCookie = (request: FastifyRequest, store: Store) =>
  isWebApp(request) ? userOfPage(request, store) : undefined;

function open(session: StoredSession, store: Store) {
  const key = randomBytes(24).toString('base64url');
  store.sessions.put(key, session);
  return key;
}

const isWebApp = (request: FastifyRequest) => request.headers['x-platform'] === 'web';

// Browsers share cookies between the ports of a host.
const cookieName = (request: FastifyRequest) => `vesks_session_${request.port ?? 80}`;

function cookieOf(request: FastifyRequest) {
  const cookies = (request.headers.cookie ?? '').split(/;\s*/);
  const start = `${cookieName(request)}=`;
  return cookies.find(cookie => cookie.startsWith(start))?.slice(start.length);
}

function setCookie(request: FastifyRequest, reply: FastifyReply, value: string, maxAge: number) {
  const cookie = `${cookieName(request)}=${value}; Path=/; Max-Age=${maxAge}; HttpOnly; SameSite=Lax`;
  reply.header('set-cookie', cookie);
}
