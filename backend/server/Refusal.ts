import type { FastifyInstance } from 'fastify';

/** Thrown by any route to refuse a request: `throw new Refusal(403, 'Only creators ...')`. */
export class Refusal extends Error {
  constructor(
    readonly statusCode: number,
    message: string,
    /** Further fields of the answer, such as `error_codes`. */
    readonly fields: Record<string, unknown> = {},
  ) {
    super(message);
  }
}

const UNFORESEEN = 'The server could not do this. Its log says why.';

export function answerErrors(app: FastifyInstance) {
  app.setErrorHandler((error: Error & { statusCode?: number; code?: string }, request, reply) => {
    const status = error.statusCode ?? 500;
    // A client may give up its request.
    const isGivenUp = error.code === 'ECONNRESET';
    if (status >= 500 && !isGivenUp) console.error(`${request.method} ${request.url}`, error);
    const fields = error instanceof Refusal ? error.fields : {};
    // What was not foreseen may name files of this machine: it stays in the log.
    const message = status < 500 || error instanceof Refusal ? error.message : UNFORESEEN;
    return reply.status(status).send({ message, ...fields });
  });
  app.setNotFoundHandler((request, reply) => {
    const path = request.url.split('?')[0];
    // Somebody has typed or kept an address: the app has no others than its own.
    const isPerson = request.method === 'GET' && request.headers['sec-fetch-dest'] === 'document';
    if (isPerson && !path.startsWith('/api/')) {
      return reply.redirect(path.startsWith('/phone/') ? '/phone' : '/');
    }
    return reply.status(404).send({ message: `There is nothing at ${request.method} ${path}.` });
  });
}
