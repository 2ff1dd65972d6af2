import { basename } from 'node:path';
import fastifyStatic from '@fastify/static';
import { mkdirSync } from 'node:fs';
import type { RegisterRoutes } from '../server/Backend';
import { Refusal } from '../server/Refusal';
import { clips, type ClipName } from './clips';
import { makeClip } from './makeClip';
import { clipFolder } from './makeOnce';
import { makeSound, type SoundName, sounds } from './sounds';
import { makeSticker } from './sticker';

export const clipRoutes: RegisterRoutes = app => {
  mkdirSync(clipFolder, { recursive: true });
  app.register(async scope => {
    await scope.register(fastifyStatic, { root: clipFolder, serve: false, maxAge: '1h' });
    for (const kind of ['webm', 'jpg'] as const) {
      scope.get<{ Params: { name: string } }>(`/clips/:name.${kind}`, async (request, reply) => {
        const { name } = request.params;
        if (!Object.hasOwn(clips, name)) throw new Refusal(404, `There is no clip "${name}".`);
        return reply.sendFile(basename(await makeClip(name as ClipName, kind)));
      });
    }
    scope.get<{ Params: { name: string } }>('/clips/:name.mp3', async (request, reply) => {
      const { name } = request.params;
      if (!Object.hasOwn(sounds, name)) throw new Refusal(404, `There is no sound "${name}".`);
      return reply.sendFile(basename(await makeSound(name as SoundName)));
    });
    scope.get('/clips/sun.gif', async (_, reply) => reply.sendFile(basename(await makeSticker())));
  });
};
