import type { FastifyRequest } from 'fastify';
import { demoSlides } from '../demo/demoSlides';
import { originOf, toCaller } from '../server/localAddress';

/**
 * Why the presentation at an address can't be shown in a frame. What Google Slides really has there is
 * not asked: this server works without the internet.
 */
export function findSlidesFault(stored: string, request: FastifyRequest) {
  const address = toCaller(stored, request);
  if (!URL.canParse(address)) return 'not_google_slides';
  const { hostname, port, pathname } = new URL(address);
  if (port === new URL(originOf(request)).port) {
    const id = /^\/slides\/(\d+)\/embed$/.exec(pathname)?.[1];
    return demoSlides.has(Number(id)) ? undefined : 'not_found';
  }
  if (hostname !== 'docs.google.com' || !pathname.startsWith('/presentation/')) {
    return 'not_google_slides';
  }
  return /\/(pub)?embed$/.test(pathname) ? undefined : 'not_published';
}
