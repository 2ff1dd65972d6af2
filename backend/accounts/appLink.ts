import type { FastifyRequest } from 'fastify';
import { originOf } from '../server/localAddress';
import { LOOPBACK, networkUrl } from '../server/networkUrl';

/**
 * Where a link leads that opens the app. Whoever sends a request chooses its host, so that of another machine
 * counts only in what goes back to the caller.
 */
export function appOrigin(request: FastifyRequest, isForCaller = false) {
  const { APP_URL } = process.env;
  if (APP_URL) return APP_URL.replace(/\/$/, '');
  const isLocal = LOOPBACK.includes(request.hostname);
  if (isForCaller && !isLocal) return originOf(request);
  const port = request.socket.localPort;
  return networkUrl(port) ?? (isLocal ? originOf(request) : `http://localhost:${port}`);
}

/**
 * A link that opens the app with an external action: the web app, or the phone app in the browser
 * for a request of that one.
 */
export function appLink(origin: string, action: Record<string, string>, platform: unknown) {
  const isPhone = platform === 'ios' || platform === 'android';
  const query = new URLSearchParams({ ...(isPhone && { os: platform }), ...action });
  return `${origin}${isPhone ? '/phone/app' : '/'}?${query}`;
}
