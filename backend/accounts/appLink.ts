import type { FastifyRequest } from 'fastify';
import { originOf } from '../server/localAddress';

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
  return `${originOf(request)}${isPhone ? '/phone/app' : '/'}?${query}`;
}
