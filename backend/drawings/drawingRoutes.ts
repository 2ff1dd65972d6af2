import type { RegisterRoutes } from '../server/Backend';
import { localAddress } from '../server/localAddress';
import { Refusal } from '../server/Refusal';
import { drawAvatar } from './avatar';
import { logos } from './logos';

/** A portrait for any name; the same name always gives the same face. */
export const avatarAddress = (name: string) =>
  localAddress(`/drawings/avatars/${encodeURIComponent(name)}.svg`);

export const logoAddress = (name: keyof typeof logos) =>
  localAddress(`/drawings/logos/${name}.svg`);

/** Pictures of the demo records, drawn when asked for. */
export const drawingRoutes: RegisterRoutes = app => {
  app.get<{ Params: { name: string } }>('/drawings/avatars/:name.svg', async (request, reply) => {
    return reply.type('image/svg+xml').send(drawAvatar(request.params.name));
  });
  app.get<{ Params: { name: string } }>('/drawings/logos/:name.svg', async (request, reply) => {
    const { name } = request.params;
    if (!Object.hasOwn(logos, name)) throw new Refusal(404, `There is no logo "${name}".`);
    return reply.type('image/svg+xml').send(logos[name as keyof typeof logos]);
  });
};
