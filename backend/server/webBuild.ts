import { existsSync } from 'node:fs';
import { join, resolve } from 'node:path';
import fastifyStatic from '@fastify/static';
import type { FastifyInstance, FastifyRequest } from 'fastify';

/** One page serves the web app and, told by its address, the phone app; "/phone" frames the latter. */
const pages: Record<string, string> = {
  '/': 'index.html',
  '/phone/app': 'index.html',
  '/phone': 'phone.html',
};

const YEAR_S = 365 * 24 * 3600;

/** The page, the bundle and its assets: what is there to show the app, not to serve it. */
export function isPageRequest(request: FastifyRequest) {
  const path = request.url.split('?')[0];
  return (
    (path.replace(/(.)\/$/, '$1') in pages && ['GET', 'HEAD'].includes(request.method)) ||
    /^\/(scripts|assets|favicon\.ico)(\/|$)/.test(path)
  );
}

/** Serves the built web app with its compressed copies. */
export function serveWebBuild(app: FastifyInstance, folder: string) {
  const root = resolve(folder);
  if (!existsSync(join(root, 'index.html'))) {
    const message = `There is no web app in ${folder} yet: "npm start" builds it.`;
    for (const page in pages) app.get(page, async (_, reply) => reply.code(503).send({ message }));
    return;
  }
  // In a scope of its own, since "sendFile" keeps the settings that it came with.
  app.register(async scope => {
    await scope.register(fastifyStatic, {
      root,
      index: false,
      preCompressed: true,
      cacheControl: false,
      // File names change with their content, but for the pages.
      setHeaders: (reply, path) => {
        const isPage = /\.html(\.\w+)?$/.test(path);
        reply.setHeader(
          'cache-control',
          isPage ? 'no-cache' : `public, max-age=${YEAR_S}, immutable`,
        );
        // No other site may lay its own buttons over the app.
        if (isPage) reply.setHeader('content-security-policy', "frame-ancestors 'self'");
      },
    });
    for (const [page, file] of Object.entries(pages)) {
      scope.get(page, (_request, reply) => reply.sendFile(file));
    }
  });
}
