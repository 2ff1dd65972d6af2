import { requireMember } from '../accounts/rights';
import { signedInUser } from '../accounts/sessions';
import type { RegisterRoutes } from '../server/Backend';
import { idOf } from '../server/input';
import { Refusal } from '../server/Refusal';

export const organizationRoutes: RegisterRoutes = (app, { store }) => {
  app.get('/api/organizations/:id/', async request => {
    const id = idOf(request);
    const user = signedInUser(request, store);
    const organization = store.organizations.get(id);
    if (!organization) throw new Refusal(404, `There is no organization ${id}.`);
    requireMember(user, id);
    return organization;
  });
};
