import { afterEach, beforeEach, expect, test } from '@jest/globals';
import type { InjectOptions } from 'fastify';
import { EShareMode } from '@/data/content/records/shareMode';
import { ESectionType } from '@/data/content/records/veskRecords';
import { signInAs } from '../accounts/sessions';
import { countersOf } from '../content/counters';
import { successRateOf } from '../content/learnersOf';
import { questionOf } from '../content/learnerRecords';
import { demoUsers } from '../scenarios/demoIds';
import { createServer } from '../server/createServer';
import type { Store } from '../store/Store';

let app: Awaited<ReturnType<typeof createServer>>['app'];
let store: Store;

const RUCKSACK = 301;
const { ANYONE, REQUIRE_LOGIN, TEAM_ONLY, TEAM_ONLY_ALLOW_JOIN, NO_ONE } = EShareMode;

beforeEach(async () => {
  const server = await createServer();
  app = server.app;
  store = server.backend.store;
});
afterEach(() => app.close());

const share = () => store.vesks.get(RUCKSACK)!.vesk_preview;
const cookieOf = (user: number | undefined) =>
  user ? { cookie: `vesks_learner_80=${signInAs(user, store)}` } : {};
const ask = (options: InjectOptions) =>
  app.inject({ ...options, headers: { host: 'localhost', ...options.headers } });

test.each([
  [ANYONE, undefined, 'Fitting a rucksack'],
  [REQUIRE_LOGIN, undefined, 'Sign in to watch'],
  [REQUIRE_LOGIN, demoUsers.withoutOrganization, 'Fitting a rucksack'],
  [TEAM_ONLY, demoUsers.ben, 'Fitting a rucksack'],
  [TEAM_ONLY, demoUsers.withoutOrganization, 'This link is closed'],
  [TEAM_ONLY_ALLOW_JOIN, demoUsers.withoutOrganization, 'Enter your access code'],
  [NO_ONE, demoUsers.ana, 'This link is closed'],
])('shared with "%s", user %s sees "%s"', async (sharing_mode, user, text) => {
  store.vesks.change(RUCKSACK, { sharing_mode });
  const page = await ask({ url: `/vesks/${share()}?timestamp=1`, headers: cookieOf(user) });
  expect(page.body).toContain(text);
  expect(page.statusCode).toBe(text.startsWith('Fitting') ? 200 : 403);
});

test('a guest counts once, with the last answer; a preview and a closed link count nothing', async () => {
  store.vesks.change(RUCKSACK, { sharing_mode: ANYONE });
  const counters = () => countersOf(store.vesks.get(RUCKSACK)!, store);
  const before = counters();
  const [question] = store.vesks.get(RUCKSACK)!.vesk_sections.flatMap(({ questions }) => questions);
  const right = question.choices.find(({ is_correct }) => is_correct)!.id;
  const tell = (body: object) =>
    ask({
      method: 'POST',
      url: '/learner/steps',
      payload: { guest: 1_000_000_001, vesk: share(), ...body },
    });

  const token = signInAs(demoUsers.ana, store);
  await tell({ kind: 'view', isPreview: true, token });
  expect(counters()).toEqual(before);

  await tell({ kind: 'view' });
  await tell({ kind: 'view' });
  const wrong = await tell({ kind: 'answer', choices: [right + 1] });
  expect(wrong.json()).toEqual({ isRight: false, right: [right] });
  expect((await tell({ kind: 'answer', choices: [right] })).json()).toMatchObject({
    isRight: true,
  });
  const after = { ...before };
  after.watched += 1;
  after.answers += 1;
  after.participants += 1;
  expect(counters()).toEqual(after);

  store.vesks.change(RUCKSACK, { sharing_mode: NO_ONE });
  expect((await tell({ kind: 'comment', text: 'Hello' })).statusCode).toBe(403);
  expect(counters()).toEqual(after);
});

