import { existsSync, statSync } from 'node:fs';
import { basename, join } from 'node:path';
import fastifyStatic from '@fastify/static';
import { findStory } from '../demo/stories/storyRoutes';
import type { RegisterRoutes } from '../server/Backend';
import { Refusal } from '../server/Refusal';
import { type ClipName, clips } from './clips';
import { AS_MP4, LONG_QUEUE, OF_MEDIA, runFfmpeg } from './ffmpeg';
import { filmFolder } from './films';
import { makeClip } from './makeClip';
import { clipFolder, makeOnce } from './makeOnce';

/** H.264 knows no odd sizes, which recorded windows may have. */
const EVEN = ['-vf', 'crop=trunc(iw/2)*2:trunc(ih/2)*2'];

/** Films for iPhones, whose player knows no WebM: `/clips/tour.webm` is `/mp4/clips/tour.mp4`. */
export const mp4Routes: RegisterRoutes = (app, { files }) => {
  const find = async (folder: string, name: string) => {
    if (folder === 'files') return files.path(`${name}.webm`);
    if (folder === 'films') return join(filmFolder, `${basename(name)}.webm`);
    if (folder === 'stories') return findStory(name);
    return folder === 'clips' && Object.hasOwn(clips, name) && makeClip(name as ClipName, 'webm');
  };

  app.register(async scope => {
    await scope.register(fastifyStatic, { root: clipFolder, serve: false, maxAge: '1h' });
    scope.get<{ Params: { '*': string } }>('/mp4/*', async (request, reply) => {
      const [, folder, name] =
        /^(\w+)\/((?:[\w-]+[./])*[\w-]+)\.mp4$/.exec(request.params['*']) ?? [];
      const film = name && (await find(folder, name));
      if (!film || !existsSync(film)) throw new Refusal(404, 'There is no such film.');
      // Names come back after a reset, for other films.
      const made = `${folder}-${name.replaceAll('/', '-')}-${statSync(film).mtimeMs}.mp4`;
      const path = await makeOnce(made, target =>
        runFfmpeg([...OF_MEDIA, '-i', film, ...EVEN, ...AS_MP4, ...LONG_QUEUE, target]),
      );
      return reply.sendFile(basename(path));
    });
  });
};
