import { afterAll, beforeAll, expect, test } from '@jest/globals';
import type { InjectOptions } from 'fastify';
import { EShareMode } from '@/data/content/records/shareMode';
import { signInAs } from '../accounts/sessions';
import { questionOf } from '../content/learnerRecords';
import { demoUsers } from '../scenarios/demoIds';
import { createServer } from '../server/createServer';

const { ana, ben, jonas, maximiliana, phoneOnly, firstNameOnly, withoutOrganization } = demoUsers;

type Deed = 'right' | 'wrong' | 'comment';
type Way = 'guest' | 'signed in' | 'in the app';

/** All of them open the vesk. One more is sent it, and doesn't. */
const learners: [way: Way, who: number, ...deeds: Deed[]][] = [
  ['guest', 1],
  ['guest', 2, 'right', 'comment'],
  ['guest', 3, 'wrong', 'right'],
  ['guest', 4],
  ['guest', 5, 'right'],
  ['guest', 6, 'wrong', 'comment', 'comment'],
  ['signed in', withoutOrganization, 'wrong'],
  ['signed in', firstNameOnly, 'right'],
  ['in the app', ben, 'right', 'comment'],
  ['in the app', jonas, 'wrong'],
  ['in the app', maximiliana],
  // Its owner looks at a preview.
  ['in the app', ana, 'wrong', 'comment'],
];

let server: Awaited<ReturnType<typeof createServer>>;
let vesk: number;
const authorization = () => `Bearer ${signInAs(ana, server.backend.store)}`;
const ask = (options: InjectOptions) =>
  server.app.inject({ ...options, headers: { host: 'localhost', ...options.headers } });
const read = async (url: string) =>
  (await ask({ url, headers: { authorization: authorization() } })).json();

beforeAll(async () => {
  server = await createServer();
  const { store } = server.backend;
  const copy = await ask({
    method: 'POST',
    url: '/api/clone_vesk/',
    headers: { authorization: authorization() },
    payload: { vesk: 301, organization: 12 },
  });
  vesk = copy.json().clone_id;
  const { vesk_preview } = store.vesks.change(vesk, { sharing_mode: EShareMode.ANYONE })!;
  const { choices } = questionOf(store.vesks.get(vesk)!)!;
  const idOf = (isRight: boolean) => choices.find(each => each.is_correct === isRight)!.id;

  for (const [way, who, ...deeds] of learners) {
    const token = way === 'guest' ? undefined : signInAs(who, store);
    const as = way === 'in the app' ? { isPreview: true, token } : {};
    const headers = way === 'signed in' ? { cookie: `vesks_learner_80=${token}` } : {};
    const tell = (step: object) => {
      const payload = { guest: who, vesk: vesk_preview, ...as, ...step };
      return ask({ method: 'POST', url: '/learner/steps', headers, payload });
    };
    await tell({ kind: 'view' });
    for (const [index, deed] of deeds.entries()) {
      await tell(
        deed === 'comment'
          ? { kind: 'comment', text: `Remark ${index}` }
          : { kind: 'answer', choices: [idOf(deed === 'right')] },
      );
    }
  }
  await ask({
    method: 'POST',
    url: '/api/distribution/share/',
    headers: { authorization: authorization() },
    payload: { integration: 'teams', vesk_share: vesk_preview, users: [phoneOnly] },
  });
});
afterAll(() => server.app.close());

test('every screen tells what twelve learners did', async () => {
  const query = `vesk_ids=[${vesk}]`;
  const stats = '/api/analytics/12';
  expect(await read(`/api/vesks/${vesk}/`)).toMatchObject({ watched: 11, answers: 8, comments: 4 });
  expect(await read(`${stats}/aggregated/views/?${query}`)).toEqual({ views_num: 11 });
  expect(await read(`${stats}/aggregated/answers/?${query}`)).toEqual({ answers_num: 8 });
  expect(await read(`${stats}/aggregated/comments/?${query}`)).toEqual({ comments_num: 4 });
  const counts = `${query}&aggregated_fields=["total_users_count","views","answers","comments"]`;
  expect(await read(`${stats}/guests/?${counts}`)).toEqual({
    total_users_count: 6,
    views_absolute: 6,
    answers_absolute: 4,
    comments_absolute: 2,
  });
  const { attributes } = await read(`/api/organization/12/attribute_title/?${query}`);
  const breakdown = await read(`${stats}/attribute_title/${attributes[0].id}/?${counts}`);
  const { values } = breakdown.attributes[0] as { values: Record<string, number>[] };
  const inAll = (name: string) => values.reduce((sum, value) => sum + value[name], 0);
  // Of the members five were reached.
  expect(inAll('total_users_count')).toBe(5);
  expect(inAll('views_absolute')).toBe(4);
  expect(inAll('answers_absolute')).toBe(3);
  expect(inAll('comments_absolute')).toBe(1);
  const { aggregated } = await read(`${stats}/aggregated/answers/${vesk}/?${query}`);
  expect(Object.values(aggregated)).toEqual([5, 3]);

  const token = signInAs(ana, server.backend.store);
  const shownOn = async (page: string) => {
    const { body } = await ask({ url: `/dashboard/vesks/${vesk}/${page}?token=${token}` });
    return [...body.matchAll(/<(?:b|span)>(\d+)</g)].map(([, figure]) => Number(figure));
  };
  expect(await shownOn('overview')).toEqual([11, 11, 8, 4]);
  expect(await shownOn('answer-analysis')).toEqual([5, 3, 0]);
});

test.each([
  ['overview', 'engaged=true', 11],
  ['overview', 'engaged=false', 1],
  ['views', 'viewed=true', 11],
  ['answers', 'answered=correctly', 5],
  ['answers', 'answered=incorrectly', 3],
  ['comments', 'commented=true', 3],
])(
  'of the %s, the people with %s are %i, each by a name of their own',
  async (list, filter, count) => {
    const { results } = await read(`/api/analytics/12/${list}/vesk/?vesk_ids=[${vesk}]&${filter}`);
    const names = results.map(
      ({ user }: { user: Record<string, string> }) =>
        user.guest_alias ?? `${user.first_name} ${user.last_name}`,
    );
    expect(new Set(names).size).toBe(count);
    expect(results).toHaveLength(count);
  },
);
