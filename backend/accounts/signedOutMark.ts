import type { FastifyInstance } from 'fastify';
import type { Store } from '../store/Store';
import { userOfPage } from './sessions';

const PAGE = /^\/(\?|$)/;

/**
 * Tells the web page, by a cookie that it can read, that this browser has no session: the app then
 * needn't ask for a user and be refused.
 */
export function markSignedOutPages(app: FastifyInstance, store: Store) {
  app.addHook('onRequest', async (request, reply) => {
    if (!PAGE.test(request.url)) return;
    const age = userOfPage(request, store) ? 0 : 60;
    const name = `vesks_signed_out_${request.port ?? 80}`;
    reply.header('set-cookie', `${name}=1; Path=/; Max-Age=${age}; SameSite=Lax`);
  });
}
