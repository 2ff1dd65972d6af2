import { afterAll, beforeAll, beforeEach, expect, test } from '@jest/globals';
import type { FastifyInstance } from 'fastify';
import type { FeedPage } from '@/data/content/records/feedRecords';
import type { PlaylistRecord } from '@/data/content/records/playlistRecords';
import type { VeskRecord } from '@/data/content/records/veskRecords';
import { signInAs } from '../accounts/sessions';
import { demoOrganizations, demoUsers, templateVesks } from '../scenarios/demoIds';
import { fillScenario } from '../scenarios/scenarios';
import type { Backend } from '../server/Backend';
import { createServer } from '../server/createServer';

const { quillfern, clinics } = demoOrganizations;
const { ana, ben, jonas, noam, maximiliana } = demoUsers;

let app: FastifyInstance;
let backend: Backend;
beforeAll(async () => {
  ({ app, backend } = await createServer());
});
afterAll(() => app.close());
beforeEach(() => fillScenario('demo', backend));

type Method = 'GET' | 'POST' | 'PATCH' | 'DELETE';

async function ask<Answer = { message?: string }>(
  user: number,
  method: Method,
  url: string,
  body?: object,
) {
  const headers = { authorization: `Bearer ${signInAs(user, backend.store)}` };
  const reply = await app.inject({ method, url: `/api${url}`, headers, payload: body });
  return { status: reply.statusCode, data: (reply.body ? reply.json() : undefined) as Answer };
}

const question = (choices: object[], fields = {}) => ({
  type: 'question',
  media: null,
  questions: [
    { type: 'multiple choices', text: 'Where?', choices, isMultiChoice: false, ...fields },
  ],
});
const readVesk = async (id: number) => (await ask<VeskRecord>(ana, 'GET', `/vesks/${id}/`)).data;

test.each<[string, number, Method, string, number]>([
  ['a member who is no creator makes none', ben, 'POST', '/vesks/', 403],
  ['a creator does not change the vesks of others', jonas, 'PATCH', '/vesks/301/', 403],
  ['a content admin changes all', ana, 'PATCH', '/vesks/303/', 200],
  ['a stranger reads none', noam, 'GET', '/vesks/301/', 403],
  ['everyone reads the explore playlist', ben, 'GET', '/playlists/900/', 200],
  ['everyone reads its vesks', noam, 'GET', '/vesks/931/', 200],
  ['a deleted one is gone', ana, 'GET', '/vesks/999999/', 404],
])('%s', async (_, user, method, url, status) => {
  const body = method === 'GET' ? undefined : { organization: quillfern, subject: 'New' };
  expect((await ask(user, method, url, body)).status).toBe(status);
});

test('a private vesk stands in the lists of its owner and of content admins, and opens for all', async () => {
  const KNOTS = 317;
  backend.store.vesks.change(KNOTS, { owner: jonas });
  const listed = async (user: number) => {
    const filters = { organization: quillfern, search: 'knots we use' };
    const feed = await ask<FeedPage>(user, 'POST', '/feed/', { filters });
    const url = `/vesks/?organization=${quillfern}&search=knots we use`;
    const list = await ask<{ results: VeskRecord[] }>(user, 'GET', url);
    return [feed.data.results, list.data.results].map(found => found.map(({ id }) => id));
  };
  for (const user of [ana, jonas]) expect(await listed(user)).toEqual([[KNOTS], [KNOTS]]);
  expect(await listed(ben)).toEqual([[], []]);
  expect((await ask(ben, 'GET', `/vesks/${KNOTS}/`)).status).toBe(200);
});

test('a question keeps the ids of its answers, and the vesk its other sections', async () => {
  const choices = [
    { text: 'Here', is_correct: true, order: 1 },
    { text: 'There', is_correct: false, order: 2 },
  ];
  await ask(ana, 'POST', '/vesks/301/question/', question(choices));
  const [before] = (await readVesk(301)).vesk_sections[1].questions;
  expect(before.correct_choice_id).toBe(before.choices[0].id);

  const changed = [
    { text: 'Nowhere', is_correct: false },
    { ...before.choices[0], text: 'Here!' },
  ];
  await ask(ana, 'POST', '/vesks/301/question/', question(changed, { id: before.id }));
  const { vesk_sections } = await readVesk(301);
  expect(vesk_sections.map(({ type }) => type)).toEqual(['intro', 'question', 'summary']);
  const [after] = vesk_sections[1].questions;
  expect(after).toMatchObject({
    id: before.id,
    correct_choice_id: before.choices[0].id,
    choices: [
      { text: 'Nowhere', order: 1 },
      { text: 'Here!', order: 2 },
    ],
  });
  // The id of another vesk's answer is not taken over.
  const foreign = [{ ...before.choices[0], id: 600_000 }];
  const { data } = await ask<{ questions: { choices: { id: number }[] }[] }>(
    ana,
    'POST',
    '/vesks/302/question/',
    question(foreign),
  );
  expect(data.questions[0].choices[0].id).not.toBe(600_000);
});

