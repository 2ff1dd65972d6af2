import { promisify } from 'node:util';
import { gzip } from 'node:zlib';
import type { FastifyInstance } from 'fastify';
import { toCaller } from './localAddress';

const compress = promisify(gzip);
const MIN_BYTES = 2048;

/** Texts leave with the caller's addresses, and compressed when that pays. */
export function sendAnswers(app: FastifyInstance) {
  app.addHook('onSend', async (request, reply, payload) => {
    if (typeof payload !== 'string') return payload;
    const text = toCaller(payload, request);
    const accepted = String(request.headers['accept-encoding'] ?? '');
    if (
      text.length < MIN_BYTES ||
      !accepted.includes('gzip') ||
      reply.hasHeader('content-encoding')
    ) {
      return text;
    }
    reply.header('content-encoding', 'gzip').header('vary', 'accept-encoding');
    reply.removeHeader('content-length');
    return compress(text);
  });
}
