import type { FastifyRequest } from 'fastify';

// Records hold whole addresses of files here, but host and port change from run to run and from
// caller to caller. They are stored with this host; answers carry the one that the caller used.
const STORED_ORIGIN = 'http://this-server.invalid';

export const localAddress = (path: string) => STORED_ORIGIN + path;

/** The origin under which the caller reached the server. */
export const originOf = (request: FastifyRequest) => `${request.protocol}://${request.host}`;

export const toCaller = (text: string, request: FastifyRequest) =>
  text.replaceAll(STORED_ORIGIN, originOf(request));

export const fromCaller = (text: string, request: FastifyRequest) =>
  text.replaceAll(originOf(request), STORED_ORIGIN);
