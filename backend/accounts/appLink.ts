import type { FastifyRequest } from 'fastify';
import { LOOPBACK } from '../server/cors';

/** Where links in mails lead. Whoever sends a request chooses its host, so only this machine's counts. */
export const appOrigin = (request: FastifyRequest) =>
  process.env.APP_URL?.replace(/\/$/, '') ??
  `http://${LOOPBACK.includes(request.hostname) ? request.host : `localhost:${request.socket.localPort}`}`;

/**
 * A link that opens the app with an external action: the web app, or the phone app in the browser
 * for a request of that one.
 */
export function appLink(
  request: FastifyRequest,
  action: Record<string, string>,
  platform: unknown = request.headers['x-platform'],
) {
  const isPhone = platform === 'ios' || platform === 'android';
  const query = new URLSearchParams({ ...(isPhone && { os: platform }), ...action });
  return `${appOrigin(request)}${isPhone ? '/phone/app' : '/'}?${query}`;
}