test('a vesk has no sections again once the last one is deleted', async () => {
  for (const type of ['intro', 'question', 'summary']) {
    expect((await readVesk(301)).no_sections).toBe(false);
    await ask(ana, 'DELETE', `/vesks/301/${type}/`);
  }
  expect(await readVesk(301)).toMatchObject({ no_sections: true, vesk_sections: [] });
});

test('a cover is an uploaded image by its id, or any picture by its address, or none', async () => {
  backend.store.images.put(77, { id: 77, image: 'https://a.test/77.png' });
  const cover = async (body: object) => {
    const { data } = await ask<VeskRecord>(ana, 'PATCH', '/vesks/301/', body);
    return [data.cover, data.cover_url, data.linked_cover_url];
  };
  const address = 'https://a.test/77.png';
  expect(await cover({ cover: 77, linked_cover_url: address })).toEqual([77, address, address]);
  const other = 'https://b.test/photo.jpg';
  expect(await cover({ linked_cover_url: other })).toEqual([null, other, other]);
  expect(await cover({ cover: null, cover_url: null, linked_cover_url: null })).toEqual([
    null,
    null,
    null,
  ]);
  expect((await ask(ana, 'PATCH', '/vesks/301/', { cover: 78 })).data.message).toContain('78');
});

test('pictures and films of other organizations can not be had by naming their ids', async () => {
  const { store } = backend;
  const foreign = store.vesks.find(({ organization, vesk_sections }) =>
    Boolean(organization === clinics && vesk_sections[0]?.task_id),
  )!;
  const task = foreign.vesk_sections[0].task_id!;
  const film = store.media.find(({ task_id }) => task_id === task)!;
  store.images.put(78, { id: 78, image: 'https://a.test/78.png', sender: noam });
  const own = store.vesks.find(({ owner }) => owner === jonas)!.id;
  const statuses = await Promise.all([
    ask(jonas, 'POST', `/vesks/${own}/intro/`, { task_id: task }),
    ask(jonas, 'POST', `/vesks/${own}/intro/`, { media: { id: film.id } }),
    ask(jonas, 'GET', `/media/?task_id=${task}`),
    ask(jonas, 'PATCH', `/vesks/${own}/`, { cover: 78 }),
  ]);
  expect(statuses.map(({ status }) => status)).toEqual([403, 400, 403, 400]);
  const { data } = await ask(jonas, 'GET', `/media/video_links/?videoId=${film.media_url}`);
  expect(data).toHaveProperty('error');
  // Who may read the vesk may also save it with the picture that it has.
  store.vesks.change(301, { cover: 78 });
  expect((await ask(ana, 'PATCH', '/vesks/301/', { cover: 78 })).status).toBe(200);
});

test('shares keep their ids through reordering; a vesk deleted meanwhile is passed over', async () => {
  const { data: before } = await ask<PlaylistRecord>(ana, 'GET', '/playlists/402/');
  const [first, second, third] = before.vesk_shares;
  await ask(ana, 'DELETE', `/vesks/${second.vesk}/`);
  const vesk_shares = [third, second, { vesk: 309 }, first].map(({ vesk, ...share }, index) => ({
    vesk,
    order: index + 1,
    playlist_section: 'body',
    ...('id' in share ? { id: share.id } : {}),
  }));
  const { data: after } = await ask<PlaylistRecord>(ana, 'PATCH', '/playlists/402/', {
    vesk_shares,
  });
  expect(after.vesk_shares.map(({ vesk, order }) => [vesk, order])).toEqual([
    [third.vesk, 1],
    [309, 2],
    [first.vesk, 3],
  ]);
  expect(after.vesk_shares.map(({ id }) => id)).toEqual([third.id, expect.any(Number), first.id]);
});

