import { requireMember } from '../accounts/rights';
import { signedInUser } from '../accounts/sessions';
import type { RegisterRoutes } from '../server/Backend';
import { bodyOf, queryOf, wholeNumber } from '../server/input';
import { originOf } from '../server/localAddress';
import { editable, readable } from './access';
import { deleteVesk } from './deleteVesk';
import { newestFirst, pageOf, veskLister, withName } from './lists';
import { newVesk } from './newVesk';
import { writableVeskFields } from './veskFields';
import { asVeskRecord } from './veskView';

const PAGE_SIZE = 15;

export const veskRoutes: RegisterRoutes = (app, { store }) => {
  app.get('/api/vesks/', async request => {
    const query = queryOf(request);
    const organization = wholeNumber(query.organization, 'organization');
    const user = signedInUser(request, store);
    requireMember(user, organization);
    const found = store.vesks
      .all()
      .filter(veskLister(user, organization))
      .filter(vesk => !query.without_empty_vesks || vesk.vesk_sections.length > 0)
      .filter(withName(query.search));
    const page = wholeNumber(query.page ?? 1, 'page');
    const { records, pages } = pageOf(newestFirst(found), page, query.page_size ?? PAGE_SIZE);
    const next = new URL(request.url, originOf(request));
    next.searchParams.set('page', String(page + 1));
    return {
      results: records.map(vesk => asVeskRecord(vesk, store)),
      next: page < pages ? next.href : null,
    };
  });

  app.get('/api/vesks/:id/', async request =>
    asVeskRecord(readable('vesk', request, store), store, {
      withExtend: Boolean(queryOf(request).extend),
    }),
  );

  app.post('/api/vesks/', async (request, reply) => {
    const sent = bodyOf(request);
    const owner = signedInUser(request, store);
    const vesk = newVesk(wholeNumber(sent.organization, 'organization'), owner, store);
    store.vesks.put(vesk.id, { ...vesk, ...writableVeskFields(sent, owner, store) });
    return reply.status(201).send(asVeskRecord(store.vesks.get(vesk.id)!, store));
  });

  app.patch('/api/vesks/:id/', async request => {
    const { id } = editable('vesk', request, store);
    const user = signedInUser(request, store);
    const vesk = store.vesks.change(id, writableVeskFields(bodyOf(request), user, store));
    return asVeskRecord(vesk, store);
  });

  app.delete('/api/vesks/:id/', async (request, reply) => {
    deleteVesk(editable('vesk', request, store).id, store);
    return reply.status(204).send();
  });
};
