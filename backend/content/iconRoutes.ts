import { signedInUser } from '../accounts/sessions';
import type { RegisterRoutes } from '../server/Backend';
import { idOf, queryOf } from '../server/input';
import { Refusal } from '../server/Refusal';
import { drawVeskIcon, veskIcons } from './veskIcons';

export const iconRoutes: RegisterRoutes = (app, { store }) => {
  app.get('/api/vesk_icons/', async request => {
    signedInUser(request, store);
    const wanted = (queryOf(request).search ?? '').toLowerCase();
    return veskIcons.filter(({ name }) => name.toLowerCase().includes(wanted));
  });

  app.get('/drawings/icons/:id.svg', async (request, reply) => {
    const drawing = drawVeskIcon(idOf(request));
    if (!drawing) throw new Refusal(404, 'There is no such icon.');
    return reply.type('image/svg+xml').send(drawing);
  });
};
