import type { RegisterRoutes } from '../server/Backend';
import { queryOf } from '../server/input';
import { localAddress } from '../server/localAddress';
import { Refusal } from '../server/Refusal';
import { drawAvatar, isHair, type Hair } from './avatar';
import { helperPictures } from './helperPictures';
import { logos } from './logos';

/** A portrait for any name; the same name always gives the same face. */
export const avatarAddress = (name: string, hair?: Hair) =>
  localAddress(`/drawings/avatars/${encodeURIComponent(name)}.svg${hair ? `?hair=${hair}` : ''}`);

export const logoAddress = (name: keyof typeof logos) =>
  localAddress(`/drawings/logos/${name}.svg`);

export const helperPictureAddress = (name: keyof typeof helperPictures) =>
  localAddress(`/drawings/helpers/${name}.svg`);

/** Pictures of the demo records, drawn when asked for. */
export const drawingRoutes: RegisterRoutes = app => {
  const serve = (
    folder: string,
    draw: (name: string, query: Record<string, string>) => string | undefined,
  ) =>
    app.get<{ Params: { name: string } }>(
      `/drawings/${folder}/:name.svg`,
      async (request, reply) => {
        const drawing = draw(request.params.name, queryOf(request));
        if (!drawing) throw new Refusal(404, `There is no drawing "${request.params.name}".`);
        return reply.type('image/svg+xml').header('cache-control', 'max-age=3600').send(drawing);
      },
    );
  const from = (drawings: Record<string, string>) => (name: string) =>
    Object.hasOwn(drawings, name) ? drawings[name] : undefined;

  serve('avatars', (name, { hair }) => drawAvatar(name, isHair(hair) ? hair : undefined));
  serve('logos', from(logos));
  serve('helpers', from(helperPictures));
};
