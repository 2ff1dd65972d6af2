import { randomBytes } from 'node:crypto';
import { appLink, appOrigin } from '../accounts/appLink';
import { membershipOf, requireCreator, requireMember } from '../accounts/rights';
import { signedInUser } from '../accounts/sessions';
import { fullName, newMembership, newOrganization } from '../accounts/userView';
import type { RegisterRoutes } from '../server/Backend';
import { bodyOf, idOf, queryOf, nameOf, textOf, wholeNumber } from '../server/input';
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

  // For newcomers without an access code. Who has left their organizations joins one by a code.
  app.post('/api/organizations/', async request => {
    const user = signedInUser(request, store);
    // Asked again, as the answer was lost.
    const own = user.memberships.find(({ is_owner }) => is_owner);
    if (own) return find(own.organization);
    if (user.memberships.length > 0) {
      throw new Refusal(409, 'Only who never had an organization gets one of their own.');
    }
    const name = nameOf(bodyOf(request).readable_name, 'readable_name');
    if (!name) throw new Refusal(400, 'An organization needs a name.');
    const id = store.newId('organizations');
    const lead_name = fullName(user);
    const organization = store.organizations.put(id, { ...newOrganization, id, name, lead_name });
    const code = randomBytes(5).toString('hex').toUpperCase();
    store.codes.put(code, { code, organization: id, created_at: new Date().toISOString() });
    const membership = {
      ...newMembership,
      organization: id,
      user_organization_id: store.newId('memberships'),
      is_creator: true,
      is_default: true,
      is_owner: true,
      content_admin: true,
    };
    store.users.change(user.id, { memberships: [membership] });
    return organization;
  });

  app.patch('/api/organizations/:id/', async request => {
    const user = signedInUser(request, store);
    const { id } = find(idOf(request));
    if (!requireMember(user, id).is_owner) {
      throw new Refusal(403, 'Only its owner can rename an organization.');
    }
    const name = nameOf(bodyOf(request).readable_name, 'readable_name');
    if (!name) throw new Refusal(400, 'An organization needs a name.');
    return store.organizations.change(id, { name });
  });

  app.get('/api/organizations/:id/creators/', async request => {
    const user = signedInUser(request, store);
    const { id } = find(idOf(request));
    requireMember(user, id);
    const creators = store.users.all().filter(each => membershipOf(each, id)?.is_creator);
    // Everybody who may learn here reads this: who they are, not how to reach them.
    return {
      results: creators.map(each => ({
        user: {
          id: each.id,
          first_name: fullName(each) ? each.first_name : `User ${each.id}`,
          last_name: each.last_name,
          profile_image: each.profile_image,
        },
      })),
    };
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
    const origin = appOrigin(request, true);
    return { deeplink: appLink(origin, { action: 'joinOrganization', code }, platform) };
  });
};