test('a copy leads the feed of its organization, without the learners', async () => {
  const copy = { vesk: 304, organization: quillfern, owner: maximiliana };
  expect((await ask(ana, 'POST', '/clone_vesk/', copy)).status).toBe(403);
  const name = { cloned_vesk_name: 'Copy of Lifting canoes safely' };
  const { data } = await ask<{ clone_id: number }>(maximiliana, 'POST', '/clone_vesk/', {
    ...copy,
    ...name,
  });
  const feed = await ask<{ results: VeskRecord[] }>(ana, 'POST', '/feed/', {
    filters: { organization: quillfern },
  });
  expect(feed.data.results[0]).toMatchObject({
    id: data.clone_id,
    subject: name.cloned_vesk_name,
    owner: maximiliana,
    watched: 0,
  });
  expect((await readVesk(304)).watched).toBeGreaterThan(0);
});

test('a copy of a template has subtitles of its own', async () => {
  const template = { vesk: templateVesks.safety, organization: quillfern, owner: ana };
  const { data } = await ask<{ clone_id: number }>(ana, 'POST', '/clone_vesk/', template);
  const readTrack = async (id: number) => {
    const { data } = await ask<VeskRecord>(ana, 'GET', `/vesks/${id}/?extend=subtitles`);
    return data.extend!.subtitles[0];
  };
  const { id } = await readTrack(data.clone_id);
  expect((await ask(ana, 'GET', `/subtitles/${id}/get_lines/`)).status).toBe(200);
  await ask(ana, 'PATCH', `/subtitles/${id}/`, { enabled: false });
  expect((await readTrack(data.clone_id)).enabled).toBe(false);
  expect((await readTrack(templateVesks.safety)).enabled).toBe(true);
});

test('a playlist takes its vesks along into another organization', async () => {
  const body = { playlist: 402, organization: clinics, owner: ana };
  const { data } = await ask<{ clone_id: number }>(ana, 'POST', '/clone_playlist/', body);
  const copy = await ask<PlaylistRecord>(noam, 'GET', `/playlists/${data.clone_id}/`);
  expect(copy.data.vesk_shares).toHaveLength(3);
  for (const { vesk } of copy.data.vesk_shares) {
    expect(backend.store.vesks.get(vesk)?.organization).toBe(clinics);
  }
});

test('the feed finds by name and maker, and sorts by name', async () => {
  const find = async (filters: object, sort?: object) => {
    const body = { filters: { organization: quillfern, ...filters }, sort };
    const { data } = await ask<{ total_pages: number; results: { subject: string }[] }>(
      ana,
      'POST',
      '/feed/',
      body,
    );
    return data.results.map(({ subject }) => subject);
  };
  expect(await find({ search: 'RUCKSACK' })).toEqual(['Fitting a rucksack in five steps']);
  expect(await find({ type: ['quiz'], creatorIds: [maximiliana] })).toEqual(['Boats and weather']);
  const sorted = await find({ type: ['playlist'] }, { field: 'subject', direction: 'asc' });
  expect(sorted).toEqual([...sorted].sort((a, b) => a.localeCompare(b)));
  expect(await find({ search: 'no such thing' })).toEqual([]);
});

test('quizzes always have settings; their picture follows from its id', async () => {
  const sent = {
    correct_answer_indication: true,
    show_report: false,
    background_color: '',
    question_color: '#809BCE',
    background_url: 'https://a.test/an-old-one.png',
    background: null,
  };
  const settings = async (id: number) =>
    (await ask<{ background_url: string }[]>(ana, 'GET', `/playlists/${id}/settings/`)).data;
  expect((await settings(413))[0].background_url).toContain('/drawings/covers/');
  await ask(ana, 'POST', '/playlists/413/settings/', sent);
  expect(await settings(413)).toEqual([{ ...sent, background_url: '' }]);
  expect(await settings(402)).toEqual([]);
});

test('the creator is told once that a vesk is ready, however often the app asks', async () => {
  backend.outbox.clear();
  for (let time = 0; time < 3; time += 1) {
    await ask(ana, 'POST', '/common_services/transactional/vesk/created', { veskId: 301 });
  }
  expect(backend.outbox.messages).toMatchObject([{ to: 'ana@acme.test' }]);
});

test('the control routes show a vesk as the API does, and take its counters as they are', async () => {
  const url = '/__dev/state';
  const payload = { vesks: { 304: { watched: 999 }, 55: { subject: 'Made by hand' } } };
  const reply = await app.inject({ method: 'PATCH', url, payload });
  expect(reply.json().vesks[55]).toMatchObject({ organization: quillfern, no_sections: true });
  expect(await readVesk(304)).toMatchObject({ watched: 999 });
  expect((await readVesk(55)).subject).toBe('Made by hand');
});