test.each([
  ['who may only learn', demoUsers.ben, 1],
  ['another creator', demoUsers.jonas, 1],
  ['its owner', demoUsers.ana, 0],
])('in the app %s learns, or looks at a preview', async (_, user, counted) => {
  store.vesks.change(RUCKSACK, { sharing_mode: NO_ONE });
  const seen = { token: signInAs(user, store), isPreview: '1' };
  const page = await ask({ url: `/vesks/${share()}/`, query: seen });
  expect(page.body.includes('class="viewer"')).toBe(counted === 1);
  const before = countersOf(store.vesks.get(RUCKSACK)!, store);
  for (const step of [{ kind: 'view' }, { kind: 'comment', text: 'Thanks' }]) {
    const payload = { ...seen, ...step, guest: 1, vesk: share() };
    await ask({ method: 'POST', url: '/learner/steps', payload });
  }
  const { watched, comments } = countersOf(store.vesks.get(RUCKSACK)!, store);
  expect([watched - before.watched, comments - before.comments]).toEqual([counted, counted]);
  const own = store.learners.all().filter(each => each.user.id === user);
  expect(own).toHaveLength(counted);
});

test('the app’s log-out ends the learner’s session that came from it, and no other', async () => {
  const web = { 'x-platform': 'web' };
  const password = 'canoe-lift-7';
  const cookieIn = (reply: { headers: Record<string, unknown> }) =>
    String(reply.headers['set-cookie']).split(';')[0];
  const signIn = await ask({
    method: 'POST',
    url: '/api/accounts/login_v2/?mobile=true',
    headers: web,
    payload: { username: 'ben@acme.test', password },
  });
  const payload = { token: signIn.json().token, to: `/vesks/${share()}` };
  const fromApp = cookieIn(await ask({ method: 'POST', url: '/learner/enter', payload }));
  const own = cookieIn(
    await ask({
      method: 'POST',
      url: '/learner/sign-in',
      payload: { email: 'ben@acme.test', password },
    }),
  );
  const statusOf = async (cookie: string) =>
    (await ask({ url: payload.to, headers: { cookie } })).statusCode;
  expect(await statusOf(fromApp)).toBe(200);
  const headers = { ...web, cookie: cookieIn(signIn) };
  await ask({ method: 'POST', url: '/api/accounts/logout/', headers });
  expect([await statusOf(fromApp), await statusOf(own)]).toEqual([403, 200]);

  const out = await ask({
    url: `/auth?action=logout&to=${payload.to}`,
    headers: { cookie: own },
  });
  expect(out.headers.location).toBe(payload.to);
  expect(await statusOf(own)).toBe(403);
});

test('nobody counts in a closed quiz by way of an open vesk', async () => {
  const QUIZ = 411;
  store.vesks.change(RUCKSACK, { sharing_mode: ANYONE });
  const before = store.playlists.get(QUIZ);
  for (const kind of ['view', 'finish']) {
    const payload = { kind, guest: 1, playlist: QUIZ, vesk: share() };
    await ask({ method: 'POST', url: '/learner/steps', payload });
  }
  expect(store.playlists.get(QUIZ)).toEqual(before);
});

test('a film that is still being prepared has no end to come to', async () => {
  const UNREADY = 330;
  store.vesks.change(UNREADY, { sharing_mode: ANYONE });
  const page = await ask({ url: `/vesks/${store.vesks.get(UNREADY)!.vesk_preview}` });
  expect(page.body).toContain('still being prepared');
  expect(page.body).not.toContain('data-kind="done"');
});

test('a film that broke stops nobody who has a question to answer', async () => {
  const BROKEN = 327;
  store.vesks.change(BROKEN, { sharing_mode: ANYONE });
  const vesk = store.vesks.get(BROKEN)!;
  const lesson = async () => (await ask({ url: `/vesks/${vesk.vesk_preview}` })).body;
  const told = '<p class="notice">This video can’t be shown';
  expect(await lesson()).toContain(told);
  const [question] = store.vesks
    .get(RUCKSACK)!
    .vesk_sections.filter(({ type }) => type === ESectionType.QUESTION);
  store.vesks.change(BROKEN, { vesk_sections: [...vesk.vesk_sections, question] });
  expect(await lesson()).toContain('data-kind="question"');
  expect(await lesson()).not.toContain(told);
});

