import type { FastifyRequest } from 'fastify';

// Records hold whole addresses of files here, but host and port change from run to run and from
// caller to caller. They are stored with this host; answers carry the one that the caller used.
const STORED_ORIGIN = 'http://this-server.invalid';

export const localAddress = (path: string) => STORED_ORIGIN + path;

/** The origin under which the caller reached the server. */
export const originOf = (request: FastifyRequest) => `${request.protocol}://${request.host}`;

/** Beside each of the server's WebM files lies the same film for iPhones: `backend/media/mp4Routes.ts`. */
const WEBM = new RegExp(
  `(${STORED_ORIGIN})/((?:clips|films|files|stories)/[\\w./-]+)\\.webm\\b`,
  'g',
);
const MP4 = new RegExp(`(${STORED_ORIGIN})/mp4/([\\w./-]+)\\.mp4\\b`, 'g');

/** Not the phone app in a browser: that plays WebM, and may lack what MP4 needs. */
function isIphone({ headers }: FastifyRequest) {
  const agent = headers['user-agent'] ?? '';
  const isApp = headers['x-platform'] === 'ios' || agent.includes('CFNetwork');
  return isApp && !agent.startsWith('Mozilla');
}

export const toCaller = (text: string, request: FastifyRequest) =>
  (isIphone(request) ? text.replace(WEBM, '$1/mp4/$2.mp4') : text).replaceAll(
    STORED_ORIGIN,
    originOf(request),
  );

export const fromCaller = (text: string, request: FastifyRequest) =>
  text.replaceAll(originOf(request), STORED_ORIGIN).replace(MP4, '$1/$2.webm');
