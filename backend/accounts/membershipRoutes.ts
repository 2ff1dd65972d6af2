import type { RegisterRoutes } from '../server/Backend';
import { bodyOf, idOf, textOf } from '../server/input';
import { Refusal } from '../server/Refusal';
import { changeProfile, profileErrors, profileOf } from './accountChecks';
import { deleteAccount, passRightsOn } from './deleteAccount';
import { joinOrganization } from './joinOrganization';
import { signedInUser } from './sessions';

/** The user's own place in organizations; the profile is changed through any of them. */
export const membershipRoutes: RegisterRoutes = (app, backend) => {
  const { store } = backend;

  app.patch('/api/user_organization/:id/', async request => {
    const id = idOf(request);
    const user = signedInUser(request, store);
    const { memberships } = user;
    const meant = memberships.find(each => each.user_organization_id === id);
    if (!meant) throw new Refusal(404, `You have no membership ${id}.`);
    const body = bodyOf(request);
    const profile = profileOf(body);
    const error_codes = profileErrors(profile, user.id, store);
    if (error_codes.length > 0) {
      throw new Refusal(400, 'The profile cannot be saved like this.', { error_codes });
    }
    changeProfile(user, profile, store);
    store.users.change(user.id, {
      memberships: memberships.map(each => {
        const isMeant = each === meant;
        return {
          ...each,
          // One default at most.
          ...(body.is_default === true && { is_default: isMeant }),
          // The way back is the organization's code.
          ...(isMeant && body.opted_out === true && { is_opted_out: true }),
        };
      }),
    });
    if (body.opted_out === true) passRightsOn(meant, store);
    return {};
  });

  app.post('/api/accounts/attach_organization_v2/', async request => {
    const user = signedInUser(request, store);
    const { code, creator } = bodyOf(request);
    // People type codes as they like.
    const wanted = textOf(code, 'code').trim().toUpperCase();
    const entry = store.codes.find(each => each.code.toUpperCase() === wanted);
    if (!entry || !wanted) throw new Refusal(404, 'No organization has this code.');
    joinOrganization(user, entry.organization, creator === true, store);
    return { organization: entry.organization };
  });

  app.post('/api/accounts/user/delete_me/', async request => {
    deleteAccount(signedInUser(request, store), backend);
    return {};
  });
};