test('what is sent twice counts once: a comment, and the result of a quiz, by its questions of today', async () => {
  const QUIZ = 411;
  store.playlists.change(QUIZ, { sharing_mode: ANYONE, learners: undefined });
  const { vesk_shares, participants } = store.playlists.get(QUIZ)!;
  const [, first] = vesk_shares;
  const tell = (body: object) =>
    ask({
      method: 'POST',
      url: '/learner/steps',
      payload: { guest: 1_000_000_001, playlist: QUIZ, ...body },
    });
  const comments = () => countersOf(store.vesks.get(first.vesk)!, store).comments;
  const before = comments();
  const question = questionOf(store.vesks.get(first.vesk)!)!;
  const right = question.choices.find(each => each.is_correct)!.id;
  for (let time = 0; time < 2; time += 1) {
    for (const { id } of vesk_shares) await tell({ kind: 'view', vesk: id });
    await tell({ kind: 'comment', vesk: first.id, text: 'Good to know' });
    await tell({ kind: 'answer', vesk: first.id, choices: [right] });
    await tell({ kind: 'finish' });
  }
  expect(comments()).toBe(before + 1);
  const quiz = store.playlists.get(QUIZ)!;
  expect(quiz.participants).toBe(participants + 1);
  // One of three: the others were left out.
  expect(successRateOf(quiz, store)).toBe(33.3);

  const choices = question.choices.map(each => ({ ...each, is_correct: each.id !== right }));
  store.vesks.change(first.vesk, {
    vesk_sections: store.vesks
      .get(first.vesk)!
      .vesk_sections.map(section =>
        section.questions.length ? { ...section, questions: [{ ...question, choices }] } : section,
      ),
  });
  expect(successRateOf(quiz, store)).toBe(0);
});

test('whom a vesk was sent to stands in its statistics, with and without having watched', async () => {
  const headers = { authorization: `Bearer ${signInAs(demoUsers.ana, store)}` };
  const { ben, jonas } = demoUsers;
  const payload = { integration: 'teams', vesk_share: share(), users: [ben, jonas] };
  const before = countersOf(store.vesks.get(RUCKSACK)!, store);
  await ask({ method: 'POST', url: '/api/distribution/share/', headers, payload });
  expect(countersOf(store.vesks.get(RUCKSACK)!, store)).toEqual(before);

  const step = { kind: 'view', vesk: share(), guest: 1 };
  await ask({ method: 'POST', url: '/learner/steps', headers: cookieOf(ben), payload: step });
  const sent = async (engaged: boolean) => {
    const query = `vesk_ids=[${RUCKSACK}]&shared_with=["communication_hub"]&engaged=${engaged}`;
    const reply = await ask({ url: `/api/analytics/12/overview/vesk/?${query}`, headers });
    return reply.json().results.map(({ user }: { user: { id: number } }) => user.id);
  };
  expect(await sent(true)).toContain(ben);
  expect(await sent(false)).toContain(jonas);
});

test('an account opens only for who has proved its address, and then for nobody else', async () => {
  const email = 'kim@new.test';
  const password = 'Canoe-lift-7';
  const send = (url: string, payload: object) => ask({ method: 'POST', url, payload });
  await send('/api/accounts/registration_v2/', { email, password1: password, password2: password });
  expect((await send('/learner/sign-in', { email, password })).statusCode).toBe(403);

  const { id } = store.users.find(user => user.email === email)!;
  const earlier = signInAs(id, store);
  const otp = store.credentials.get(id)!.code!.value;
  await send('/api/accounts/login_v2/?mobile=true', { username: email, password, otp });
  expect(store.sessions.get(earlier)).toBeUndefined();
  expect((await send('/learner/sign-in', { email, password })).statusCode).toBe(200);
});

test('names and answers of others are text, never markup', async () => {
  const subject = '</script><img src=x onerror=alert(1)>';
  store.vesks.change(RUCKSACK, { subject, sharing_mode: ANYONE });
  const token = signInAs(demoUsers.ana, store);
  for (const url of [`/vesks/${share()}`, `/dashboard/vesks/${RUCKSACK}/overview?token=${token}`]) {
    const { body } = await ask({ url });
    expect(body).toContain('img src=x');
    expect(body).not.toContain('<img src=x');
  }
});
