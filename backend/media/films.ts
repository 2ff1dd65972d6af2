import { resolve } from 'node:path';
import fastifyStatic from '@fastify/static';
import type { RegisterRoutes } from '../server/Backend';
import { localAddress } from '../server/localAddress';

/** They explain the app by its own screens, and are made by `scripts/films`. */
type Film = 'vesk' | 'explore' | 'statistics' | 'share' | 'playlist' | 'quiz';

export const filmAddress = (name: Film) => localAddress(`/films/${name}.webm`);

export const filmFolder = resolve('backend/media/films');

export const filmRoutes: RegisterRoutes = app => {
  app.register(fastifyStatic, {
    root: filmFolder,
    prefix: '/films/',
    decorateReply: false,
    maxAge: '1h',
  });
};
