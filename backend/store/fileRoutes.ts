import fastifyStatic from '@fastify/static';
import type { RegisterRoutes } from '../server/Backend';

/** Uploaded and generated files, in whole or in ranges, for any page and without a token. */
export const fileRoutes: RegisterRoutes = (app, { files }) => {
  app.register(async scope => {
    scope.register(fastifyStatic, {
      root: files.folder,
      prefix: '/files/',
      index: false,
      setHeaders: reply => {
        // An uploaded page or drawing must not run scripts under the app's own address.
        reply.setHeader(
          'content-security-policy',
          "sandbox; default-src 'none'; style-src 'unsafe-inline'",
        );
        reply.setHeader('x-content-type-options', 'nosniff');
      },
    });
  });
};
