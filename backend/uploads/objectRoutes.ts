import { existsSync } from 'node:fs';
import fastifyStatic from '@fastify/static';
import type { FastifyRequest } from 'fastify';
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
    // Objects have no extension to tell their type by; the package would put its guess over ours.
    const types = new WeakMap<FastifyRequest, string>();
    scope.addHook('onSend', async (request, reply) => {
      const type = types.get(request);
      if (type && reply.statusCode < 300) reply.header('content-type', type);
    });
    for (const bucket of [ASSET_BUCKET, PRODUCTION_BUCKET]) {
      scope.get<{ Params: { key: string } }>(`/${bucket}/:key`, async (request, reply) => {
        const { key } = request.params;
        const path = files.path(`${ASSET_BUCKET}/${key}`);
        if (!/^[\w-]+$/.test(key) || !existsSync(path)) {
          return refuse(reply, 404, 'NoSuchKey', 'There is no such object.');
        }
        types.set(request, await mediaTypeOf(path));
        return reply
          .header(
            'content-security-policy',
            "sandbox; default-src 'none'; style-src 'unsafe-inline'",
          )
          .sendFile(`${ASSET_BUCKET}/${key}`);
      });
    }
  });
};
