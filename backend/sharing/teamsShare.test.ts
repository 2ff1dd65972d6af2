import { afterAll, expect, test } from '@jest/globals';
import { signInAs } from '../accounts/sessions';
import { demoOrganizations, demoUsers } from '../scenarios/demoIds';
import { createServer } from '../server/createServer';

const server = createServer();
afterAll(async () => (await server).app.close());

test('what is sent in Teams can be read, and goes to nobody who has left', async () => {
  const { app, backend } = await server;
  const { store, outbox } = backend;
  const { ben, jonas, ana } = demoUsers;
  const { memberships } = store.users.get(jonas)!;
  store.users.change(jonas, {
    memberships: memberships.map(each => ({ ...each, is_opted_out: true })),
  });
  const headers = { authorization: `Bearer ${signInAs(ana, store)}`, host: 'localhost' };
  const url = `/api/organizations/${demoOrganizations.quillfern}/teams_users/`;
  const colleagues = (await app.inject({ url, headers })).json() as { id: number }[];
  expect(colleagues.map(({ id }) => id)).toContain(ben);
  expect(colleagues.map(({ id }) => id)).not.toContain(jonas);

  const { vesk_preview } = store.vesks.get(301)!;
  const payload = { integration: 'teams', vesk_share: vesk_preview, users: [ben] };
  await app.inject({ method: 'POST', url: '/api/distribution/share/', headers, payload });
  const { to, link } = outbox.messages.at(-1)!;
  expect(to).toBe('Ben Wrenhollow');
  expect((await app.inject({ url: new URL(link!).pathname, headers })).body).toContain('Sign in');
});
