import type { RegisterRoutes } from '../../server/Backend';
import { Refusal } from '../../server/Refusal';
import { drawCover } from './drawCover';

export const coverRoutes: RegisterRoutes = app => {
  app.get<{ Params: { name: string } }>('/drawings/covers/:name.svg', async (request, reply) => {
    const drawing = drawCover(request.params.name);
    if (!drawing) throw new Refusal(404, `There is no cover "${request.params.name}".`);
    return reply.type('image/svg+xml').header('cache-control', 'max-age=3600').send(drawing);
  });
};
