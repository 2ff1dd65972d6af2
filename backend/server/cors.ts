import { isIP } from 'node:net';
import fastifyCors from '@fastify/cors';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { LOOPBACK } from './networkUrl';
import { Refusal } from './Refusal';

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
    if (!isOwnHost(request.hostname)) throw new Refusal(403, 'This server has another name.');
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

/** A name that somebody else has led to this machine makes their page one of ours. */
function isOwnHost(hostname: string) {
  const { HOST = 'localhost' } = process.env;
  if (LOOPBACK.includes(hostname) || isIP(hostname) > 0 || hostname === HOST) return true;
  // Open to the network, this machine has names there, which public name servers lead nowhere.
  return !LOOPBACK.includes(HOST) && /^[^.]+(\.local)?$/.test(hostname);
}

function isAllowed(request: FastifyRequest) {
  // As the router has read it: an address can be written in many ways.
  const route = request.routeOptions.url ?? '';
  if (OPEN_FOLDERS.some(folder => route.startsWith(folder))) return true;
  const { origin } = request.headers;
  // Forms of pages that keep their address to themselves; the control routes have none.
  if (origin === 'null') return !route.startsWith('/__dev');
  if (!origin || !URL.canParse(origin)) return false;
  const { hostname } = new URL(origin);
  return LOOPBACK.includes(hostname) || hostname === request.hostname;
}
