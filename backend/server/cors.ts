import fastifyCors from '@fastify/cors';
import type { FastifyInstance, FastifyRequest } from 'fastify';

const LOOPBACK = ['localhost', '127.0.0.1', '[::1]'];
/** Pictures, clips and settings that any page may read. */
const OPEN_FOLDERS = ['/files/', '/staticfiles/', '/drawings/', '/clips/', '/photos/'];

/** Pages on this machine may call the API, other sites that a developer visits may not. */
export function allowOrigins(app: FastifyInstance) {
  app.register(fastifyCors, {
    delegator: (request, done) =>
      done(null, {
        origin: isAllowed(request),
        credentials: true,
        methods: ['GET', 'HEAD', 'POST', 'PUT', 'PATCH', 'DELETE'],
        exposedHeaders: [
          'ETag',
          'X-Access-Token',
          'x-amzn-waf-action',
          'x-captcha-validation',
          'Content-Range',
        ],
        maxAge: 600,
      }),
  });
}

function isAllowed(request: FastifyRequest) {
  if (OPEN_FOLDERS.some(folder => request.url.startsWith(folder))) return true;
  const { origin } = request.headers;
  if (!origin || !URL.canParse(origin)) return false;
  const { hostname } = new URL(origin);
  return LOOPBACK.includes(hostname) || hostname === request.hostname;
}
