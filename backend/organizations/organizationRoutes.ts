import { appLink } from '../accounts/appLink';
import { membershipOf, requireCreator, requireMember } from '../accounts/rights';
import { signedInUser } from '../accounts/sessions';
import { asUserRecord } from '../accounts/userView';
import type { RegisterRoutes } from '../server/Backend';
import { bodyOf, idOf, queryOf, textOf, wholeNumber } from '../server/input';
import { Refusal } from '../server/Refusal';

export const organizationRoutes: RegisterRoutes = (app, { store }) => {
  const find = (id: number) => {
    const organization = store.organizations.get(id);
    if (!organization) throw new Refusal(404, `There is no organization ${id}.`);
    return organization;
  };

  app.get('/api/organizations/:id/', async request => {
    const user = signedInUser(request, store);
    const organization = find(idOf(request));
    requireMember(user, organization.id);
    return organization;
  });

  app.patch('/api/organizations/:id/', async request => {
    const user = signedInUser(request, store);
    const { id } = find(idOf(request));
    if (!requireMember(user, id).is_owner) {
      throw new Refusal(403, 'Only its owner can rename an organization.');
    }
    const name = textOf(bodyOf(request).readable_name, 'readable_name');
    if (!name.trim()) throw new Refusal(400, 'An organization needs a name.');
    return store.organizations.change(id, { name });
  });

  app.get('/api/organizations/:id/creators/', async request => {
    const user = signedInUser(request, store);
    const { id } = find(idOf(request));
    requireMember(user, id);
    const creators = store.users.all().filter(each => membershipOf(each, id)?.is_creator);
    return { results: creators.map(each => ({ user: asUserRecord(each, store) })) };
  });

  app.get('/api/organization_code/', async request => {
    const user = signedInUser(request, store);
    const { id } = find(wholeNumber(queryOf(request).organization, 'organization'));
    requireCreator(user, id);
    return store.codes
      .all()
      .filter(({ organization }) => organization === id)
      .map(({ code, created_at }) => ({ code, created_at }));
  });

  app.post('/api/common_services/deeplink/join-organization', async request => {
    const { accessCode, platform } = bodyOf(request);
    const code = textOf(accessCode, 'accessCode');
    return { deeplink: appLink(request, { action: 'joinOrganization', code }, platform) };
  });
};
