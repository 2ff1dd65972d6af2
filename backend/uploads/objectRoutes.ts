import { existsSync } from 'node:fs';
import fastifyStatic from '@fastify/static';
import { mediaTypeOf } from '../media/mediaTypeOf';
import type { RegisterRoutes } from '../server/Backend';
import { ASSET_BUCKET } from './buckets';
import { refuse } from './slotRoutes';

/** Where apps look that were built for production. */
const PRODUCTION_BUCKET = 'cloud-assets-production';

/** Media of the timeline editor, in whole or in ranges, for any page and without a token. */
export const objectRoutes: RegisterRoutes = (app, { files }) => {
  app.register(async scope => {
    await scope.register(fastifyStatic, { root: files.folder, serve: false });
    // Objects have no extension to tell their type by.
    scope.addHook('onSend', async (request, reply) => {
      if (reply.statusCode >= 300) return;
      const { key } = request.params as { key: string };
      reply.header('content-type', await mediaTypeOf(objectPath(key)));
      reply.header(
        'content-security-policy',
        "sandbox; default-src 'none'; style-src 'unsafe-inline'",
      );
    });
    const objectPath = (key: string) => files.path(`${ASSET_BUCKET}/${key}`);
    for (const bucket of [ASSET_BUCKET, PRODUCTION_BUCKET]) {
      scope.get<{ Params: { key: string } }>(`/${bucket}/:key`, async (request, reply) => {
        const { key } = request.params;
        if (!/^[\w-]+$/.test(key) || !existsSync(objectPath(key))) {
          return refuse(reply, 404, 'NoSuchKey', 'There is no such object.');
        }
        return reply.sendFile(`${ASSET_BUCKET}/${key}`);
      });
    }
  });
};
