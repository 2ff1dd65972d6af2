import { basename } from 'node:path';
import fastifyStatic from '@fastify/static';
import { type ClipName, clips } from '../../media/clips';
import { clipFolder } from '../../media/makeOnce';
import type { RegisterRoutes } from '../../server/Backend';
import { localAddress } from '../../server/localAddress';
import { Refusal } from '../../server/Refusal';
import type { Store } from '../../store/Store';
import { drawCoverLayers } from '../covers/drawCover';
import { makeStory, type Story } from './makeStory';

export const storyAddress = ({ clip, cover, title }: Story) =>
  localAddress(`/stories/${clip}/${cover}/${Buffer.from(title).toString('base64url')}.webm`);

/** The file of a film by its address, without "/stories/" and the ending; it is made when first asked for. */
export async function findStory(name: string) {
  const [clip, cover, title = ''] = name.split('/');
  if (!Object.hasOwn(clips, clip) || !cover || !drawCoverLayers(cover)) return undefined;
  return makeStory({
    clip: clip as ClipName,
    cover,
    title: Buffer.from(title, 'base64url').toString(),
  });
}

/** Makes those of the vesks before anybody asks for them: one after another, as there are many. */
export async function prepareStories(store: Store) {
  for (const { video } of store.tasks.all()) {
    const [, name] = /\/stories\/(.+)\.webm$/.exec(video?.address ?? '') ?? [];
    if (name) await findStory(name);
  }
}

/** The films of the demo's vesks. */
export const storyRoutes: RegisterRoutes = app => {
  app.register(async scope => {
    await scope.register(fastifyStatic, { root: clipFolder, serve: false, maxAge: '1h' });
    scope.get<{ Params: { '*': string } }>('/stories/*', async (request, reply) => {
      const path = await findStory(request.params['*'].replace(/\.webm$/, ''));
      if (!path) throw new Refusal(404, 'There is no such film.');
      return reply.sendFile(basename(path));
    });
  });
};
