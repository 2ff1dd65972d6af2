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

export function answerErrors(app: FastifyInstance) {
  app.setErrorHandler((error: Error & { statusCode?: number; code?: string }, request, reply) => {
    const status = error.statusCode ?? 500;
    // A client may give up its request.
    const isGivenUp = error.code === 'ECONNRESET';
    if (status >= 500 && !isGivenUp) console.error(`${request.method} ${request.url}`, error);
    const fields = error instanceof Refusal ? error.fields : {};
    return reply.status(status).send({ message: error.message, ...fields });
  });
  app.setNotFoundHandler((request, reply) => {
    const path = request.url.split('?')[0];
    return reply.status(404).send({ message: `There is nothing at ${request.method} ${path}.` });
  });
}
