import fastifyCors from '@fastify/cors';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { Refusal } from './Refusal';

export const LOOPBACK = ['localhost', '127.0.0.1', '[::1]'];
/** Pictures, clips and settings that any page may read. */
const OPEN_FOLDERS = [
  '/files/',
  '/staticfiles/',
  '/drawings/',
  '/clips/',
  '/photos/',
  '/cloud-assets-',
];

/** Pages on this machine may call the API, other sites that a developer visits may not. */
export function allowOrigins(app: FastifyInstance) {
  // Without the headers below a browser hides the answer, but the call has been carried out.
  app.addHook('onRequest', async request => {
    if (request.method !== 'OPTIONS' && request.headers.origin && !isAllowed(request)) {
      throw new Refusal(403, 'Pages of other sites cannot call this server.');
    }
  });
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
  // Forms of pages that keep their address to themselves; the control routes have none.
  if (origin === 'null') return !request.url.startsWith('/__dev');
  if (!origin || !URL.canParse(origin)) return false;
  const { hostname } = new URL(origin);
  return LOOPBACK.includes(hostname) || hostname === request.hostname;
}
