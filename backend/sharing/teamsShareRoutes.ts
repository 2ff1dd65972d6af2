import type { StoredUser } from '../accounts/accountRecords';
import { appOrigin } from '../accounts/appLink';
import { membershipOf, requireMember } from '../accounts/rights';
import { signedInUser } from '../accounts/sessions';
import { fullName } from '../accounts/userView';
import type { RegisterRoutes } from '../server/Backend';
import { bodyOf, idOf, wholeNumber } from '../server/input';
import { Refusal } from '../server/Refusal';
import { learnerUser, recordReach } from './recordStep';
import { findSharedVesk } from './sharedItems';

export interface StoredDistribution {
  id: number;
  organization: number;
  /** One of the two. */
  vesk?: number;
  playlist?: number;
  users: number[];
  at: string;
}

/** Stands in for the Teams workspace of an organization, and for what is sent there. */
export const teamsShareRoutes: RegisterRoutes = (app, { store, outbox }) => {
  const colleaguesOf = (organization: number) =>
    store.users.all().filter(user => membershipOf(user, organization));

  app.get('/api/organizations/:id/teams_users/', async request => {
    const id = idOf(request);
    requireMember(signedInUser(request, store), id);
    const organization = store.organizations.get(id);
    if (!organization?.is_teams_related) {
      throw new Refusal(400, 'This organization does not work with Teams.');
    }
    const receivers = new Set(
      store.distributions.all().flatMap(each => (each.organization === id ? each.users : [])),
    );
    return colleaguesOf(id).map(user => ({
      id: user.id,
      name: nameOf(user),
      is_already_shared: receivers.has(user.id),
    }));
  });

  app.post('/api/distribution/share/', async request => {
    const sender = signedInUser(request, store);
    const sent = bodyOf(request);
    if (sent.integration !== 'teams') throw new Refusal(400, '"integration" has to be "teams".');
    const item =
      sent.vesk_share === undefined
        ? store.playlists.get(wholeNumber(sent.playlist, 'playlist'))
        : findSharedVesk(wholeNumber(sent.vesk_share, 'vesk_share'), store);
    if (!item) throw new Refusal(404, 'There is nothing to share.');
    requireMember(sender, item.organization);
    const colleagues = new Map(colleaguesOf(item.organization).map(user => [user.id, user]));
    const users = (Array.isArray(sent.users) ? sent.users : []).map(id => wholeNumber(id, 'users'));
    if (users.length === 0 || !users.every(id => colleagues.has(id))) {
      throw new Refusal(400, 'Choose users of the Teams workspace.');
    }
    const id = store.newId('distributions');
    const what = 'vesk_shares' in item ? { playlist: item.id } : { vesk: item.id };
    const { organization } = item;
    store.distributions.put(id, { id, organization, ...what, users, at: new Date().toISOString() });
    const vesks = 'vesk_shares' in item ? item.vesk_shares.map(({ vesk }) => vesk) : [item.id];
    for (const vesk of vesks) {
      for (const user of users) recordReach(vesk, learnerUser(colleagues.get(user), 0), store);
    }
    const [path, kind] = !('vesk_shares' in item)
      ? [`vesks/${item.vesk_preview}`, 'vesk']
      : item.is_quiz
        ? [`quiz/${item.id}`, 'quiz']
        : [`playlists/${item.id}`, 'playlist'];
    const link = `${appOrigin(request).replace('//localhost', '//127.0.0.1')}/${path}`;
    const subject = `${nameOf(sender)} shares "${item.subject || `a ${kind}`}" with you in Teams`;
    for (const user of users) {
      const to = nameOf(colleagues.get(user)!);
      outbox.send({ to, kind: 'mail', subject, text: `Hello ${to}, here it is: ${link}`, link });
    }
    return { shared: users.length };
  });
};

const nameOf = (user: Readonly<StoredUser>) => fullName(user) || user.email || `User ${user.id}`;
