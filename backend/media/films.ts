import { resolve } from 'node:path';
import fastifyStatic from '@fastify/static';
import type { RegisterRoutes } from '../server/Backend';
import { localAddress } from '../server/localAddress';

/** Made by `scripts/films`: how the app works, by its own screens, and how to film well. */
type Film =
  | 'vesk'
  | 'explore'
  | 'statistics'
  | 'share'
  | 'playlist'
  | 'quiz'
  | 'slides'
  | 'light'
  | 'sound'
  | 'framing'
  | 'steady'
  | 'background';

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
